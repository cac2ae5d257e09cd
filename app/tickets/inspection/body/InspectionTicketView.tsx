import { useCallback } from 'react'
import { Keyboard } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { TICKET_STATUS, type InspectionSubItem } from '@/app/offline/records/ticketRecords'
import { ask } from '@/app/tickets/detail/actions/sayTexts'
import { useOrderPlan } from '@/app/tickets/detail/actions/useOrderPlan'
import { canWait, nextOfInspection, orderRights } from '@/app/tickets/detail/body/nextButtons'
import { OrderButtons } from '@/app/tickets/detail/body/OrderButtons'
import { OrderHead } from '@/app/tickets/detail/body/OrderHead'
import { OrderNotices } from '@/app/tickets/detail/body/OrderNotices'
import { RejectionCard } from '@/app/tickets/detail/body/RejectionCard'
import type { OrderBodyProps } from '@/app/tickets/detail/body/TicketDetailView'
import { placeOf } from '@/app/tickets/inspection/items/itemEdits'
import { openRemark } from '@/app/tickets/inspection/remark/openRemark'
import { periodText } from '@/app/ui/format/periodText'
import { Screen } from '@/app/ui/scene/Screen'
import { useLeaveQuestion } from '@/app/ui/scene/useLeaveQuestion'
import { appTheme } from '@/app/ui/theme/appTheme'
import { AboveBar } from '@/platform/edges'
import { PullRefresh } from '@/platform/pullRefresh'
import { conclusionBlock, signatureBlocks, summaryBlock } from './blocks'
import { mayFillIn } from './entries'
import { InspectionForm } from './InspectionForm'
import { SignatureCard } from './SignatureCard'
import { TextCard } from './TextCard'
import { useEntries } from './useEntries'
import { useInspectionMenu } from './useInspectionMenu'
import { useInspectionSteps } from './useInspectionSteps'
import { useShareInspection } from './useShareInspection'
import { useSigning } from './useSigning'

const { notStarted, closed, submitted } = TICKET_STATUS

/** An inspection: a form that is filled in on the round, signed and approved. */
export function InspectionTicketView(props: OrderBodyProps) {
  const { order: loaded, shown, onChanged, ...screen } = props
  const { navigation } = screen
  const { change, reload, status: loading } = shown
  const held = useEntries(loaded)
  const { order, isChanged, changeCheck } = held
  const { Id: ticketId, Status: status } = order
  const rights = orderRights()
  const steps = useInspectionSteps({ loaded, held, shown, onChanged })
  const plan = useOrderPlan({ order: loaded, steps, shown, onChanged })
  const [menu, openMenu] = useInspectionMenu(plan, status)

  const hasBegun = status !== notStarted
  const canEdit = held.isRead && mayFillIn(order, rights)
  // A field that is just taking the focus keeps it until this has run, and would ask again.
  const askToStart = () =>
    void setTimeout(() => {
      Keyboard.dismiss()
      ask('开始执行工单？', '取消', '开始执行', () => void steps.begin())
    })
  const editRemark = useCallback(
    (main: number, index: number, check: InspectionSubItem) =>
      openRemark(navigation, {
        ticketId,
        place: placeOf(main, index),
        remark: check,
        onChange: remark => changeCheck(main, index, remark),
      }),
    [navigation, ticketId, changeCheck],
  )

  const [picture, share, noteOpen] = useShareInspection(order)

  const leave = useLeaveQuestion(isChanged, held.giveUp, giveUp =>
    ask('当前内容尚未保存，是否保存?', '不保存', '保存', () => void steps.saveAll(), giveUp),
  )

  const [signing, sign] = useSigning(ticketId, change)

  const next = nextOfInspection(order, rights)
  const summary = summaryBlock(order, rights)
  const conclusion = conclusionBlock(order, rights)
  return (
    <Screen
      {...screen}
      title="工单详情"
      onBack={leave}
      actions={[
        { icon: 'share', label: '分享', onPress: share, testID: 'order.share' },
        {
          icon: 'icon_more',
          label: localStr('app_more'),
          onPress: openMenu,
          isShown: rights.mayEdit && status !== closed && status !== submitted,
          testID: 'order.more',
        },
      ]}
    >
      <OrderNotices sync="workOrderSync" shown={shown} canWork={canWait(next)} />
      <AboveBar value={next !== null}>
        <InspectionForm
          form={order.InspectionContent}
          onUnfold={noteOpen}
          isWarned={steps.isChecked && status !== closed}
          canEdit={canEdit}
          onChange={hasBegun ? changeCheck : askToStart}
          onRemark={hasBegun ? editRemark : askToStart}
          header={
            <>
              <OrderHead
                order={loaded}
                period={periodText(order.StartTime, order.EndTime, ' 至 ', '至')}
                people={order.ExecutorNames?.join('、') ?? ''}
              />
              <RejectionCard order={loaded} />
            </>
          }
          footer={
            <>
              {summary && (
                <TextCard
                  testID="inspection.summary"
                  block={summary}
                  onFocus={hasBegun ? undefined : askToStart}
                  onChange={text => hasBegun && held.change({ summary: text })}
                />
              )}
              {conclusion && (
                <TextCard
                  testID="inspection.conclusion"
                  block={conclusion}
                  onChange={text => held.change({ conclusion: text })}
                />
              )}
              {signatureBlocks(order).map(block => (
                <SignatureCard key={block.type} block={block} onPress={sign} />
              ))}
            </>
          }
          refreshControl={
            <PullRefresh
              refreshing={loading === 'loading'}
              onRefresh={() => void reload()}
              tintColor={appTheme.vhBrandNomarl}
              colors={[appTheme.vhBrandNomarl]}
            />
          }
        />
      </AboveBar>
      <OrderButtons
        next={next}
        running={steps.running}
        steps={{ ...steps, dispatch: plan.openExecutors }}
      />
      {menu}
      {picture}
      {signing}
    </Screen>
  )
}
