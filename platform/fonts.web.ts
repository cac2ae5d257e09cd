const FILES = {
  fontcustom: require('@/assets/fonts/fontcustom.ttf'),
  antfill: require('@/assets/fonts/antfill.ttf'),
}

/** Fetches the icon font beside the start; until it is there, an icon is blank. */
export function loadFonts(): void {
  const style = document.createElement('style')
  style.textContent = Object.entries(FILES)
    .map(([name, file]) => `@font-face{font-family:${name};src:url("${file}");font-display:block}`)
    .join('')
  document.head.append(style)
  document.fonts.load('1em fontcustom').catch(() => console.warn('The icon font did not load.'))
}
