/*
 * Shows one indicator's result for one year as a row with the value, a bar against the target and
 * a row with the compliance share. A single `barOf` call supplies both the face in the first row
 * and the bar below it, so the two rest on the same figures. The link in the last row only calls
 * `onRank`; where that leads is up to the caller.
 */
import { Image, StyleSheet } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { getPercentageFormatValue, toFixed } from '@/app/ui/format/unitFormatter'
import { FigureRow } from '../FigureRow'
import { IndicatorBar } from './IndicatorBar'
import { barOf, type YearFigures } from './indicatorRules'
import { RankLink } from '../ranking/RankLink'

const INDICATOR = '\uea63'
const COMPLIANCE = '\uea91'
const FACES = {
  smile: { picture: require('@/app/images/charts/smile.png'), text: 'app_target_kept' },
  cry: { picture: require('@/app/images/charts/cry.png'), text: 'app_target_missed' },
} as const

type Props = {
  readonly name: string
  readonly unit: string
  readonly figures: YearFigures
  readonly onRank: () => void
}

/** What an indicator has come to in a year, against its target, and how many sites keep to theirs. */
export function IndicatorFigures({ name, unit, figures, onRank }: Props) {
  const { realValue, targetValue, compliance } = figures
  const bar = barOf(figures)
  // Without both a value and a target there is no face, and the row then stays without a picture.
  const face = bar.face && FACES[bar.face]
  // Only null becomes a dash. A value of 0 is a result and is shown as a number.
  const value = realValue === null ? '-' : String(toFixed(realValue, 2))
  return (
    <>
      <FigureRow sign={INDICATOR} name={name} value={value} unit={unit}>
        {face && (
          <Image source={face.picture} aria-label={localStr(face.text)} style={styles.face} />
        )}
      </FigureRow>
      <IndicatorBar bar={bar} targetText={`${toFixed(targetValue, 2)} ${unit}`} />
      <FigureRow
        sign={COMPLIANCE}
        name={localStr('站点达标率')}
        value={getPercentageFormatValue(compliance)}
      >
        <RankLink onPress={onRank} />
      </FigureRow>
    </>
  )
}

const styles = StyleSheet.create({ face: { width: 16, height: 16 } })
