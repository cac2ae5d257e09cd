/*
 * Provides three SVG drawings through the interface of a picture cache, without a request. They
 * are built once at load and kept as data URIs; `held` finds them by key at once, while `load`
 * returns a promise that never settles.
 */
import type { PictureCache } from '@/app/media/cache/pictureCache'

/**
 * The encoding is needed because a bare `#`, as in the fill colours, would start a fragment and
 * cut the picture off. The `viewBox` equals the size, so shapes are measured in the picture's own
 * pixels.
 */
const drawing = (width: number, height: number, shapes: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" ` +
      `viewBox="0 0 ${width} ${height}" font-family="sans-serif">${shapes}</svg>`,
  )}`

/**
 * The step of 220 leaves 40 between cells 180 wide. The last starts at 150 + 5 × 220 = 1250 and
 * ends at 1430, inside the panel's edge at 1510. Only n = 3, labelled Q4, has its dark block
 * lower, at 190.
 */
const breakers = [0, 1, 2, 3, 4, 5]
  .map(
    n => `<g transform="translate(${150 + n * 220} 380)">
      <rect width="180" height="360" rx="10" fill="#e8eaec"/>
      <rect x="60" y="${n === 3 ? 190 : 110}" width="60" height="70" rx="6" fill="#2b3036"/>
      <text x="90" y="335" font-size="14" text-anchor="middle">C16  230/400 V~  Q${n + 1}</text></g>`,
  )
  .join('')

/** A cabinet, a name plate (taller than wide) and a row of cells (much wider than high). */
const PICTURES: Readonly<Record<string, string>> = {
  cabinet: drawing(
    1600,
    1200,
    `<rect width="1600" height="1200" fill="#7d8890"/>
     <rect x="90" y="110" width="1420" height="980" fill="#c9ced2"/>${breakers}`,
  ),
  plate: drawing(
    1200,
    1600,
    `<rect width="1200" height="1600" fill="#4f6a5b"/>
     <rect x="170" y="420" width="860" height="700" rx="20" fill="#d9dcd2"/>
     <g font-size="54" fill="#26302b"><text x="230" y="540">TRANSFORMER T2</text>
     <text x="230" y="650" font-size="40">630 kVA   10 / 0.4 kV   Dyn11</text>
     <text x="230" y="1060" font-size="11">Serial number 20871-4, year 2016, oil 420 kg</text></g>`,
  ),
  cells: drawing(
    2400,
    700,
    `<rect width="2400" height="700" fill="#38414a"/>${[0, 1, 2, 3, 4, 5, 6, 7]
      .map(n => `<rect x="${60 + n * 290}" y="70" width="260" height="560" fill="#9fb0bd"/>`)
      .join('')}`,
  ),
}

/** Pictures without a service. Any other key stays on its way for ever. */
export const samplePictures: PictureCache = {
  // Gives `undefined` for a key that isn't in the record.
  held: key => PICTURES[key],
  load: () => new Promise(() => {}),
}
