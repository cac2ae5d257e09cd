// Builds the icon fonts and the table of their glyphs: npx tsx scripts/icons/build.ts
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import svg2ttf from 'svg2ttf'
import svgpath from 'svgpath'
import { inRoot } from '../support/root'
import { antfill, fontcustom, type Icon } from './icons'

const GRID = 24
const EM = 1200
/** How far the grid reaches below the text's line, so that an icon stands level with words. */
const DESCENT = 150

const outline = (picture: string) => {
  const file = picture.startsWith('drawings/')
    ? join(__dirname, `${picture}.svg`)
    : inRoot(`node_modules/@mdi/svg/svg/${picture}.svg`)
  const paths = [...readFileSync(file, 'utf8').matchAll(/<path[^>]*?\sd="([^"]+)"/g)]
  if (paths.length !== 1) throw new Error(`${file} is not drawn as one filled path.`)
  return svgpath(paths[0]![1]!)
    .scale(EM / GRID, -EM / GRID)
    .translate(0, EM - DESCENT)
    .round(1)
    .toString()
}

const buildFont = (family: string, icons: readonly Icon[]) => {
  const pictures = new Map<number, string>()
  for (const [name, codePoint, picture] of icons) {
    const held = pictures.get(codePoint) ?? picture
    if (held !== picture) throw new Error(`${name} shares a code point with ${held}.`)
    pictures.set(codePoint, picture)
  }
  const glyphs = [...pictures]
    .sort(([a], [b]) => a - b)
    .map(([codePoint, picture]) => {
      const code = codePoint.toString(16)
      return `<glyph glyph-name="u${code}" unicode="&#x${code};" d="${outline(picture)}"/>`
    })
  const font = svg2ttf(
    `<svg xmlns="http://www.w3.org/2000/svg"><font id="${family}" horiz-adv-x="${EM}">
    <font-face font-family="${family}" units-per-em="${EM}"
      ascent="${EM - DESCENT}" descent="${-DESCENT}"/>
    <missing-glyph horiz-adv-x="0"/>${glyphs.join('')}</font></svg>`,
    // A fixed date: the same icons give the same bytes.
    {
      ts: 0,
      description: 'Icons',
      copyright: 'Apache License 2.0',
      url: 'https://pictogrammers.com',
    },
  )
  mkdirSync(inRoot('assets/fonts'), { recursive: true })
  writeFileSync(inRoot(`assets/fonts/${family}.ttf`), font.buffer)
  console.log(`${family}: ${glyphs.length} glyphs, ${font.buffer.length} bytes`)
}

buildFont('fontcustom', fontcustom)
buildFont('antfill', antfill)

const lines = fontcustom.map(([name, codePoint]) => {
  const key = /^\w+$/.test(name) ? name : `'${name}'`
  return `  ${key}: '\\u${codePoint.toString(16)}',\n`
})
writeFileSync(
  inRoot('app/ui/icons/glyphs.ts'),
  `// Written by scripts/icons/build.ts: add an icon there.
export const glyphs = {\n${lines.join('')}} as const\n`,
)
