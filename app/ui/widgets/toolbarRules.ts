/** Only "transparent" counts as a colour of the bar; every other one gives the brand colour. */
export function barColors(color: string, borderColor: string, brand: string) {
  if (color === 'transparent') return { background: 'transparent', border: 'transparent' }
  return { background: brand, border: borderColor || brand }
}
