import type { OrderStep } from '@/app/tickets/detail/actions/orderObstacles'
import { appTheme } from '@/app/ui/theme/appTheme'
import { BottomBar } from '@/app/ui/widgets/BottomBar'
import { Button } from '@/app/ui/widgets/Button'
import { BarAction } from '@/modules/ticket-kit/detail/BarAction'
import type { Next } from './nextButtons'

type Props = {
  readonly next: Next | null
  readonly running: OrderStep | null
  /** What a button does; without `save`, what is done is written down as a log. */
  readonly steps: Readonly<
    Record<'accept' | 'reject' | 'begin' | 'submit' | 'close' | 'dispatch', () => unknown>
  > & { readonly save?: () => unknown }
  readonly onWriteLog?: () => void
}

/** What the user can do next; nothing where the order waits for somebody else. */
export function OrderButtons({ next, running, steps, onWriteLog }: Props) {
  if (!next) return null
  const button = (step: OrderStep & keyof typeof steps, text: string, kind?: 'secondary') => (
    <Button
      testID={`order.${step}`}
      kind={kind}
      text={text}
      isBusy={running === step}
      onClick={() => void steps[step]?.()}
      style={{ flex: onWriteLog && step === 'submit' ? 3 : 1 }}
    />
  )
  return (
    <BottomBar
      height={60}
      step={next}
      borderColor={appTheme.vhBorderSplit}
      backgroundColor={appTheme.vhBgContainer}
    >
      {next === 'accept' && (
        <>
          {button('reject', '拒单', 'secondary')}
          {button('accept', '接单')}
        </>
      )}
      {next === 'dispatch' && button('dispatch', '派工')}
      {next === 'begin' && button('begin', '开始执行')}
      {next === 'arrive' && button('begin', '到达现场')}
      {next === 'approve' && button('close', '审批通过')}
      {next === 'work' && (
        <>
          {steps.save && button('save', '保存', 'secondary')}
          {onWriteLog && (
            <BarAction
              testID="order.writeLog"
              icon="icon_ticket_log"
              text="写日志"
              onPress={onWriteLog}
            />
          )}
          {button('submit', '提交审批')}
        </>
      )}
    </BottomBar>
  )
}
