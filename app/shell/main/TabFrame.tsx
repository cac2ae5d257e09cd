import { useCallback, useEffect, useEffectEvent, useMemo, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { emitAppEvent } from '@/app/core/common/appEvents'
import { useAppDispatch } from '@/app/core/common/store'
import type { VersionState } from '@/app/core/session/versionSlice'
import type { Navigation } from '@/app/ui/scene/scene'
import { afterInteractions } from '@/platform/afterInteractions'
import { osName } from '@/platform/deviceInfo'
import { AboveBar } from '@/platform/edges'
import type { Frame } from './frame'
import { MainTabBar } from './MainTabBar'
import { pageOf } from './pages'
import { TabPager, type TabPagerHandle } from './TabPager'
import { getTabIndex, type TabConfig, type TabType } from './tabs'
import { useNotices } from './useNotices'

type Props = {
  readonly navigation: Navigation
  readonly tabs: readonly TabConfig[]
  readonly alarmCount: number
  readonly onTabOpened: () => void
}

const selectHasNewVersion = (root: { readonly version: VersionState }) => root.version.hasNewVersion

function announce(type: TabType | undefined) {
  if (type === 'ticket') emitAppEvent('resetTicketListOperator')
  if (type === 'alarm') emitAppEvent('resetAlarmOperator')
}

/** The pages over the tab bar, and the ways that lead to them from outside. */
export function TabFrame({ navigation, tabs, alarmCount, onTabOpened }: Props) {
  const dispatch = useAppDispatch()
  const hasNewVersion = useSelector(selectHasNewVersion)
  const [selectedIndex, setSelectedIndex] = useState(0)
  const lastIndex = useRef(0)
  const pager = useRef<TabPagerHandle>(null)

  const noteOpened = useEffectEvent(onTabOpened)
  useEffect(() => noteOpened(), [selectedIndex])

  const changeTab = useCallback(
    (index: number, then?: () => void) => {
      if (index !== lastIndex.current) announce(tabs[index]?.type)
      lastIndex.current = index
      pager.current?.setPage(index)
      if (then) afterInteractions(then)
    },
    [tabs],
  )

  const frame = useMemo<Frame>(
    () => ({
      navigation,
      dispatch,
      selectTab: (type, then) => changeTab(getTabIndex(tabs, type), then),
    }),
    [navigation, dispatch, changeTab, tabs],
  )
  useNotices(frame)

  const renderPage = (index: number) =>
    index === selectedIndex ? pageOf(tabs[index]!, navigation) : null

  return (
    <View style={styles.fill} testID="main.frame">
      <AboveBar value>
        <TabPager
          ref={pager}
          totalPage={tabs.length}
          initialPage={selectedIndex}
          renderPage={renderPage}
          onPageSelected={setSelectedIndex}
        />
      </AboveBar>
      <MainTabBar
        arrTabConfig={tabs}
        selectedIndex={selectedIndex}
        unReadAlarmCount={alarmCount}
        needUpdate={hasNewVersion && osName !== 'ios'}
        onSelectedChanged={changeTab}
      />
    </View>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
