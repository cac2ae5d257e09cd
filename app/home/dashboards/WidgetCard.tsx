import { useCallback } from 'react'
import { useWindowDimensions } from 'react-native'
import { useSelector } from 'react-redux'
import { askService } from '@/app/core/net/askService'
import { selectCustomer } from '@/app/core/session/customerSlice'
import { AnswerView } from '@/app/ui/widgets/AnswerView'
import { HomeCard } from '../HomeCard'
import type { Analysis } from './analysis'
import type { Period, Widget, WidgetKind } from './dashboardRules'
import { WidgetView } from './WidgetView'
import { useHomeAnswer } from '../useHomeAnswer'

type Props = { readonly widget: Widget; readonly period: Period }

const HEIGHTS: Readonly<Record<WidgetKind, number>> = {
  card: 74,
  target: 48,
  img: 326,
  guage: 120,
  pie: 120,
  cyclic: 120,
  line: 286,
  area: 286,
  column: 286,
}

/** On both sides of what a card shows. */
const AROUND = 56

/** The service counts in whole seconds: a day ends with the first second of the next. */
const secondsOf = (time: Period['to']) => Math.round(time.valueOf() / 1000)

/** One question to the service, and its answer as the dashboard wants it drawn. */
export function WidgetCard({ widget: { cardId, kind }, period: { from, to } }: Props) {
  const { Id: customerId } = useSelector(selectCustomer)
  const load = useCallback(async () => {
    const body = { cardId, startTime: secondsOf(from), endTime: secondsOf(to), customerId }
    const answer = await askService<Analysis | readonly Analysis[]>('customAnalysis', body)
    return [answer].flat()[0] ?? {}
  }, [cardId, from, to, customerId])
  const answer = useHomeAnswer(customerId ? load : null)

  const { width } = useWindowDimensions()
  // A picture is a square, lower on a narrow phone.
  const height = kind === 'img' ? Math.min(HEIGHTS.img, width - AROUND) : HEIGHTS[kind]

  // These say their names themselves, or need none.
  const hasTitle = kind !== 'card' && kind !== 'img'
  return (
    <HomeCard title={hasTitle ? (answer.data?.cardInfo?.name ?? '') : undefined} height={height}>
      <AnswerView {...answer}>{data => <WidgetView kind={kind} analysis={data} />}</AnswerView>
    </HomeCard>
  )
}
