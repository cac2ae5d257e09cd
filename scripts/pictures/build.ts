// Renders the app's pictures from their drawings: npx tsx scripts/pictures/build.ts
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { Resvg, type RenderedImage } from '@resvg/resvg-js'
import Jimp from 'jimp-compact'
import { inRoot } from '../support/root'

const DENSITIES = [1, 2, 3]
/** The one picture that callers ask for as a JPEG. */
const JPEG = 'about_logo/customer-default-logo'

const isOpaque = ({ pixels }: RenderedImage) => {
  for (let alpha = 3; alpha < pixels.length; alpha += 4) if (pixels[alpha] !== 255) return false
  return true
}

async function render(drawing: string, density: number, target: string) {
  const fitTo = { mode: 'zoom', value: density } as const
  const image = new Resvg(readFileSync(drawing, 'utf8'), { fitTo }).render()
  const { width, height } = image
  mkdirSync(dirname(target), { recursive: true })
  if (!isOpaque(image)) return writeFileSync(target, image.asPng())
  // Large pictures have no holes, and take half the room without an alpha channel.
  const picture = new Jimp({ data: Buffer.from(image.pixels), width, height }).quality(90)
  picture.colorType(2).filterType(4).deflateLevel(9)
  const type = target.endsWith('.jpg') ? 'image/jpeg' : 'image/png'
  writeFileSync(target, await picture.getBufferAsync(type))
}

const drawingsIn = (folder: string) =>
  readdirSync(join(__dirname, folder), { recursive: true, encoding: 'utf8' })
    .filter(name => name.endsWith('.svg'))
    .map(name => name.slice(0, -'.svg'.length))

async function build() {
  for (const name of drawingsIn('drawings')) {
    const drawing = join(__dirname, 'drawings', `${name}.svg`)
    const type = name === JPEG ? 'jpg' : 'png'
    for (const density of DENSITIES) {
      const suffix = density === 1 ? '' : `@${density}x`
      await render(drawing, density, inRoot('app/images', `${name}${suffix}.${type}`))
    }
  }
  for (const name of drawingsIn('launcher')) {
    await render(join(__dirname, 'launcher', `${name}.svg`), 1, inRoot('assets', `${name}.png`))
  }
}

build().catch(error => {
  console.error(error)
  process.exitCode = 1
})
