import { readFileSync, renameSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { prepareZXingModule, writeBarcode } from 'zxing-wasm/writer'

/** What the code says that the browser's camera looks at: the first breaker of the guide's customer. */
export const CODE_IN_VIEW = '{"DeviceId":200100005}'

const WIDTH = 640
const HEIGHT = 480
const WHITE = 235
const BLACK = 16

/** A film of one frame, for Chromium's camera: a white wall with a code in its middle. */
export async function filmCode(text: string): Promise<string> {
  const wasmBinary = readFileSync(require.resolve('zxing-wasm/writer/zxing_writer.wasm'))
  prepareZXingModule({ overrides: { wasmBinary: new Uint8Array(wasmBinary).buffer } })
  const { symbol } = await writeBarcode(text, { format: 'QRCode' })
  const size = symbol.width
  const scale = Math.floor((HEIGHT * 0.28) / size)
  const [left, top] = [WIDTH, HEIGHT].map(side => Math.floor((side - size * scale) / 2))

  const light = Buffer.alloc(WIDTH * HEIGHT, WHITE)
  symbol.data.forEach((shade, index) => {
    if (shade > 0) return
    const x = left! + (index % size) * scale
    const y = top! + Math.floor(index / size) * scale
    for (let row = y; row < y + scale; row += 1) {
      light.fill(BLACK, row * WIDTH + x, row * WIDTH + x + scale)
    }
  })
  const colours = Buffer.alloc((WIDTH * HEIGHT) / 2, 128)
  const file = join(tmpdir(), `camera-view-${text.replace(/\W/g, '')}.y4m`)
  const head = `YUV4MPEG2 W${WIDTH} H${HEIGHT} F10:1 Ip A1:1 C420jpeg\nFRAME\n`
  // The browser of another run may be looking at it.
  const next = `${file}.${process.pid}`
  writeFileSync(next, Buffer.concat([Buffer.from(head), light, colours]))
  renameSync(next, file)
  return file
}
