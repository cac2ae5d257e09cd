/*
 * Draws the estate's logos, icons and photos as PNG files from glyphs of the Material Design icon
 * set. A key leads to a glyph with two colours, draw puts these into a small SVG and renders it,
 * and the result is kept so that each picture is drawn once per process.
 */
import { Resvg } from '@resvg/resvg-js'
import { readFileSync } from 'node:fs'
import { CUSTOMERS, TENANTS } from './customers'

type Drawing = { readonly glyph: string; readonly ink: string; readonly ground: string }

/**
 * Picked by id modulo the six colours, so an id keeps its colour: 8 gives the third one.
 */
const GROUNDS = ['#1f7a5c', '#2b5f9e', '#a8572a', '#6b4a9c', '#0f7c8a', '#8a3b52']

/** The pictures that the estate's records name, by their key. */
const DRAWINGS: Readonly<Record<string, Drawing>> = Object.fromEntries([
  ...[...TENANTS, ...CUSTOMERS].map(({ id, emblem }) => [
    `logo-${id}`,
    { glyph: emblem, ink: '#ffffff', ground: GROUNDS[id % GROUNDS.length] },
  ]),
  ...Object.entries({
    area: 'map-marker-radius',
    building: 'office-building',
    room: 'door-sliding',
    panel: 'locker',
    breaker: 'electric-switch',
    relay: 'chip',
    meter: 'meter-electric',
    sensor: 'thermometer',
    transformer: 'current-ac',
    device: 'package-variant-closed',
  }).map(([name, glyph]) => [`icon-${name}.png`, { glyph, ink: '#3d7d64', ground: 'none' }]),
  ...Object.entries({
    breaker: 'electric-switch',
    panel: 'locker-multiple',
    transformer: 'current-ac',
  }).map(([name, glyph]) => [`photo-${name}.png`, { glyph, ink: '#eceff1', ground: '#546e7a' }]),
  ['signature.png', { glyph: 'signature-freehand', ink: '#1a1a1a', ground: '#ffffff' }],
])

const drawn = new Map<string, Buffer>()

function draw({ glyph, ink, ground }: Drawing): Buffer {
  const file = readFileSync(require.resolve(`@mdi/svg/svg/${glyph}.svg`), 'utf8')
  // The match includes the space before d, because it is inserted right behind the closing quote
  // of the transform attribute.
  const path = / d="[^"]+"/.exec(file)?.[0]
  // A logo leaves a margin around its glyph, an icon fills its box.
  const scale = ground === 'none' ? 1 : 0.62
  // Scales around the centre of the 24 by 24 box: at 0.62 the edges 0 and 24 move to 4.56 and
  // 19.44.
  const place = `translate(12 12) scale(${scale}) translate(-12 -12)`
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24">
    <rect width="24" height="24" fill="${ground}"/>
    <path fill="${ink}" transform="${place}"${path}/>
  </svg>`
  return Buffer.from(new Resvg(svg, { fitTo: { mode: 'width', value: 168 } }).render().asPng())
}

/** A PNG, or undefined where the estate names no such picture. */
export function estatePicture(key: string): Buffer | undefined {
  const drawing = DRAWINGS[key]
  if (!drawing) return undefined
  const picture = drawn.get(key) ?? draw(drawing)
  drawn.set(key, picture)
  return picture
}
