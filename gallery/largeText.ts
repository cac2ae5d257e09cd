import { createElement, type Ref } from 'react'
import { StyleSheet, Text, TextInput, type TextProps } from 'react-native'

/** What a phone does to texts whose user has chosen a large size; browsers have no such setting. */
const FACTOR = 1.5
const DEFAULT_SIZE = 14

function grown({ style, allowFontScaling = true, maxFontSizeMultiplier }: TextProps) {
  if (!allowFontScaling) return null
  const factor = Math.min(FACTOR, maxFontSizeMultiplier || FACTOR)
  const { fontSize = DEFAULT_SIZE, lineHeight } = StyleSheet.flatten(style) ?? {}
  return { fontSize: fontSize * factor, lineHeight: lineHeight && lineHeight * factor }
}

type Drawn = { render: (props: TextProps, ref: Ref<unknown>) => ReturnType<typeof createElement> }

export function enlargeTexts(): void {
  for (const drawn of [Text, TextInput] as unknown as Drawn[]) {
    const { render } = drawn
    drawn.render = (props, ref) => render({ ...props, style: [props.style, grown(props)] }, ref)
  }
}
