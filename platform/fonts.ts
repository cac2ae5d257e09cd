/** The phone builds carry the icon fonts (app.config.ts): they are there before the first screen. */
export function loadFonts(): void {}
