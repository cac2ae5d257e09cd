import type { Ref } from 'react'
import { StyleSheet, TextInput, type TextInputProps } from 'react-native'

type Props = TextInputProps & { readonly ref?: Ref<TextInput> }

/** The platform's text field, without the frame that a browser draws around its text. */
export function PlainTextInput({ style, ...props }: Props) {
  return <TextInput {...props} style={[styles.frameless, style]} />
}

const styles = StyleSheet.create({ frameless: { outlineStyle: 'solid', outlineWidth: 0 } })
