import { useCallback, useMemo, type ReactElement } from 'react'
import { StyleSheet, View, type SectionListRenderItemInfo } from 'react-native'
import type { InfoRow, InfoSection } from '@/app/assets/data/infoRows'
import { useSteady } from '@/app/core/common/useSteady'
import { RefreshList } from '@/app/ui/lists/RefreshList'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { InfoLine } from './InfoLine'
import { WarrantyNotice } from './WarrantyNotice'

type Props = {
  readonly sections: readonly InfoSection[]
  readonly isFetching: boolean
  readonly onRefresh: () => void
  /** Gets a tapped row that opens something. */
  readonly onOpen: (row: InfoRow) => void
  readonly onHistory?: () => void
  /** Above the sections. */
  readonly header?: ReactElement
}

/** With what lies above and below: each refresh of live values goes through all of them. */
const SCREENS_DRAWN = 7

const hasContent = ({ data, hasWarranty }: InfoSection) => data.length > 0 || hasWarranty === true

/** What is known of a node: a card for each subject, and a row for each fact. */
export function InfoList({ sections, isFetching, onRefresh, onOpen, onHistory, header }: Props) {
  const shown = useMemo(() => sections.filter(hasContent), [sections])
  // Live values draw the screen every few seconds: rows that stay the same are not drawn again.
  const open = useSteady(onOpen)
  const drawRow = useCallback(
    ({ item, index }: SectionListRenderItemInfo<InfoRow, InfoSection>) => (
      <View style={styles.rows}>
        <InfoLine row={item} isFirst={index === 0} onPress={open} />
      </View>
    ),
    [open],
  )
  return (
    <RefreshList<InfoRow, InfoSection>
      testID="assets.info"
      sections={shown}
      keyExtractor={(row, index) => `${index} ${row.title}`}
      renderItem={drawRow}
      renderSectionHeader={({ section }) => <CardTop section={section} onHistory={onHistory} />}
      renderSectionFooter={() => <View style={styles.bottom} />}
      stickySectionHeadersEnabled={false}
      windowSize={SCREENS_DRAWN}
      refreshing={isFetching}
      pullToRefresh={onRefresh}
      ListHeaderComponent={header}
      style={{ backgroundColor: appTheme.vhBgLayout }}
      contentContainerStyle={styles.list}
    />
  )
}

type TopProps = { readonly section: InfoSection; readonly onHistory?: () => void }

const CardTop = ({ section: { title, hasHistory, hasWarranty }, onHistory }: TopProps) => (
  <View style={styles.top}>
    {title !== undefined && (
      <View style={styles.titleLine}>
        <PlainText accessibilityRole="header" style={styles.title}>
          {title}
        </PlainText>
        {hasHistory && (
          <PlainText role="link" style={styles.link} onPress={onHistory}>
            历史曲线
          </PlainText>
        )}
      </View>
    )}
    {hasWarranty && <WarrantyNotice />}
  </View>
)

const styles = amStyleProxy(() =>
  StyleSheet.create({
    list: { paddingBottom: 10 },
    top: {
      marginTop: 10,
      marginHorizontal: 10,
      paddingTop: 12,
      paddingHorizontal: 16,
      borderTopLeftRadius: 12,
      borderTopRightRadius: 12,
      backgroundColor: appTheme.vhBgContainer,
    },
    titleLine: { flexDirection: 'row', alignItems: 'center', paddingBottom: 4 },
    title: { ...textRoles.heading, flex: 1, color: appTheme.vhTextTitle },
    link: { ...textRoles.body, color: appTheme.vhInfoNormal },
    rows: { marginHorizontal: 10, paddingHorizontal: 16, backgroundColor: appTheme.vhBgContainer },
    bottom: {
      height: 12,
      marginHorizontal: 10,
      borderBottomLeftRadius: 12,
      borderBottomRightRadius: 12,
      backgroundColor: appTheme.vhBgContainer,
    },
  }),
)
