import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import readerFile from 'zxing-wasm/reader/zxing_reader.wasm'
import type { CodeCameraProps } from './CodeCamera'

export type { CodeCameraProps }

const PAUSE = 200
/** As written in the code, without marks for its parts. */
const OPTIONS = { textMode: 'Plain' } as const
const VIEW = { facingMode: 'environment', width: { ideal: 1280 }, height: { ideal: 720 } }
const FILL = { width: '100%', height: '100%', objectFit: 'cover' } as const

/** The reader's code is large, and comes with the first camera that is opened. */
async function createReader(): Promise<(video: HTMLVideoElement) => Promise<string[]>> {
  const { prepareZXingModule, readBarcodes } = await import('zxing-wasm/reader')
  // It would come from a public host.
  prepareZXingModule({ overrides: { locateFile: () => readerFile } })
  const canvas = document.createElement('canvas')
  const drawing = canvas.getContext('2d', { willReadFrequently: true })!
  return async video => {
    const { videoWidth: width, videoHeight: height } = video
    if (!width || !height) return []
    Object.assign(canvas, { width, height })
    drawing.drawImage(video, 0, 0)
    const codes = await readBarcodes(drawing.getImageData(0, 0, width, height), OPTIONS)
    return codes.map(({ text }) => text)
  }
}

/** A phone's camera has these in its browser too; the types know only those of a desk. */
type Ability = {
  readonly torch?: boolean
  readonly zoom?: { readonly min: number; readonly max: number }
}

async function adjust(track: MediaStreamTrack, zoom: number, isTorchOn: boolean): Promise<void> {
  const can = track.getCapabilities() as Ability
  const wanted = {
    ...(can.zoom && { zoom: can.zoom.min + zoom * (can.zoom.max - can.zoom.min) }),
    ...(can.torch && { torch: isTorchOn }),
  }
  await track.applyConstraints({ advanced: [wanted as MediaTrackConstraintSet] })
}

/** A live preview of the back camera that reads every kind of code it knows. */
export function CodeCamera({ zoom, isTorchOn, onCode, style }: CodeCameraProps) {
  const video = useRef<HTMLVideoElement>(null)
  const [track, setTrack] = useState<MediaStreamTrack>()
  const found = useEffectEvent(onCode)

  useEffect(() => {
    const shown = video.current!
    let isOpen = true
    let stream: MediaStream | undefined

    async function watch() {
      stream = await navigator.mediaDevices.getUserMedia({ video: VIEW })
      if (!isOpen) return close()
      shown.srcObject = stream
      setTrack(stream.getVideoTracks()[0])
      const read = await createReader()
      while (isOpen) {
        for (const text of await read(shown)) if (isOpen) found(text)
        await new Promise(resolve => setTimeout(resolve, PAUSE))
      }
    }
    const close = () => stream?.getTracks().forEach(each => each.stop())

    watch().catch(error => console.warn('The camera reads no codes.', error))
    return () => {
      isOpen = false
      close()
    }
  }, [])

  useEffect(() => {
    if (!track) return
    adjust(track, zoom, isTorchOn).catch(error => console.warn('The camera stays as it is.', error))
  }, [track, zoom, isTorchOn])

  return (
    <View style={StyleSheet.compose(styles.box, style)}>
      <video ref={video} autoPlay muted playsInline style={FILL} />
    </View>
  )
}

const styles = StyleSheet.create({ box: { overflow: 'hidden', backgroundColor: 'black' } })
