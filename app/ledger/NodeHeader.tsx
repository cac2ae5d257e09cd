/*
 * Draws the card at the head of a place's or a device's page: the location with an optional badge,
 * then the picture beside the name and the code. The caller hands over the record and decides what
 * is laid over the picture, so the card itself holds no state and asks for nothing.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { CacheableImage } from '@/app/media/cache/CacheableImage'
import { localStr } from '@/app/core/texts/localization'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { Card } from '@/app/ui/widgets/Card'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { logoOf, type NodeRecord } from './records'

type Props = {
  readonly record: NodeRecord
  /** The names on the way to the node, joined by "/". */
  readonly location: string
  /** Says that the name and the code are a device's. */
  readonly isDevice?: boolean
  /**
   * Follows the location in its row. The location takes all the width that is left, which keeps
   * the badge at the right end.
   */
  readonly badge?: ReactNode
  /** Lies over the picture. */
  readonly children?: ReactNode
}

/** What a node is called, where it is, and what it looks like. */
export function NodeHeader({ record, location, isDevice, badge, children }: Props) {
  // Without a logo a default icon stands in the frame, which keeps its size either way.
  const logo = logoOf(record)
  // The label is drawn only for a device. A device without a code thus shows the label over an
  // empty text, while a place shows just the empty text.
  const line = (label: string, text?: string | null) => (
    <View>
      {isDevice && <PlainText style={styles.label}>{label}</PlainText>}
      <PlainText selectable numberOfLines={2} style={styles.text}>
        {text}
      </PlainText>
    </View>
  )
  return (
    <Card>
      <View style={styles.place}>
        <FontIcon type="icon_asset_location" size={14} color={appTheme.vhBrandNomarl} />
        <PlainText style={styles.location}>
          {`${localStr('lang_asset_location')}：${location || '--'}`}
        </PlainText>
        {badge}
      </View>
      <View style={styles.body}>
        <View testID="ledger.picture" style={styles.picture}>
          {logo ? (
            <CacheableImage source={{ uri: logo }} />
          ) : (
            <FontIcon type="moon_icon-default-image" size={40} color={appTheme.vhTextDisabled} />
          )}
          {children}
        </View>
        <View style={styles.lines}>
          {line(localStr('lang_asset_name'), record.name)}
          {line(localStr('lang_asset_code'), record.code)}
        </View>
      </View>
    </Card>
  )
}

/**
 * The picture's frame clips what it holds to its rounded corners, and a child with an absolute
 * position, such as the button that changes the picture, is placed against this frame.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    place: { flexDirection: 'row', alignItems: 'center' },
    location: {
      ...textRoles.note,
      flex: 1,
      marginHorizontal: 6,
      color: appTheme.vhTextSecondary,
    },
    body: { flexDirection: 'row', marginTop: 12 },
    picture: {
      width: 150,
      height: 100,
      justifyContent: 'center',
      borderWidth: 1,
      borderColor: appTheme.vhBorderSplit,
      borderRadius: 4,
      overflow: 'hidden',
    },
    lines: { flex: 1, marginLeft: 12, gap: 8 },
    label: { ...textRoles.note, color: appTheme.vhTextSecondary },
    text: { ...textRoles.body, color: appTheme.vhTextTitle },
  }),
)
