import type { Ref } from 'react'
import { StyleSheet, View } from 'react-native'
import Svg, { Image, Rect, Text } from 'react-native-svg'
import { colors } from '@/app/ui/theme/colors'
import {
  layOut,
  MARGIN,
  PICTURE_WIDTH,
  SIGNATURE_HEIGHT,
  type PictureLine,
  type Said,
} from './pictureLines'

const [INK, PALE] = ['#1f1f1f', '#8c8c8c']

const colorOf = ({ isAlarming, isPale }: PictureLine): string =>
  isAlarming ? colors.ALARM_HIGH : isPale ? PALE : INK

type Props = {
  readonly said: readonly Said[]
  /** Told of each picture in it that can be drawn from now on. */
  readonly onPicture: () => void
  readonly ref: Ref<Svg>
}

/** The picture while it is made, beside the screen. Its paper is white by night, too. */
export function SharedPicture({ said, onPicture, ref }: Props) {
  const { lines, pictures, height } = layOut(said)
  return (
    <View aria-hidden style={[styles.beside, { height }]}>
      <Svg ref={ref} width={PICTURE_WIDTH} height={height}>
        <Rect width={PICTURE_WIDTH} height={height} fill="white" />
        {lines.map((line, index) => {
          const look = {
            y: line.y,
            fontSize: line.size,
            fontWeight: line.isBold ? 'bold' : 'normal',
            fill: colorOf(line),
          } as const
          return [
            <Text key={index} x={MARGIN} {...look}>
              {line.text}
            </Text>,
            line.value && (
              <Text key={`${index} value`} x={PICTURE_WIDTH - MARGIN} textAnchor="end" {...look}>
                {line.value}
              </Text>
            ),
          ]
        })}
        {pictures.map(({ uri, y }) => (
          <Image
            key={y}
            x={MARGIN}
            y={y}
            width={PICTURE_WIDTH - 2 * MARGIN}
            height={SIGNATURE_HEIGHT}
            preserveAspectRatio="xMinYMid meet"
            href={{ uri }}
            onLoad={onPicture}
          />
        ))}
      </Svg>
    </View>
  )
}

const styles = StyleSheet.create({
  beside: { position: 'absolute', top: 0, left: -2 * PICTURE_WIDTH, width: PICTURE_WIDTH },
})
