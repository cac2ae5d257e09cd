import dayjs from 'dayjs'
import { useCallback, useEffect, useMemo, useRef, useState } from 'react'
import {
  FlatList,
  Pressable,
  StyleSheet,
  View,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native'
import { getLanguage, localStr } from '@/modules/abnormal-ticket/texts/texts'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { WeekDays } from './WeekDays'
import { createWeeks, DAY, WEEKS } from './weeks'

type Props = {
  /** "YYYY-MM-DD", like every day here. */
  readonly selectedDate: string
  readonly onPressDate: (day: string) => void
  readonly markedDate: ReadonlySet<string>
  /** The strip shows these days now, and those around them are a swipe away. */
  readonly loadTicketCount: (first: string, last: string) => void
}

const NAMES = {
  zh: ['周一', '周二', '周三', '周四', '周五', '周六', '周日'],
  en: ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'],
}
const COUNTED_AROUND = 4
/** On such a phone, what stands in the middle would lie under the buttons of the list. */
const NARROW = 380

const WeekdayHeader = () => (
  <View style={styles.names} aria-hidden>
    {NAMES[getLanguage()].map(name => (
      <PlainText key={name} style={styles.name} maxFontSizeMultiplier={1.2}>
        {name}
      </PlainText>
    ))}
  </View>
)

/** The days, a week a page; one is chosen, and those with tickets have a dot. */
export function WeekStrip({ selectedDate, onPressDate, markedDate, loadTicketCount }: Props) {
  const [weeks] = useState(() => createWeeks(dayjs().format(DAY)))
  const [width, setWidth] = useState(0)
  const list = useRef<FlatList<number>>(null)
  /** The week on which the list was built, and a number that makes React build it anew. */
  const [start, setStart] = useState(() => ({ week: weeks.weekOf(selectedDate), turn: 0 }))
  const shown = useRef(start.week)
  const isToday = selectedDate === dayjs().format(DAY)

  useEffect(() => {
    const index = weeks.weekOf(selectedDate)
    const distance = Math.abs(index - shown.current)
    shown.current = index
    // Only the neighbours are drawn, and a browser stops scrolling where nothing is.
    if (distance > 1) setStart(({ turn }) => ({ week: index, turn: turn + 1 }))
    else if (distance === 1) list.current?.scrollToIndex({ index })
  }, [weeks, selectedDate])

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, layoutMeasurement } = nativeEvent
    const index = Math.round(contentOffset.x / width)
    // Below another screen, a browser reports the very first week.
    if (index === shown.current || !layoutMeasurement.width) return
    shown.current = index
    const [from] = weeks.daysOf(index - COUNTED_AROUND)
    loadTicketCount(from!, weeks.daysOf(index + COUNTED_AROUND).at(-1)!)
  }

  /** The phone was turned: the list is built anew, on the week that it shows. */
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    setStart(now => ({ ...now, week: shown.current }))
    setWidth(nativeEvent.layout.width)
  }

  const renderItem = useCallback(
    ({ item }: { readonly item: number }) => (
      <WeekDays
        days={weeks.daysOf(item)}
        width={width}
        selectedDate={selectedDate}
        markedDate={markedDate}
        onPressDate={onPressDate}
      />
    ),
    [weeks, width, selectedDate, markedDate, onPressDate],
  )
  const place = useMemo(
    () => (_: unknown, index: number) => ({ length: width, offset: width * index, index }),
    [width],
  )

  return (
    <View onLayout={measure}>
      <View style={[styles.header, width < NARROW && styles.aside]}>
        <PlainText style={styles.date} accessibilityRole="header" testID="tickets.day">
          {selectedDate.replaceAll('-', '/')}
        </PlainText>
        {!isToday && (
          <Pressable
            testID="tickets.today"
            accessibilityRole="button"
            hitSlop={12}
            style={styles.today}
            onPress={() => onPressDate(dayjs().format(DAY))}
          >
            <PlainText style={styles.todayText}>{localStr('lang_today')}</PlainText>
          </Pressable>
        )}
      </View>
      <WeekdayHeader />
      {/* Without a width, the list would open on its first week. */}
      {width > 0 && (
        <FlatList
          key={`${width} ${start.turn}`}
          ref={list}
          testID="tickets.week"
          data={WEEKS}
          keyExtractor={String}
          renderItem={renderItem}
          getItemLayout={place}
          initialScrollIndex={start.week}
          initialNumToRender={1}
          windowSize={3}
          horizontal
          pagingEnabled
          bounces={false}
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={50}
          onScroll={follow}
        />
      )}
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    header: { height: 30, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
    aside: { justifyContent: 'flex-start', paddingLeft: 16 },
    date: { fontSize: 18, fontWeight: 'bold', color: appTheme.vhTextInverse },
    today: {
      marginLeft: 8,
      paddingHorizontal: 8,
      paddingVertical: 1,
      borderRadius: 10,
      backgroundColor: 'white',
    },
    todayText: { fontSize: 12, lineHeight: 18, color: appTheme.vhBrandNomarl },
    names: { height: 20, flexDirection: 'row', alignItems: 'center' },
    name: { flex: 1, textAlign: 'center', fontSize: 14, color: appTheme.vhTextInverse },
  }),
)
