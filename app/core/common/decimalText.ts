/** The shortest decimal text of a number, also where JavaScript would write an exponent (1e-7). */
export function decimalText(value: number): string {
  const text = String(value)
  return text.includes('e-') ? value.toFixed(20).replace(/\.?0+$/, '') : text
}
