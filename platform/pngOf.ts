import type Svg from 'react-native-svg'

const PATIENCE = 8000

/** The drawing in Base64. A view that has gone, or is too large, may never answer. */
export const pngOf = (svg: Svg): Promise<string> =>
  new Promise((resolve, reject) => {
    const fail = () => reject(new Error('The drawing is not on the screen.'))
    const timer = setTimeout(fail, PATIENCE)
    svg.toDataURL((png?: string) => {
      clearTimeout(timer)
      if (png) resolve(png)
      else fail()
    })
  })
