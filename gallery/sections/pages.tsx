/*
 * Shows the widgets that make up a page, each in the states worth comparing: empty, loading,
 * notices, tabs and folding cards. Texts and colours are made in functions, so they are read when
 * a state is drawn. Widgets whose selection or folding is set from outside are wrapped in `Held`,
 * which passes the current value down and takes the next one back. The paged container is the
 * exception: it opens as a pushed screen, where a tab strip scrolls it through a ref.
 */
import { useRef } from 'react'
import { type ScrollView, StyleSheet, useWindowDimensions } from 'react-native'
import { pushScene, useScene, type SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { appTheme } from '@/app/ui/theme/appTheme'
import { EmptyView } from '@/app/ui/widgets/EmptyView'
import { ExpandHeader } from '@/app/ui/widgets/ExpandHeader'
import { LoadingView } from '@/app/ui/widgets/LoadingView'
import { MaintainContainerView } from '@/app/ui/widgets/MaintainContainerView'
import { NoticePage } from '@/app/ui/widgets/NoticePage'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { TabStrip } from '@/app/ui/widgets/TabStrip'
import { TabSwitchBar } from '@/app/ui/widgets/TabSwitchBar'
import type { Entry, Section } from '../entry'
import { Held, Open, Page, Row, say } from '../samples'

/**
 * `value` is the position in this list, and the pager multiplies it by the page width, so tabs and
 * pages have to keep the same order. Both are built from this function. The `!` marks are there
 * because the pairs are typed as plain string arrays; each row does hold both texts.
 */
const tabs = () =>
  [
    ['Overview', '概览'],
    ['Real-time data', '实时数据'],
    ['Alarms', '报警'],
    ['Maintenance log', '维护日志'],
    ['Documents', '文档'],
    ['Operating history', '运行历史'],
  ].map(([en, zh], value) => ({ title: say(en!, zh!), value }))

/**
 * Called at each use, so the theme's colours are read at that time and not once at module load.
 */
const tabColors = () => ({
  backgroundColor: appTheme.vhBgContainer,
  normalCol: appTheme.vhTextPrimary,
  selectedCol: appTheme.vhBrandNomarl,
})

function PagerScreen(screen: SceneProps) {
  // The only link between the tabs and the pages: choosing a tab scrolls this view. Before it is
  // attached the ref is null, and `?.` lets a press pass without effect.
  const pager = useRef<ScrollView>(null)
  // The scroll offset counts on pages as wide as the window: at a width of 390, the tab with value
  // 2 scrolls to x = 780.
  const { width } = useWindowDimensions()
  return (
    <Screen {...screen} title={say('Device', '设备')}>
      <TabSwitchBar
        {...tabColors()}
        titles={tabs()}
        showMoveLine
        scrollEnable
        onSwitchItem={({ value }) => pager.current?.scrollTo({ x: value * width, animated: true })}
      />
      <MaintainContainerView scrollViewRef={pager}>
        {tabs().map(({ title }) => (
          <EmptyView key={title} emptyText={title} />
        ))}
      </MaintainContainerView>
    </Screen>
  )
}

function OpenPager() {
  const { navigation } = useScene()
  // `PagerScreen` takes the props of a scene and hands them to `Screen`, so it is pushed instead
  // of being drawn inside the entry.
  const open = () => pushScene(navigation, { id: 'gallery_pager', component: PagerScreen })
  return <Open text={say('Open as a screen', '打开页面')} onPress={open} />
}

/**
 * `styles` is declared at the end of the module, so entries may read it only inside `states`.
 * Reading it while this array is built would throw.
 */
const entries: readonly Entry[] = [
  {
    name: 'LoadingView',
    about: 'Fills a screen while its first data load.',
    states: () => (
      <Page style={styles.room}>
        <LoadingView />
      </Page>
    ),
  },
  {
    name: 'EmptyView',
    about: 'Stands where a list or a page has nothing to show.',
    // The first state leaves out `emptyText` to show the widget's own default; the second gives a
    // sentence long enough to test wrapping.
    states: () => ({
      'default text': (
        <Page style={styles.room}>
          <EmptyView />
        </Page>
      ),
      'long text': (
        <Page style={styles.room}>
          <EmptyView
            emptyText={say(
              'No device has reported any data for this period. Choose another one.',
              '所选时间段内没有设备上报数据，请选择其他时间段后重试。',
            )}
          />
        </Page>
      ),
    }),
  },
  {
    name: 'NoticePage',
    about: 'A page that has one thing to say, and maybe a way on.',
    // The state with an action gets a room of 200 instead of 140. Its button does nothing when
    // pressed, since only the look matters here.
    states: () => ({
      'with nothing to do': (
        <Page style={styles.room}>
          <NoticePage text={say('This section is not available yet.', '此功能尚未开放。')} />
        </Page>
      ),
      'with a way on': (
        <Page style={styles.largeRoom}>
          <NoticePage
            text={say('Could not load', '加载失败')}
            action={{ text: say('Retry', '重试'), onPress: () => {} }}
          />
        </Page>
      ),
    }),
  },
  {
    name: 'TabSwitchBar',
    about: 'Tabs that scroll sideways; the selected one comes to the middle.',
    // The first two states differ in the number of tabs, the underline and scrolling. In the third
    // only the tab with value 1 gets an `alert`, its own title; for the others it is undefined.
    // The last passes its own colours in place of `tabColors`.
    states: () => ({
      'many, with underline': (
        <TabSwitchBar {...tabColors()} titles={tabs()} showMoveLine scrollEnable />
      ),
      'few, without underline': <TabSwitchBar {...tabColors()} titles={tabs().slice(0, 2)} />,
      'one calls the user': (
        <TabSwitchBar
          {...tabColors()}
          titles={tabs().map(tab => ({ ...tab, alert: tab.value === 1 ? tab.title : undefined }))}
          scrollEnable
        />
      ),
      'on the brand colour': (
        <TabSwitchBar
          titles={tabs().slice(0, 3)}
          backgroundColor={appTheme.vhBrandNomarl}
          normalCol="white"
          selectedCol="white"
          showMoveLine
        />
      ),
    }),
  },
  {
    name: 'MaintainContainerView',
    about: 'The pages of a TabSwitchBar. Only the screen moves it, not the finger.',
    states: () => (
      <Row>
        <OpenPager />
      </Row>
    ),
  },
  {
    name: 'TabStrip',
    about: 'The older tabs, all of one width.',
    // Two strips in one state, of the first two and the first four titles. Each has its own
    // `Held`, so choosing in one leaves the other alone. The strip's click goes straight to `hold`
    // and comes back as `current`.
    states: () => ({
      'two, four': [2, 4].map(count => (
        <Held key={count} start={0}>
          {(current, hold) => (
            <TabStrip
              array={tabs()
                .slice(0, count)
                .map(({ title }) => title)}
              currentIndex={current}
              onClick={hold}
            />
          )}
        </Held>
      )),
    }),
  },
  {
    name: 'ExpandHeader',
    about: 'A card that folds.',
    // The three cards share one body element and one title, yet each folds by itself, because
    // `card` wraps each in its own `Held`.
    states: () => {
      const body = (
        <PlainText style={[styles.body, { color: appTheme.vhTextPrimary }]}>
          {say('The content of the card', '卡片内容')}
        </PlainText>
      )
      // `isOpen` is only the start. From then on the header shows the held value, and a press
      // hands the opposite of it to `hold`.
      const card = (isOpen: boolean, title: string, subTitle?: string) => (
        <Held start={isOpen}>
          {(isExpand, hold) => (
            <ExpandHeader
              icon={require('@/app/images/tab/tab_icon1_sel.png')}
              title={title}
              subTitle={subTitle}
              isExpand={isExpand}
              expandCallBack={() => hold(!isExpand)}
              content={body}
            />
          )}
        </Held>
      )
      const title = say('Basic information', '基本信息')
      // The second card has no subtitle. The third repeats the title three times, to show how a
      // long one shares the row with a subtitle.
      return {
        'open, folded, long title': (
          <Page style={styles.cards}>
            {card(true, title, say('Required', '必填'))}
            {card(false, title)}
            {card(false, `${title} · ${title} · ${title}`, say('Required', '必填'))}
          </Page>
        ),
      }
    },
  },
]

export const pages: Section = { name: 'Pages', folder: 'app/ui/widgets', entries }

const styles = StyleSheet.create({
  room: { height: 140 },
  largeRoom: { height: 200 },
  cards: { paddingBottom: 12 },
  body: { paddingHorizontal: 15, paddingBottom: 15 },
})
