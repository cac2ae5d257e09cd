import { useState } from 'react'
import { ListSelectModal, type Source } from '@/app/bills/widgets/ListSelectModal'
import { InputDialog } from '@/app/ui/dialogs/InputDialog'

type Props = {
  readonly crew: readonly string[]
  /** Who can be chosen. */
  readonly names: readonly string[]
  readonly source: Source
  readonly onChange: (crew: readonly string[]) => void
  readonly onClose: () => void
}

const TITLE = '选择工作班人员'

/** Ticks any number of people; whoever the list lacks is typed. */
export function CrewDialog({ crew, names, source, onChange, onClose }: Props) {
  const [isTyping, setTyping] = useState(false)
  const others = (name: string) => crew.filter(member => member !== name)
  if (isTyping) {
    return (
      <InputDialog
        title={TITLE}
        onCancel={onClose}
        onClick={name => {
          onClose()
          onChange([...others(name), name])
        }}
      />
    )
  }
  return (
    <ListSelectModal
      multi
      title={TITLE}
      items={names}
      sel={crew}
      source={source}
      onInputClick={() => setTyping(true)}
      onItemClick={index => {
        const name = names[index]!
        onChange(crew.includes(name) ? others(name) : [...crew, name])
      }}
      onCancel={onClose}
    />
  )
}
