import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { listIn } from '@/app/core/common/actions'
import { sameId } from '@/app/core/common/id'
import { userIdOf } from '@/app/core/session/userRecord'
import type { UserState } from '@/app/core/session/userSlice'
import { localStr } from '@/app/core/texts/localization'
import { TICKET_STATUS, type ServerTicket } from '@/app/offline/records/ticketRecords'
import { creationText, daysText, teamsText } from '@/app/tickets/data/orderTexts'
import { orderTrace } from '@/app/tickets/data/orderTrace'
import { useOrderPlan } from '@/app/tickets/detail/actions/useOrderPlan'
import { useOrderSteps, type OrderNews } from '@/app/tickets/detail/actions/useOrderSteps'
import { TicketDocumentList } from '@/app/tickets/detail/documents/TicketDocumentList'
import { openLogEditor } from '@/app/tickets/detail/editor/openLogEditor'
import { repairPicture } from '@/app/tickets/detail/share/orderPicture'
import { useSharePicture } from '@/app/tickets/detail/share/useSharePicture'
import { TicketLogList } from '@/app/tickets/detail/threads/TicketLogList'
import type { ShownOrder } from '@/app/tickets/detail/useWorkOrder'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { Card } from '@/app/ui/widgets/Card'
import { FoldedText } from '@/app/ui/widgets/FoldedText'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { AboveBar } from '@/platform/edges'
import { DistanceRow } from './DistanceRow'
import { canWait, nextOf, orderRights } from './nextButtons'
import { OrderButtons } from './OrderButtons'
import { OrderHead } from './OrderHead'
import { OrderNotices } from './OrderNotices'
import { RejectionCard } from './RejectionCard'
import { awaitedAt, isDriving } from './siteDistance'

export type OrderBodyProps = SceneProps & {
  readonly order: ServerTicket
  readonly shown: ShownOrder
  readonly onChanged: (news?: OrderNews) => void
}

const { closed, submitted, executing, rejected } = TICKET_STATUS

/** A work order that is no inspection: its task, and what has been done about it. */
export function TicketDetailView({ order, shown, onChanged, ...screen }: OrderBodyProps) {
  const { navigation } = screen
  const { isOffline, reload } = shown
  const { Id: ticketId, Status: status } = order
  const traveller = useSelector((root: { readonly user: UserState }) => root.user)
  const site = isOffline ? undefined : awaitedAt(order, traveller)
  const steps = useOrderSteps({ order, shown, onChanged })
  const plan = useOrderPlan({ order, steps, shown, onChanged })
  const [logs, setLogs] = useState(order.Logs ?? [])
  const [picture, share] = useSharePicture(order.TicketNum ?? '工单')

  const next = nextOf(order, orderRights(), { isOffline, now: new Date() })
  const canEdit = status === executing || status === rejected
  const documents = listIn(order, 'Documents')
  const traceAddLogData = orderTrace(order)
  return (
    <Screen
      {...screen}
      title="工单详情"
      actions={[
        {
          icon: 'share',
          label: '分享',
          onPress: () => share(repairPicture(order, logs)),
          testID: 'order.share',
        },
        {
          icon: 'edit',
          label: localStr('app_edit'),
          onPress: () => void plan.openForm(),
          isShown:
            orderRights().mayEdit &&
            sameId(order.CreateUser, userIdOf(traveller.user)) &&
            status !== closed &&
            status !== submitted,
          testID: 'order.edit',
        },
      ]}
    >
      <OrderNotices sync="workOrderSync" shown={shown} canWork={canWait(next)} />
      <AboveBar value={next !== null}>
        <TicketLogList
          ticketId={ticketId}
          canEdit={canEdit}
          traceAddLogData={traceAddLogData}
          known={order.Logs}
          onRefresh={() => void reload()}
          onLogs={setLogs}
          header={
            <>
              {site && <DistanceRow site={site} isDriving={isDriving(traveller)} />}
              <OrderHead order={order} period={daysText(order)} people={teamsText(order)} />
              <RejectionCard order={order} />
              <Card title="任务描述">
                <FoldedText lines={5} text={order.Content?.trim() ?? ''} />
              </Card>
              {documents.length > 0 && <TicketDocumentList documents={documents} />}
              <PlainText style={styles.note}>{creationText(order)}</PlainText>
              <View style={styles.logs}>
                <PlainText accessibilityRole="header" style={styles.logsTitle}>
                  {`日志(${logs.length})`}
                </PlainText>
              </View>
            </>
          }
        />
      </AboveBar>
      <OrderButtons
        next={next}
        running={steps.running}
        steps={{ ...steps, dispatch: plan.openExecutors }}
        onWriteLog={() =>
          openLogEditor(navigation, { ticketId, canEdit, traceAddLogData }, '工单详情')
        }
      />
      {picture}
    </Screen>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    note: {
      ...textRoles.note,
      marginVertical: 12,
      marginHorizontal: 16,
      color: appTheme.vhTextSecondary,
    },
    logs: {
      padding: 16,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: appTheme.vhBorderSplit,
      backgroundColor: appTheme.vhBgContainer,
    },
    logsTitle: { ...textRoles.heading, color: appTheme.vhTextTitle },
  }),
)
