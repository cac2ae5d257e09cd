import { useState } from 'react'
import { ListSelectModal, type Choice, type Source } from '@/app/bills/widgets/ListSelectModal'
import { InputDialog } from '@/app/ui/dialogs/InputDialog'

export type ChoiceRequest = {
  readonly title: string
  readonly items: readonly Choice[]
  readonly source?: Source
  readonly onPick: (index: number) => void
  /** Takes what the user types, where the list may lack it. */
  readonly onType?: (text: string) => void
}

type Props = ChoiceRequest & { readonly onClose: () => void }

/** One out of a list, or a text of the user's own. Its owner draws it to ask. */
export function BillChoice({ title, items, source, onPick, onType, onClose }: Props) {
  const [isTyping, setTyping] = useState(false)
  if (isTyping) {
    return (
      <InputDialog
        title={title}
        onCancel={onClose}
        onClick={text => {
          onClose()
          onType?.(text)
        }}
      />
    )
  }
  return (
    <ListSelectModal
      title={title}
      items={items}
      source={source}
      onInputClick={onType && (() => setTyping(true))}
      onItemClick={index => {
        onClose()
        onPick(index)
      }}
      onCancel={onClose}
    />
  )
}
