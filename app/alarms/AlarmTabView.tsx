/*
 * Shows two kinds of alarms under one toolbar, each with a count on its tab and a list of its own
 * below. Counts and lists are read from the alarm slice; this view asks for the counts itself,
 * while `AlarmListView` gets `countAgain` to call on a reload. Both pages stay in the tree and the
 * one not selected is hidden, so a change of tab does not build a list anew. Each page is told
 * through `PageIsShown` whether it is the one being looked at.
 */
import { useCallback, useContext, useEffect, useEffectEvent, useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { PageIsShown } from '@/app/core/common/shownPage'
import { useAppDispatch } from '@/app/core/common/store'
import { useIsConnected } from '@/app/core/session/reachability'
import { selectUser } from '@/app/core/session/userSlice'
import { localStr } from '@/app/core/texts/localization'
import { useHierarchy } from '@/app/ledger/tree/useHierarchy'
import type { SceneProps } from '@/app/ui/scene/scene'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { OfflineView } from '@/app/ui/widgets/OfflineView'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { Toolbar } from '@/app/ui/widgets/Toolbar'
import { selectAlarmList } from './alarmListSlice'
import { AlarmType } from './alarmRecords'
import { loadAlarmCount } from './alarmRequests'
import { AlarmListView } from './list/AlarmListView'

/**
 * `count` and `pages` are field names of the alarm slice, and `selected` is an index into this
 * array, so the order here is the order of the tabs and decides which opens first.
 */
const KINDS = [
  { kind: AlarmType.yw, title: 'lang_alarm_type_bu', count: 'ywCount', pages: 'ywAlarm' },
  { kind: AlarmType.tx, title: 'lang_alarm_type_comm', count: 'txCount', pages: 'txAlarm' },
] as const

/** The alarm tab: what measured values raise, and what has lost its connection. */
export function AlarmTabView({ navigation }: SceneProps) {
  const dispatch = useAppDispatch()
  const alarmList = useSelector(selectAlarmList)
  const customerId = useSelector(selectUser)?.CustomerId
  const isOnline = useIsConnected()
  const isShown = useContext(PageIsShown)
  const [selected, setSelected] = useState(0)
  // The detail looks for an alarm's devices there.
  useHierarchy(nodes => nodes.length > 0)

  // Asks for both kinds whichever is selected, since both tabs carry a badge. Type '1' ends up in
  // `txCount`, '2' in `ywCount`. Without a customer there is nothing to ask for.
  const countAgain = useCallback(() => {
    if (!customerId) return
    void dispatch(loadAlarmCount('1', customerId))
    void dispatch(loadAlarmCount('2', customerId))
  }, [dispatch, customerId])
  // On opening alone: the main frame counts alarms after every other event.
  const countOnOpening = useEffectEvent(() => isOnline && countAgain())
  // Runs when `isShown` changes, not when the network or the customer does: the effect event reads
  // their latest values without being a dependency. A tab opened offline therefore gets no count
  // from here once the network is back.
  useEffect(() => {
    if (isShown) countOnOpening()
  }, [isShown])
  // A tap on the tab that is already selected counts again as well. Unlike on opening, the network
  // is not looked at first.
  const select = (index: number) => {
    setSelected(index)
    countAgain()
  }

  // The offline view needs both: no network and `alarm` still null. An empty list that was
  // answered is `[]`, which is truthy, so it stays a list. With the tab shown and `selected` 1,
  // the first page gets false from `PageIsShown` and the second true.
  return (
    <View style={styles.screen}>
      <Toolbar title={localStr('lang_alarm_tab')} borderColor={appTheme.vhBrandNomarl} />
      <View style={styles.tabs} accessibilityRole="tablist">
        {KINDS.map(({ kind, title, count }, index) => {
          // The badge below compares with `> 0` because a bare 0 before `&&` would be rendered as
          // text outside a text element, which React Native refuses.
          const isSelected = index === selected
          return (
            <Pressable
              key={kind}
              testID={`alarms.kind.${kind}`}
              accessibilityRole="tab"
              aria-selected={isSelected}
              style={styles.tab}
              onPress={() => select(index)}
            >
              <View style={[styles.label, isSelected && styles.selected]}>
                <PlainText style={[styles.title, isSelected && styles.bold]}>
                  {localStr(title)}
                </PlainText>
              </View>
              {alarmList[count] > 0 && (
                <View style={styles.badge}>
                  <PlainText style={styles.count}>{alarmList[count]}</PlainText>
                </View>
              )}
            </Pressable>
          )
        })}
      </View>
      {KINDS.map(({ kind, pages }, index) => (
        <View key={kind} style={index === selected ? styles.page : styles.hidden}>
          <PageIsShown value={isShown && index === selected}>
            {isOnline || alarmList[pages].alarm ? (
              <AlarmListView alarmType={kind} navigation={navigation} onReload={countAgain} />
            ) : (
              <OfflineView onRetry={countAgain} />
            )}
          </PageIsShown>
        </View>
      ))}
    </View>
  )
}

/**
 * `label` always has its border of 2, transparent until `selected` colours it, so selecting a tab
 * does not move its text up or down. `hidden` takes the page out of the layout but leaves it
 * mounted.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: appTheme.vhBgLayout },
    tabs: {
      minHeight: 40,
      flexDirection: 'row',
      justifyContent: 'space-evenly',
      columnGap: 12,
      paddingHorizontal: 12,
      backgroundColor: appTheme.vhBrandNomarl,
    },
    tab: { minHeight: 44, flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
    label: {
      flexShrink: 1,
      paddingVertical: 6,
      borderBottomWidth: 2,
      borderBottomColor: 'transparent',
    },
    selected: { borderBottomColor: appTheme.vhTextInverse },
    title: { ...textRoles.body, textAlign: 'center', color: appTheme.vhTextInverse },
    bold: { fontWeight: 'bold' },
    badge: {
      minWidth: 22,
      marginLeft: 6,
      paddingHorizontal: 6,
      alignItems: 'center',
      borderRadius: 10,
      backgroundColor: appTheme.vhErrorNormal,
    },
    count: { fontSize: 12, lineHeight: 20, color: appTheme.vhTextInverse },
    page: { flex: 1 },
    hidden: { display: 'none' },
  }),
)
