/*
 * Wraps its children in a card with a header that folds them away. The fold is kept in the
 * component, so a card that is mounted anew starts open.
 */
import { useState, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { ExpandHeader } from '@/app/ui/widgets/ExpandHeader'

type Props = { readonly title: string; readonly children: ReactNode }

/** Open until the user folds it. */
export function FoldingCard({ title, children }: Props) {
  const [isOpen, setOpen] = useState(true)
  return (
    <ExpandHeader
      title={title}
      isExpand={isOpen}
      expandCallBack={() => setOpen(!isOpen)}
      content={<View style={styles.content}>{children}</View>}
    />
  )
}

const styles = StyleSheet.create({ content: { paddingHorizontal: 15 } })
