import { useCallback, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAppDispatch } from '@/app/core/common/store'
import type { ServerTicket } from '@/app/offline/records/ticketRecords'
import { changeOrder } from '@/app/tickets/detail/actions/orderWrites'
import { ask, say } from '@/app/tickets/detail/actions/sayTexts'
import { InspectionRow } from '@/app/tickets/inspection/items/InspectionRow'
import {
  mainItemsOf,
  placeOf,
  withEdits,
  type CheckEdit,
  type ItemEdits,
} from '@/app/tickets/inspection/items/itemEdits'
import {
  answerOf,
  CHECK_KIND,
  checksOf,
  hasWrongReading,
  isComplete,
} from '@/app/tickets/inspection/items/itemRules'
import { Screen } from '@/app/ui/scene/Screen'
import type { SceneProps } from '@/app/ui/scene/scene'
import { useLeaveQuestion } from '@/app/ui/scene/useLeaveQuestion'
import { useSaveAndClose } from '@/app/ui/scene/useSaveAndClose'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { KeyboardScrollView } from '@/platform/keyboardScrollView'
import { saveEntries } from './saveEntries'
import { LongTextField } from './TextCard'

export type CheckPageInputs = {
  readonly order: ServerTicket
  /** The place of the main item. */
  readonly index: number
  readonly canEdit: boolean
  readonly onSaved?: () => void
}

/** The checks of one main item on a page of their own. */
export function InspectionCheckPage(props: SceneProps & CheckPageInputs) {
  const { order, index: main, canEdit, onSaved, ...screen } = props
  const dispatch = useAppDispatch()
  const [items, setItems] = useState<ItemEdits>({})
  const item = mainItemsOf(withEdits(order.InspectionContent, items))[main] ?? {}
  const leave = useLeaveQuestion(Object.keys(items).length > 0)
  const saveAndClose = useSaveAndClose()

  const change = useCallback((place: number, check: number, edit: CheckEdit) => {
    const key = placeOf(place, check)
    setItems(before => ({ ...before, [key]: { ...before[key], ...edit } }))
  }, [])

  const isFound = (index: number) =>
    item.ValueType === CHECK_KIND.presence && answerOf(checksOf(item)[index]!) === true

  function save() {
    if (checksOf(item).some(({ Comment }, index) => isFound(index) && !Comment?.trim()))
      return say('请输入详情说明')
    if (hasWrongReading([item])) return say('仅支持数字')
    const send = () =>
      void saveAndClose(async () => {
        const isSaved = await saveEntries(order, { items }, write =>
          dispatch(changeOrder(order.Id, write)),
        )
        if (isSaved) onSaved?.()
        return isSaved
      })
    if (isComplete([item])) send()
    else ask('您有巡检内容未填写，确认完成', '继续填写', '完成', send)
  }

  return (
    <Screen
      {...screen}
      title={item.Name}
      onBack={leave}
      actions={[{ label: '完成', onPress: save, isShown: canEdit, testID: 'check.done' }]}
    >
      <KeyboardScrollView>
        {checksOf(item).map((check, index) => (
          <View key={index} style={styles.row}>
            <InspectionRow
              check={canEdit && isFound(index) ? { ...check, Comment: '' } : check}
              kind={item.ValueType}
              main={main}
              index={index}
              canEdit={canEdit}
              onChange={change}
            />
            {canEdit && isFound(index) && (
              <LongTextField
                testID={`check.comment.${index}`}
                text={check.Comment ?? ''}
                placeholder="请输入详细说明"
                onChange={Comment => change(main, index, { Comment })}
              />
            )}
          </View>
        ))}
      </KeyboardScrollView>
    </Screen>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: { paddingHorizontal: 16, backgroundColor: appTheme.vhBgContainer },
  }),
)
