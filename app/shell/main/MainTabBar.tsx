import { Image, Pressable, StyleSheet, View, type ImageSourcePropType } from 'react-native'
import { localFormatStr, localStr, type TextKey } from '@/app/core/texts/localization'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { colors } from '@/app/ui/theme/colors'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { useEdges, useReach } from '@/platform/edges'
import type { TabConfig, TabType } from './tabs'

type Look = {
  readonly label: TextKey
  readonly normal: ImageSourcePropType
  readonly selected: ImageSourcePropType
}

const LOOKS: Readonly<Record<TabType, Look>> = {
  overview: {
    label: 'lang_tabbar_overvi',
    normal: require('@/app/images/tab/tab_icon_home_nor.png'),
    selected: require('@/app/images/tab/tab_icon_home_sel.png'),
  },
  assetManager: {
    label: 'lang_tabbar_asset',
    normal: require('@/app/images/tab/tab_icon1_nor.png'),
    selected: require('@/app/images/tab/tab_icon1_sel.png'),
  },
  ticket: {
    label: 'lang_tabbar_ticket',
    normal: require('@/app/images/tab/tab_icon2_nor.png'),
    selected: require('@/app/images/tab/tab_icon2_sel.png'),
  },
  alarm: {
    label: 'lang_tabbar_alarm',
    normal: require('@/app/images/tab/tab_icon3_nor.png'),
    selected: require('@/app/images/tab/tab_icon3_sel.png'),
  },
  profile: {
    label: 'lang_tabbar_profile',
    normal: require('@/app/images/tab/tab_icon4_nor.png'),
    selected: require('@/app/images/tab/tab_icon4_sel.png'),
  },
}

type Props = {
  readonly arrTabConfig: readonly TabConfig[]
  readonly selectedIndex?: number
  readonly onSelectedChanged: (index: number) => void
  readonly unReadAlarmCount?: number
  readonly needUpdate?: boolean
  readonly continUnresolvedAlarm?: boolean
}

type ItemProps = {
  readonly type: TabType
  readonly isSelected: boolean
  readonly hasDot: boolean
  readonly count: number
  readonly onPress: () => void
}

/** The label says what the marks show, which a screen reader cannot see. */
function spokenLabel(type: TabType, count: number, hasDot: boolean): string {
  const label = localStr(LOOKS[type].label)
  if (count > 0) return `${label}, ${localFormatStr('app_open_alarms', count)}`
  return hasDot && type === 'profile' ? `${label}, ${localStr('app_new_version')}` : label
}

type PictureProps = {
  readonly source: ImageSourcePropType
  readonly isShown: boolean
  readonly color: string
}

/** There from the start: loaded at the tap, it would leave a gap for a moment. */
const TabPicture = ({ source, isShown, color }: PictureProps) => (
  <Image
    source={source}
    resizeMode="contain"
    style={[StyleSheet.absoluteFill, styles.picture, { tintColor: color, opacity: +isShown }]}
  />
)

function TabItem({ type, isSelected, hasDot, count, onPress }: ItemProps) {
  const { label, normal, selected } = LOOKS[type]
  const color = isSelected ? colors.GREEN : colors.TAB_TEXT
  return (
    <Pressable
      style={styles.item}
      onPress={onPress}
      testID={`main.tab.${type}`}
      accessibilityRole="tab"
      aria-selected={isSelected}
      accessibilityLabel={spokenLabel(type, count, hasDot)}
    >
      <View style={styles.column}>
        {hasDot && <View style={styles.dot} />}
        <View style={styles.picture}>
          <TabPicture source={normal} isShown={!isSelected} color={colors.TAB_TEXT} />
          <TabPicture source={selected} isShown={isSelected} color={colors.GREEN} />
        </View>
        <PlainText style={[styles.label, { color }]} numberOfLines={1} maxFontSizeMultiplier={1.4}>
          {localStr(label)}
        </PlainText>
        {count > 0 && (
          <View style={styles.badge}>
            <PlainText style={styles.count} maxFontSizeMultiplier={1.2}>
              {count > 99 ? '99+' : count}
            </PlainText>
          </View>
        )}
      </View>
    </Pressable>
  )
}

export function MainTabBar({
  arrTabConfig,
  selectedIndex = 0,
  onSelectedChanged,
  unReadAlarmCount = 0,
  needUpdate = false,
  continUnresolvedAlarm = false,
}: Props) {
  const { bottom } = useEdges()
  const reach = useReach()
  return (
    <View style={[styles.bar, reach, { paddingBottom: bottom }]} accessibilityRole="tablist">
      {arrTabConfig.map(({ type }, index) => (
        <TabItem
          key={type}
          type={type}
          isSelected={index === selectedIndex}
          hasDot={(type === 'profile' && needUpdate) || (type === 'alarm' && continUnresolvedAlarm)}
          count={type === 'alarm' ? unReadAlarmCount : 0}
          onPress={() => onSelectedChanged(index)}
        />
      ))}
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    bar: {
      flexDirection: 'row',
      borderTopWidth: 1,
      borderTopColor: appTheme.vhBorderSplit,
      backgroundColor: appTheme.vhBgContainer,
    },
    item: { flex: 1, alignItems: 'center' },
    column: { height: 55, alignItems: 'center', justifyContent: 'center' },
    picture: { width: 24, height: 24 },
    label: { marginTop: 4, fontSize: 10 },
    dot: {
      position: 'absolute',
      top: 7,
      right: -8,
      width: 10,
      height: 10,
      borderRadius: 5,
      backgroundColor: '#ff4d4d',
    },
    badge: {
      position: 'absolute',
      top: 8,
      // It grows away from the picture, which a long number would cover.
      left: '50%',
      marginLeft: 7,
      height: 16,
      paddingHorizontal: 6,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 8,
      backgroundColor: '#ff4d4d',
    },
    count: { fontSize: 10, lineHeight: 14, color: 'white' },
  }),
)
