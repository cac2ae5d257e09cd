import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react'
import type Svg from 'react-native-svg'
import { svgToJpeg } from '@/platform/svgToJpeg'
import type { Said } from './pictureLines'
import { SharedPicture } from './SharedPicture'

/** For the pictures in it (ms): without one of them, the drawing is still worth having. */
const PATIENCE = 3000

const nextFrame = () => new Promise(resolve => requestAnimationFrame(resolve))

/**
 * Draws what is said, beside the screen, and hands over a way to get it as a JPEG in Base64. Draw the
 * first part; call the second. The drawing goes when `onDrawn` has settled.
 */
export function useDrawing(
  onDrawn: (jpeg: (quality?: number) => Promise<string>) => Promise<void>,
): readonly [ReactNode, (said: readonly Said[]) => void] {
  const [said, setSaid] = useState<readonly Said[] | null>(null)
  const [loaded, setLoaded] = useState(0)
  const drawing = useRef<Svg>(null)
  const isReady = said !== null && loaded >= said.filter(({ picture }) => picture).length

  const deliver = useEffectEvent(() => {
    const jpeg = async (quality?: number) => {
      // An iPhone gets the view only at the end of this turn, and would answer nothing before.
      await nextFrame()
      await nextFrame()
      if (!drawing.current) throw new Error('The drawing has gone.')
      return svgToJpeg(drawing.current, quality)
    }
    void onDrawn(jpeg).finally(() => setSaid(null))
  })
  useEffect(() => {
    if (isReady) deliver()
  }, [isReady])
  useEffect(() => {
    if (!said) return
    const timer = setTimeout(() => setLoaded(Infinity), PATIENCE)
    return () => clearTimeout(timer)
  }, [said])

  const draw = (next: readonly Said[]) => {
    setLoaded(0)
    setSaid(next)
  }
  const onPicture = () => setLoaded(count => count + 1)
  return [said && <SharedPicture ref={drawing} said={said} onPicture={onPicture} />, draw]
}
