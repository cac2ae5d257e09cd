import { Resvg } from '@resvg/resvg-js'

/** When a breaker trips: the more current, the sooner. */
const LSI = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 300 200">
  <rect width="300" height="200" fill="#ffffff"/>
  <g stroke="#d9d9d9">
    <path d="M84 16V172M168 16V172M236 16V172M36 70H284M36 130H284" stroke-dasharray="3,4"/>
  </g>
  <path d="M36 10V172H290" fill="none" stroke="#8c8c8c"/>
  <path d="M84 16V34C90 62 128 88 168 98V130H236V160H284" fill="none" stroke="#3dcd58" stroke-width="3"/>
</svg>`

let drawn: Buffer | undefined

/** The picture of a breaker's trip curve; undefined for any other key. */
export function tripCurve(key: string): Buffer | undefined {
  if (key !== 'DeviceSettingParameters-Curve-LSI') return undefined
  drawn ??= Buffer.from(new Resvg(LSI, { fitTo: { mode: 'width', value: 900 } }).render().asPng())
  return drawn
}
