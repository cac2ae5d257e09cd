import { sameId } from '@/app/core/common/id'
import { localStr as appStr } from '@/app/core/texts/localization'
import { openSignature } from '@/app/media/signature/openSignature'
import { useMenu } from '@/app/ui/dialogs/useMenu'
import { Screen } from '@/app/ui/scene/Screen'
import type { SceneProps } from '@/app/ui/scene/scene'
import { useLeaveQuestion } from '@/app/ui/scene/useLeaveQuestion'
import { appTheme } from '@/app/ui/theme/appTheme'
import { Card } from '@/app/ui/widgets/Card'
import { FailureNotice } from '@/app/ui/widgets/FailureNotice'
import { FoldedText } from '@/app/ui/widgets/FoldedText'
import { JobView } from '@/modules/abnormal-ticket/job/JobView'
import { SignatureCard } from '@/modules/abnormal-ticket/job/SignatureCard'
import { signTicket } from '@/modules/abnormal-ticket/job/signTicket'
import { useJob } from '@/modules/abnormal-ticket/job/useJob'
import { openSyncList } from '@/modules/abnormal-ticket/list/sync/openSyncList'
import { isJobTicket } from '@/modules/abnormal-ticket/records/codes'
import type { AbnormalTicket } from '@/app/offline/records/abnormalTicketRecords'
import { abnormalPrivilege } from '@/modules/abnormal-ticket/service/abnormalPrivilege'
import { session } from '@/modules/abnormal-ticket/service/session'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'
import { RejectionNotice } from '@/modules/ticket-kit/detail/RejectionNotice'
import { TicketIds } from '@/modules/ticket-kit/detail/TicketIds'
import { isOpen, nextStep, rejectionOf } from '@/modules/ticket-kit/detail/ticketRules'
import { STATE } from '@/modules/ticket-kit/records/codes'
import { useEdges } from '@/platform/edges'
import { KeyboardScrollView } from '@/platform/keyboardScrollView'
import { PullRefresh } from '@/platform/pullRefresh'
import { Attachments } from './Attachments'
import { TicketButtons } from './TicketButtons'
import { TicketHead } from './TicketHead'
import { TicketLogs } from './TicketLogs'
import type { ShownTicket } from './useTicket'
import { useTicketMenus } from './useTicketMenus'
import { useTicketSteps } from './useTicketSteps'
import { WaitingWork } from './WaitingWork'

type Props = SceneProps & {
  readonly ticket: AbnormalTicket
  readonly shown: ShownTicket
}

const { CodeMap, hasAuth } = abnormalPrivilege
const MARGIN = 16

/** A ticket that has loaded. */
export function TicketPage({ ticket, shown, ...screen }: Props) {
  const { navigation } = screen
  const { status, failure, reload, renew, isOffline } = shown
  const { ticketState, extensionProperties } = ticket
  const isJob = isJobTicket(ticket)
  const isExecutor = !!ticket.executors?.some(({ userId }) =>
    sameId(userId, session.current().userId),
  )
  const mayExecute = isExecutor && hasAuth(CodeMap.OMTicketExecute)
  const mayManage = hasAuth(CodeMap.OMTicketFull)

  const [menu, openMenu] = useMenu()
  const job = useJob(ticket, renew)
  const steps = useTicketSteps(ticket, job, renew)
  const menus = useTicketMenus({ ticket, renew, openMenu })
  const leave = useLeaveQuestion(job.isChanged, job.giveUp)
  const refresh = () => void reload()
  const { bottom } = useEdges()

  const sign = () =>
    openSignature(navigation, {
      hint: appStr('app_sign_inspection'),
      async save(picture) {
        const signInfo = await signTicket(ticket, picture)
        renew(now =>
          signInfo
            ? { ...now, extensionProperties: { ...now.extensionProperties, signInfo } }
            : now,
        )
        return signInfo !== undefined
      },
    })

  const next = nextStep(ticketState, { mayExecute, mayManage })
  const rejection = rejectionOf(ticket)
  const attachments = extensionProperties?.attachments ?? []
  const canSign = isJob && !!job.job && ticketState !== STATE.toDo && ticketState !== STATE.ignored
  return (
    <Screen
      {...screen}
      title={localStr('lang_ticket_detail')}
      onBack={leave}
      actions={[
        {
          icon: 'edit',
          label: localStr('lang_ticket_detail_edit'),
          onPress: menus.openEdit,
          isShown: !isOffline && mayManage && isOpen(ticketState),
          testID: 'ticket.edit',
        },
      ]}
    >
      {isOffline && (
        <WaitingWork
          testID="ticket.offline"
          sync="ticketSync"
          onShowSync={() => openSyncList(navigation)}
        />
      )}
      {status === 'failed' && <FailureNotice text={failure} onRetry={refresh} />}
      <KeyboardScrollView
        testID="ticket.page"
        alwaysBounceVertical
        showsVerticalScrollIndicator={false}
        refreshControl={
          <PullRefresh
            refreshing={status === 'loading'}
            onRefresh={refresh}
            tintColor={appTheme.vhBrandNomarl}
            colors={[appTheme.vhBrandNomarl]}
          />
        }
        contentContainerStyle={{ paddingBottom: next ? MARGIN : MARGIN + bottom }}
      >
        {rejection && <RejectionNotice rejection={rejection} />}
        <TicketHead ticket={ticket} />
        {!isJob && (
          <Card title={localStr('lang_ticket_detail_task')}>
            <FoldedText lines={5} text={ticket.content?.trim() ?? ''} />
          </Card>
        )}
        {attachments.length > 0 && <Attachments items={attachments} />}
        {isJob && (
          <JobView
            shown={job}
            state={ticketState}
            canEdit={mayExecute && isOpen(ticketState) && job.isReady}
            isLocked={steps.running === 'submit'}
            onStart={() => void steps.start()}
          />
        )}
        {canSign && <SignatureCard signature={extensionProperties?.signInfo} onPress={sign} />}
        {!isJob && (
          <TicketLogs
            logs={ticket.ticketLogs ?? []}
            onLongPress={isExecutor ? menus.openLogMenu : undefined}
          />
        )}
        <TicketIds ticket={ticket} />
      </KeyboardScrollView>
      <TicketButtons next={next} isJob={isJob} steps={steps} onWriteLog={menus.writeLog} />
      {menu}
    </Screen>
  )
}
