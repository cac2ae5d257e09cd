import { useState } from 'react'
import { Keyboard } from 'react-native'
import { ask, say } from '@/app/tickets/detail/actions/sayTexts'
import { useOrderSteps, type OrderWork } from '@/app/tickets/detail/actions/useOrderSteps'
import type { ServerTicket } from '@/app/offline/records/ticketRecords'
import { mainItemsOf } from '@/app/tickets/inspection/items/itemEdits'
import { hasWrongReading, isComplete } from '@/app/tickets/inspection/items/itemRules'
import { useScene } from '@/app/ui/scene/scene'
import { saveEntries } from './saveEntries'
import type { ShownEntries } from './useEntries'

type Inputs = Pick<OrderWork, 'shown' | 'onChanged'> & {
  /** As it was loaded. */
  readonly loaded: ServerTicket
  readonly held: ShownEntries
}

/** The steps of an inspection: what was entered is saved before it is handed in. */
export function useInspectionSteps({ loaded, held, shown, onChanged }: Inputs) {
  const { order, entries, isChanged, forget } = held
  const { showSpinner, hideHud } = useScene()
  const [isChecked, setChecked] = useState(false)

  const items = mainItemsOf(order.InspectionContent)
  /** Says so, too. The service would refuse them. */
  function holdsWrongReading(): boolean {
    const isWrong = isChanged && hasWrongReading(items)
    if (isWrong) say('仅支持数字')
    return isWrong
  }

  async function save(): Promise<boolean> {
    if (!isChanged) return true
    if (holdsWrongReading()) return false
    if (!(await saveEntries(loaded, entries, steps.send))) return false
    const { InspectionContent, Summary } = order
    shown.change(now => ({ ...now, InspectionContent, Summary }))
    forget()
    return true
  }

  const steps = useOrderSteps({ order, shown, onChanged, save })

  const saveAll = () =>
    steps.run('save', async () => {
      if (!(await steps.roadOf('save'))) return
      showSpinner()
      const isSaved = await save()
      hideHud()
      if (isSaved) onChanged()
    })

  /** Does it when every check is filled in, or else when the user wants to all the same. */
  function whenFilledIn(question: string, yes: string, onYes: () => void): void {
    Keyboard.dismiss()
    setChecked(true)
    if (holdsWrongReading()) return
    if (isComplete(items)) onYes()
    else ask(question, '继续填写', yes, onYes)
  }

  return {
    ...steps,
    /** The user has tried to save: gaps are marked from then on. */
    isChecked,
    saveAll,
    save: () => whenFilledIn('您有巡检内容未填写，确认完成', '完成', () => void saveAll()),
    submit() {
      if (!order.Summary?.trim()) return say('无法提交，请填写设备运行总结')
      whenFilledIn('您有巡检内容未填写，确认提交工单', '提交', () => void steps.submit())
    },
  }
}
