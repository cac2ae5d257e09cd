/*
 * Shows the maintenance data of a device: protection values under a trip curve, the aging gauge,
 * and the groups of runtime parameters. The data comes as one Runtime from askRuntime, and each
 * card appears only where its part has something. A partly failed answer still draws what came,
 * with a notice above it that asks again.
 */
import { useCallback, useEffect, useEffectEvent } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Id } from '@/app/core/common/id'
import { useOnlineAnswer } from '@/app/core/session/useOnlineAnswer'
import { localStr } from '@/app/core/texts/localization'
import { SemiCircleGauge } from '@/app/ui/charts/SemiCircleGauge'
import { appTheme } from '@/app/ui/theme/appTheme'
import { FailureNotice } from '@/app/ui/widgets/FailureNotice'
import { LabelledRow } from '@/app/ui/widgets/LabelledRow'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { PulledPage } from '@/app/ui/widgets/PulledPage'
import { FoldingCard } from './FoldingCard'
import { valueText, type Parameter } from './parameters'
import { askRuntime, isEmptyRuntime } from './runtime'
import { TripCurve } from './TripCurve'

type Props = {
  readonly id: Id
  readonly isShown: boolean
  readonly onOpen: (parameter: Parameter) => void
}

/** Asks again whenever the user comes back to the tab and there was nothing yet. */
function useRuntime(id: Id, isShown: boolean) {
  const ask = useCallback(() => askRuntime(id), [id])
  const runtime = useOnlineAnswer(ask)
  // As an effect event it reads the latest answer without being a dependency of the effect below.
  // A running request is left alone. A partial answer has data and is not empty, so coming back
  // does not repeat it; that is left to the notice's retry.
  const comeBack = useEffectEvent(() => {
    const { status, data, reload } = runtime
    if (status !== 'loading' && (data === undefined || isEmptyRuntime(data))) void reload()
  })
  // Only a change of isShown counts here. If the answer were a dependency, an empty result could
  // set off the next request by itself, over and over, while the tab is open.
  useEffect(() => {
    if (isShown) comeBack()
  }, [isShown])
  return runtime
}

/** How the device protects, how far it has aged, and what it has been through. */
export function RuntimePage({ id, isShown, onOpen }: Props) {
  const runtime = useRuntime(id, isShown)
  // Without open the rows get no press handler, as for the protection values; the group rows pass
  // onOpen, which leads to the history. The line belongs to the top of a row, so the first has
  // none.
  const rows = (items: readonly Parameter[], open?: (parameter: Parameter) => void) =>
    items.map((item, index) => (
      <LabelledRow
        key={index}
        label={item.name}
        value={valueText(item.value, item.unit)}
        hasLine={index > 0}
        onPress={open && (() => open(item))}
      />
    ))
  // Aging is compared with undefined because 0 is a real value and reads "0%". It is a share of
  // the whole: 3 of 4 arrives as 0.75 and reads "75%".
  return (
    <PulledPage answer={runtime} isEmpty={isEmptyRuntime}>
      {({ protection, aging, groups, isPartial }) => (
        <>
          {isPartial && <FailureNotice onRetry={() => void runtime.reload()} />}
          {protection.length > 0 && (
            <FoldingCard title={localStr('lang_asset_runtime_protect_value')}>
              <TripCurve />
              {rows(protection)}
            </FoldingCard>
          )}
          {aging !== undefined && (
            <FoldingCard title={localStr('lang_asset_runtime_aging')}>
              <View style={styles.gauge}>
                <SemiCircleGauge value={aging}>
                  <PlainText style={[styles.aging, { color: appTheme.vhBrandNomarl }]}>
                    {`${Math.round(100 * aging)}%`}
                  </PlainText>
                </SemiCircleGauge>
              </View>
            </FoldingCard>
          )}
          {groups.map(({ title, items }, place) => (
            <FoldingCard key={`${place} ${title}`} title={title}>
              {rows(items, onOpen)}
            </FoldingCard>
          ))}
        </>
      )}
    </PulledPage>
  )
}

const styles = StyleSheet.create({
  gauge: { alignItems: 'center', paddingBottom: 16 },
  aging: { fontSize: 32 },
})
