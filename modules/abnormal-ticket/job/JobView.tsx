import { useCallback, useState } from 'react'
import { Keyboard, Pressable, StyleSheet, View } from 'react-native'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { useScene } from '@/app/ui/scene/scene'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { Card } from '@/app/ui/widgets/Card'
import { PlainText } from '@/app/ui/widgets/PlainText'
import type { JobSubItem } from '@/app/offline/records/jobRecords'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'
import { STATE } from '@/modules/ticket-kit/records/codes'
import { CheckRow } from './CheckRow'
import { JobItemHeader } from './JobItemHeader'
import { openRemark } from './openRemark'
import type { ShownJob } from './useJob'

type Props = {
  readonly shown: ShownJob
  readonly state?: number
  readonly canEdit: boolean
  /** What is shown is on its way to the service. */
  readonly isLocked: boolean
  readonly onStart: () => void
}

const NONE: ReadonlySet<number> = new Set()

/** The checklist of an inspection or a maintenance. */
export function JobView({ shown, state = 0, canEdit, isLocked, onStart }: Props) {
  const { ticketId, job, isChecked, change } = shown
  const { navigation } = useScene()
  const [open, setOpen] = useState(NONE)
  const items = job?.mainItems ?? []
  const isAllOpen = open.size === items.length

  const toggleAll = () => setOpen(isAllOpen ? NONE : new Set(items.keys()))
  const toggle = (place: number) => {
    const others = new Set(open)
    setOpen(others.delete(place) ? others : others.add(place))
  }

  const askToStart = () => {
    Keyboard.dismiss()
    modalAlert.alert('', localStr('lang_execute_ticket_dialog_title'), [
      { text: localStr('lang_execute_ticket_dialog_cancel') },
      { text: localStr('lang_execute_ticket_dialog_ok'), onPress: onStart },
    ])
  }
  const editRemark = useCallback(
    (item: number, check: number, subItem: JobSubItem) =>
      openRemark(navigation, `remark ${ticketId} ${item}.${check}`, subItem, remark =>
        change(item, check, remark),
      ),
    [navigation, ticketId, change],
  )

  if (items.length === 0) return null
  return (
    <Card
      title={localStr('lang_ticket_job')}
      aside={
        <Pressable testID="job.unfold" role="button" hitSlop={12} onPress={toggleAll}>
          <PlainText style={styles.unfold}>
            {localStr(isAllOpen ? 'lang_ticket_job_fold' : 'lang_ticket_job_expand')}
          </PlainText>
        </Pressable>
      }
    >
      {items.map((item, place) => (
        <View key={place} style={[styles.item, isLocked && styles.locked]}>
          <JobItemHeader
            item={item}
            place={place}
            isOpen={open.has(place)}
            isWarned={isChecked && state < STATE.completed}
            onPress={() => toggle(place)}
          />
          {open.has(place) &&
            item.subItems?.map((check, index) => (
              <CheckRow
                key={index}
                check={check}
                item={place}
                index={index}
                canEdit={canEdit}
                onChange={state === STATE.toDo ? askToStart : change}
                onRemark={editRemark}
              />
            ))}
        </View>
      ))}
    </Card>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    unfold: { ...textRoles.body, color: appTheme.vhBrandNomarl },
    locked: { pointerEvents: 'none', opacity: 0.6 },
    item: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: appTheme.vhBorderSplit },
  }),
)
