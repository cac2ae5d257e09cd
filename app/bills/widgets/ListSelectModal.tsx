import { useCallback, useState } from 'react'
import { FlatList, StyleSheet } from 'react-native'
import type { Answer } from '@/app/core/common/useAnswer'
import { FailureNotice } from '@/app/ui/widgets/FailureNotice'
import { NoContent } from '@/app/ui/widgets/NoContent'
import { BillSheet } from './BillSheet'
import { SheetRow } from './SheetRow'

export type Choice = string | { readonly title?: string; readonly name?: string }

export const labelOf = (choice: Choice): string =>
  typeof choice === 'string' ? choice : choice.title || choice.name || ''

/** Where the choices come from, for a list that still loads or has failed to. */
export type Source = Pick<Answer<unknown>, 'status' | 'reload'>

type Props = {
  readonly title: string
  readonly items: readonly Choice[]
  readonly source?: Source
  /** Ticks any number of rows, and stays open. The owner keeps what is chosen. */
  readonly multi?: boolean
  readonly sel?: readonly Choice[]
  /** Offers to type what the list lacks. */
  readonly onInputClick?: () => void
  readonly onItemClick: (index: number) => void
  readonly onCancel: () => void
}

const HEIGHT = 400

/** Choices of a bill. It lives for one choice: its owner draws it to open it. */
export function ListSelectModal({ items, source, multi, onItemClick, ...props }: Props) {
  const { title, sel = [], onInputClick, onCancel } = props
  const [marked, setMarked] = useState(() => new Set(sel.map(labelOf)))
  const press = useCallback(
    (index: number) => {
      onItemClick(index)
      if (!multi) return
      const label = labelOf(items[index]!)
      setMarked(before => {
        const others = new Set(before)
        return others.delete(label) ? others : others.add(label)
      })
    },
    [items, multi, onItemClick],
  )
  const retry = () => void source?.reload()
  return (
    <BillSheet title={title} maxHeight={HEIGHT} onCancel={onCancel}>
      {source?.status === 'failed' && items.length > 0 && <FailureNotice onRetry={retry} />}
      {onInputClick && (
        <SheetRow text="手动输入" index={-1} isGreen isCentred onPress={onInputClick} />
      )}
      <FlatList
        testID="bills.choices"
        style={styles.list}
        contentContainerStyle={items.length === 0 && styles.empty}
        data={items}
        extraData={marked}
        keyExtractor={(_, index) => String(index)}
        ListEmptyComponent={<NoContent status={source?.status ?? 'ready'} onRetry={retry} />}
        renderItem={({ item, index }) => (
          <SheetRow
            text={labelOf(item)}
            index={index}
            isMarked={multi && marked.has(labelOf(item))}
            onPress={press}
          />
        )}
      />
    </BillSheet>
  )
}

const styles = StyleSheet.create({
  list: { flexGrow: 0, flexShrink: 1 },
  empty: { height: 200 },
})
