import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { calcDriving, calcWalking } from '@/app/ui/map/amapService'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { Card } from '@/app/ui/widgets/Card'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { Badge } from '@/modules/ticket-kit/list/Badge'
import { watchPosition, type Position } from '@/platform/position'
import { arrivalText, distanceText } from './siteDistance'

const PENDING = '计算中...'
/** The map service counts its answers, and nobody gets far in this time. */
const PAUSE = 30_000

type Props = { readonly site: Position; readonly isDriving: boolean }

/** How far it is to the site of a rush repair, and when one will be there. */
export function DistanceRow({ site: { latitude, longitude }, isDriving }: Props) {
  const [distance, setDistance] = useState(PENDING)
  const [arrival, setArrival] = useState(PENDING)

  useEffect(() => {
    const findRoute = isDriving ? calcDriving : calcWalking
    let lastAsked = -Infinity
    return watchPosition(startPos => {
      if (Date.now() - lastAsked < PAUSE) return
      lastAsked = Date.now()
      const request = { startPos, endPos: { latitude, longitude }, posType: 1 }
      findRoute(request, route => {
        setDistance(distanceText(Number(route.distance)))
        // The first one is a promise: it does not move with the traffic.
        const time = arrivalText(Number(route.duration), new Date())
        setArrival(before => (before === PENDING ? time : before))
      })
    })
  }, [latitude, longitude, isDriving])

  return (
    <Card testID="order.distance">
      <View style={styles.line}>
        <Badge text="实时" tone="warning" />
        <PlainText style={styles.text}>报警站点</PlainText>
      </View>
      <PlainText style={styles.text}>
        距您
        <PlainText style={styles.figure}>{distance}</PlainText>
        {'  |  预计'}
        <PlainText style={styles.figure}>{arrival}</PlainText>
        到达
      </PlainText>
    </Card>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    line: { flexDirection: 'row', alignItems: 'center', columnGap: 8, marginBottom: 4 },
    text: { ...textRoles.body, color: appTheme.vhTextPrimary },
    figure: { color: appTheme.vhBrandNomarl },
  }),
)
