/*
 * Shows a customer's electricity use by purpose, as a ring for the year or as stacked bars for its
 * months. A single answer, a list of months, serves both views: yearShares adds it up for the
 * ring, and monthSeries spreads it over the chart. Switching tabs therefore changes the drawing
 * and not the request, while another customer or year gives a new loader.
 */
import { useCallback, useMemo, useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import type { Id } from '@/app/core/common/id'
import { askList } from '@/app/core/net/askService'
import { localStr } from '@/app/core/texts/localization'
import { Chart } from '@/app/ui/charts/Chart'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { AnswerView } from '@/app/ui/widgets/AnswerView'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { ShareChart } from '../ShareChart'
import { monthSeries, yearShares, type ConsumptionMonth } from './consumptionRules'
import { useHomeAnswer } from '../useHomeAnswer'

/**
 * Each name is a text key, a React key and the value of the view state at once. The first one is
 * the view shown at the start, so swapping them changes that too.
 */
const VIEWS = ['年度分项用电量', '逐月分项用电量'] as const
const [ANNUAL] = VIEWS
const KWH = { unit: 'kWh' }

const Months = ({ answer }: { readonly answer: readonly ConsumptionMonth[] }) => {
  // Keeps the same series until the answer changes, so a redraw of the card doesn't rebuild them.
  // The hook needs a component of its own, since the bars are drawn on a condition inside a render
  // function, where hooks can't be called.
  const series = useMemo(() => monthSeries(answer), [answer])
  return <Chart series={series} left={KWH} isStacked />
}

type Props = { readonly customerId: Id; readonly year: number }

/** What a customer used electricity for, in a year or in each of its months. */
export function ConsumptionCard({ customerId, year }: Props) {
  // Kept out of the loader's dependencies, so that a tab press leaves the loader as it is.
  const [view, setView] = useState<(typeof VIEWS)[number]>(ANNUAL)
  // The customer's id is sent as the hierarchyId, so the figures are for the customer as a whole.
  const load = useCallback(() => {
    const body = { hierarchyId: customerId, indexType: 1, year }
    return askList<ConsumptionMonth>('home/consumption', body)
  }, [customerId, year])
  const answer = useHomeAnswer(load)

  return (
    <View style={styles.card}>
      <View accessibilityRole="tablist" style={styles.views}>
        {VIEWS.map(name => (
          <Pressable
            key={name}
            accessibilityRole="tab"
            aria-selected={name === view}
            style={[styles.view, name === view && styles.shown]}
            onPress={() => setView(name)}
          >
            <PlainText style={styles.name}>{localStr(name)}</PlainText>
          </Pressable>
        ))}
      </View>
      <View style={styles.content}>
        <AnswerView {...answer}>
          {months =>
            view === ANNUAL ? (
              <ShareChart shares={yearShares(months)} />
            ) : (
              <Months answer={months} />
            )
          }
        </AnswerView>
      </View>
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    card: { marginTop: 20 },
    views: { flexDirection: 'row', padding: 2, borderRadius: 6, backgroundColor: appTheme.vhfill2 },
    view: {
      flex: 1,
      minHeight: 36,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 4,
    },
    shown: { backgroundColor: appTheme.vhBgContainer },
    name: { ...textRoles.body, color: appTheme.vhTextTitle },
    // Room for a wheel or a notice.
    content: { minHeight: 120, marginTop: 16 },
  }),
)
