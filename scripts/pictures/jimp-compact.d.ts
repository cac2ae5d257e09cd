declare module 'jimp-compact' {
  export default class Jimp {
    constructor(picture: { data: Buffer; width: number; height: number })
    colorType(type: 2 | 6): this
    filterType(type: number): this
    deflateLevel(level: number): this
    quality(percent: number): this
    getBufferAsync(type: 'image/png' | 'image/jpeg'): Promise<Buffer>
  }
}
