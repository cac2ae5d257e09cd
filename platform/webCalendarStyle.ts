/** Comes with the calendar: as a file, every page of the app would load it at its start. */
export const webCalendarStyle = `
.rdp-root { position: relative; font-size: 16px; }
.rdp-root button { border: 0; padding: 0; background: none; color: inherit; font: inherit; }
.rdp-root button:enabled { cursor: pointer; }

.rdp-month_caption, .rdp-dropdowns { display: flex; align-items: center; height: 44px; }
.rdp-caption_label { display: none; }
.rdp-dropdown { height: 44px; border: 0; background: none; color: inherit; field-sizing: content; }
.rdp-dropdown { font: inherit; font-weight: bold; }
.rdp-nav { position: absolute; top: 0; right: 0; }
.rdp-nav button { width: 44px; height: 44px; }
.rdp-nav [aria-disabled] { opacity: 0.3; }
.rdp-chevron { fill: var(--accent); vertical-align: middle; }

.rdp-month_grid { border-collapse: collapse; }
.rdp-weekday { height: 32px; padding: 0; font-size: 12px; font-weight: normal; opacity: 0.6; }
.rdp-day { width: 44px; height: 44px; padding: 0; text-align: center; }
.rdp-day_button { width: 40px; height: 40px; border-radius: 20px; }
.rdp-today { color: var(--accent); font-weight: bold; }
.rdp-disabled { opacity: 0.3; }
.rdp-selected .rdp-day_button { background: var(--accent); color: white; }
`
