import { useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { recordsIn } from '@/app/core/common/actions'
import { useAppDispatch } from '@/app/core/common/store'
import { TrackingService } from '@/app/core/common/TrackingService'
import { useBusy } from '@/app/core/common/useBusy'
import type { FailedCheck } from '@/app/tickets/data/slices/serviceTicketSlice'
import { ask, say } from '@/app/tickets/detail/actions/sayTexts'
import { OrderNotices } from '@/app/tickets/detail/body/OrderNotices'
import { Rejection } from '@/app/tickets/detail/body/RejectionCard'
import type { ServiceTicketRecord } from '@/app/tickets/service/model/serviceRecords'
import { isReady } from '@/app/tickets/service/model/ticketContent'
import { openServiceTask } from '@/app/tickets/service/task/openServiceTask'
import { shownTime } from '@/app/ui/format/shownTime'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { BottomBar } from '@/app/ui/widgets/BottomBar'
import { Button } from '@/app/ui/widgets/Button'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { useEdges } from '@/platform/edges'
import { FailedChecksSheet } from './FailedChecksSheet'
import { openIgnoreTasks } from './openIgnoreTasks'
import { PeopleSheet } from './PeopleSheet'
import { ServiceTaskList } from './ServiceTaskList'
import { ServiceTicketHead } from './ServiceTicketHead'
import { nextStep, showsRemarks } from './serviceTicketRules'
import { executeServiceTicket, isFreeForWork, submitServiceTicket } from './serviceTicketWork'
import { useReadOnly } from './useReadOnly'
import type { ShownServiceTicket } from './useServiceTicket'
import { useUnsavedTasks } from './useUnsavedTasks'

type Props = SceneProps & {
  readonly ticket: ServiceTicketRecord
  readonly shown: ShownServiceTicket
}

const track = (ticket_operation: string) =>
  TrackingService.onTrackEvent('App_LogbookTicket', { ticket_operation })

export function ServiceTicketDetailView({ ticket, shown, ...screen }: Props) {
  const { Id: ticketId, Status: status, RejectUser: reviewer } = ticket
  const { navigation } = screen
  const dispatch = useAppDispatch()
  const { running, run } = useBusy<'begin' | 'submit' | 'open'>()
  const { bottom } = useEdges()
  const [isChecked, setChecked] = useState(false)
  const [people, setPeople] = useState<'executors' | 'reviewer' | null>(null)
  const [missing, setMissing] = useState<readonly FailedCheck[]>([])
  const [isMissingShown, setMissingShown] = useState(false)

  const isReadOnly = useReadOnly(ticket)
  const unsaved = useUnsavedTasks(ticket, isReadOnly)
  const step = isReadOnly ? undefined : nextStep(status)

  const begin = () => {
    track('开始执行')
    void run('begin', () => dispatch(executeServiceTicket(ticketId)))
  }
  const submit = () =>
    run('submit', async () => {
      track('提交审批')
      const found = await dispatch(submitServiceTicket(ticketId))
      if (found.length === 0) return
      setMissing(found)
      setMissingShown(true)
    })
  function askToSubmit(): void {
    setChecked(true)
    if (!isReady(ticket.Content)) return say('请确保任务全部完成后重试')
    const question =
      unsaved.size > 0
        ? '部分任务有尚未保存的内容，提交后将不包含这些内容，确认提交？'
        : '审批过程中无法修改巡检结果，确认提交？'
    ask(question, '继续填写', '提交审批', () => void submit())
  }
  const openWhenFree = (open: () => void) =>
    void run('open', async () => {
      if (await isFreeForWork(ticketId)) open()
    })

  return (
    <Screen {...screen} title="工单详情">
      <OrderNotices sync="logbookSync" shown={shown} />
      <ScrollView
        testID="service.page"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingBottom: step ? 0 : bottom }}
      >
        <ServiceTicketHead ticket={ticket} onPressPeople={() => setPeople('executors')} />
        {showsRemarks(ticket) && reviewer && (
          <Rejection
            reason={ticket.RejectReason}
            user={reviewer}
            time={ticket.RejectTime}
            onPressUser={() => setPeople('reviewer')}
          />
        )}
        <ServiceTaskList
          ticket={ticket}
          isChecked={isChecked}
          unsaved={unsaved}
          onIgnore={
            step === 'submit'
              ? () =>
                  openWhenFree(() => {
                    track('忽略任务项')
                    openIgnoreTasks(navigation, { ticketId })
                  })
              : undefined
          }
          onPressTask={taskKey =>
            openWhenFree(() => openServiceTask(navigation, { ticketId, taskKey }))
          }
        />
        <PlainText selectable style={styles.label}>
          {`工单ID：${ticket.TicketNum ?? ''}\n${ticket.CreateUserName ?? ''} 创建于${shownTime(ticket.CreateTime, 'day')}`}
        </PlainText>
      </ScrollView>
      {step && (
        <BottomBar height={60} step={step}>
          <Button
            testID={`service.${step}`}
            text={step === 'begin' ? '开始执行' : '提交审批'}
            isBusy={running === step}
            onClick={step === 'begin' ? begin : askToSubmit}
            style={styles.button}
          />
        </BottomBar>
      )}
      <PeopleSheet
        isOpen={people !== null}
        title={people === 'reviewer' ? '专家信息' : '工单执行人'}
        people={people === 'reviewer' && reviewer ? [reviewer] : recordsIn(ticket, 'ExecuteUsers')}
        onClose={() => setPeople(null)}
      />
      <FailedChecksSheet
        isOpen={isMissingShown}
        checks={missing}
        onClose={() => setMissingShown(false)}
      />
    </Screen>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    label: {
      ...textRoles.note,
      marginVertical: 16,
      textAlign: 'center',
      color: appTheme.vhTextSecondary,
    },
    button: { flex: 1 },
  }),
)
