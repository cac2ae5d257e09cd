import { Pressable, StyleSheet, View } from 'react-native'
import { recordsIn } from '@/app/core/common/actions'
import { Avatar, Urgency } from '@/app/tickets/detail/widgets/ticketBadges'
import type { ServiceTicketRecord } from '@/app/tickets/service/model/serviceRecords'
import { shownTime } from '@/app/ui/format/shownTime'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { Card } from '@/app/ui/widgets/Card'
import { PlainText } from '@/app/ui/widgets/PlainText'

const MOST_FACES = 3

const dayOf = (time?: string | null): string => shownTime(time, 'day').slice(5)

type Props = { readonly ticket: ServiceTicketRecord; readonly onPressPeople: () => void }

/** What a logbook ticket is about, where, when and who. */
export function ServiceTicketHead({ ticket, onPressPeople }: Props) {
  const { Name, IsUrgent, AssetName, CustomerLocation, StartTime, EndTime } = ticket
  const people = recordsIn(ticket, 'ExecuteUsers')
  const period = [StartTime, EndTime].map(dayOf).filter(Boolean).join(' 至 ')
  return (
    <Card testID="service.head">
      <View style={styles.header}>
        <PlainText accessibilityRole="header" style={styles.title}>
          {Name}
        </PlainText>
        <Urgency isUrgency={IsUrgent} offsetY={2} />
      </View>
      <PlainText style={styles.text}>{`资产：${AssetName ?? ''}`}</PlainText>
      {!!CustomerLocation && (
        <View style={styles.line}>
          <FontIcon type="icon_asset_location" size={14} color={appTheme.vhTextSecondary} />
          <PlainText numberOfLines={1} style={styles.text}>
            {CustomerLocation}
          </PlainText>
        </View>
      )}
      <View style={[styles.line, styles.foot]}>
        <FontIcon type="icon_date" size={14} color={appTheme.vhTextSecondary} />
        <PlainText style={[styles.text, styles.period]}>{period}</PlainText>
        {people.length > 0 && (
          <Pressable
            testID="service.people"
            role="button"
            aria-label="工单执行人"
            style={styles.people}
            hitSlop={8}
            onPress={onPressPeople}
          >
            {people.slice(0, MOST_FACES).map(({ Id, Photo, RealName }) => (
              <Avatar key={Id} radius={18} imgKey={Photo} name={RealName ?? ''} />
            ))}
            {people.length > MOST_FACES && (
              <PlainText style={styles.text}>{`+${people.length - MOST_FACES}`}</PlainText>
            )}
          </Pressable>
        )}
      </View>
    </Card>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    header: { flexDirection: 'row', alignItems: 'flex-start', marginBottom: 8, columnGap: 8 },
    title: { ...textRoles.heading, flexShrink: 1, color: appTheme.vhTextTitle },
    text: { ...textRoles.body, flexShrink: 1, color: appTheme.vhTextPrimary },
    line: { flexDirection: 'row', alignItems: 'center', marginTop: 4, columnGap: 6 },
    foot: {
      minHeight: 48,
      marginTop: 12,
      paddingTop: 12,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: appTheme.vhBorderSplit,
    },
    period: { flex: 1 },
    people: { flexDirection: 'row', alignItems: 'center', columnGap: 8 },
  }),
)
