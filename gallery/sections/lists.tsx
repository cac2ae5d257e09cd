/*
 * Builds the gallery's samples of the two paged lists, their footer and the screen that picks one
 * text. usePages supplies the loaded rows, the page number, the loading flag and load; the lists
 * call load(1) to refresh and load(page + 1) to go on. The other lists get fixed data and show one
 * state each, such as loading or empty. Most samples are drawn in a box of fixed height, and the
 * picker is pushed as a scene.
 */
import { useEffect, useEffectEvent, useMemo, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { AssetInfoSingleSelect } from '@/app/ui/lists/AssetInfoSingleSelect'
import { rowsOf, sectionsOf } from '@/app/ui/lists/listData'
import { LoadMoreView } from '@/app/ui/lists/LoadMoreView'
import { PagedListView } from '@/app/ui/lists/PagedListView'
import { RefreshList } from '@/app/ui/lists/RefreshList'
import { RefreshingStatus } from '@/app/ui/lists/refreshRules'
import { SwipeDeleteButton } from '@/app/ui/lists/SwipeDeleteButton'
import { toast } from '@/app/ui/dialogs/toast'
import { pushScene, useScene } from '@/app/ui/scene/scene'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { SectionHeaderText } from '@/app/ui/widgets/SectionHeaderText'
import type { Entry, Section } from '../entry'
import { Open, Page, Row, say } from '../samples'
import { rows, usePages } from '../usePages'

/**
 * Without a height of its own, a list could grow with its rows instead of scrolling inside the
 * page.
 */
const box = (list: ReactNode) => <Page style={styles.box}>{list}</Page>

const drawRow = (row: string) => (
  <View style={styles.row}>
    <PlainText style={styles.text}>{row}</PlainText>
  </View>
)
/**
 * PagedListView hands over the row itself, RefreshList an object with the row as item. This
 * unwraps it, so both lists draw rows the same way.
 */
const drawItem = ({ item }: { item: string }) => drawRow(item)

/**
 * Only the row and the fourth argument are used; the two between hold their places.
 */
const drawDelete = (row: string, _section: string, _row: string, close: () => void) => (
  <SwipeDeleteButton
    onPress={() => {
      // Nothing is removed from the data, so the row stays in the list and has to be closed by
      // hand. The toast then names it for a second.
      close()
      toast.showInfo(row, undefined, 1)
    }}
  />
)

const nothing = () => say('No device matches this filter', '没有符合条件的设备')

function RefreshSample({ isFailing }: { readonly isFailing?: boolean }) {
  const { loaded, page, isLoading, load } = usePages(4, isFailing)
  // The memo keeps the same sections array until loaded changes, so a redraw for the loading flag
  // alone does not look like new data to the list.
  const sections = useMemo(() => [{ data: loaded }], [loaded])
  return box(
    <RefreshList
      sections={sections}
      page={page}
      refreshing={isLoading}
      pullToRefresh={() => load(1)}
      pullLoadMore={() => load(page + 1)}
      renderItem={drawItem}
    />,
  )
}

/**
 * The count of 4 is given twice, to usePages and as totalPage, and the two have to agree: the list
 * learns from totalPage where paging ends.
 */
function PagedSample() {
  const { loaded, page, isLoading, load } = usePages(4)
  const listData = useMemo(() => rowsOf(loaded), [loaded])
  return box(
    <PagedListView
      testID="gallery.swipeRows"
      listData={listData}
      isFetching={isLoading}
      currentPage={page}
      totalPage={4}
      nextPage={() => load(page + 1)}
      onRefresh={() => load(1)}
      renderRow={drawRow}
      swipable
      renderHiddenRow={drawDelete}
    />,
  )
}

/** Its loads fail, the first one too. */
function FailingSample() {
  const { isLoading, load } = usePages(1, true)
  // The effect must run once, on mount. As an effect event, again calls the load of the latest
  // render without being a dependency; with load in the list, a new function after a redraw could
  // start the loading again.
  const again = useEffectEvent(() => load(1))
  useEffect(() => again(), [])
  return box(
    <PagedListView
      listData={null}
      isFetching={isLoading}
      onRefresh={() => load(1)}
      renderRow={drawRow}
    />,
  )
}

/**
 * Built once, at load, and shared by all redraws. The first section has three rows, the second
 * none, and the third all the rest.
 */
const SECTIONED = sectionsOf([rows.slice(0, 3), [], rows.slice(3)])
/**
 * The id arrives as text, so it is made a number before adding: '1' gives "Building 2", where
 * adding to the text would give 11.
 */
const drawHeader = (_: readonly string[], id: string) => (
  <SectionHeaderText text={say(`Building ${Number(id) + 1}`, `${Number(id) + 1} 号楼`)} />
)

/**
 * Partial lets each sample name only what differs from the defaults in Picker.
 */
type PickerProps = Partial<Parameters<typeof AssetInfoSingleSelect>[0]> & { readonly text: string }

/**
 * props are spread last and win over the defaults: "plain" shows 3 rows and "empty" none, instead
 * of the 200. text is taken out first, as it labels the button and is no prop of the screen.
 */
function Picker({ text, ...props }: PickerProps) {
  const { navigation } = useScene()
  const passProps = {
    title: say('Manufacturer', '生产厂家'),
    dataList: rows.slice(0, 200),
    onSelect: (choice: string) => toast.showSuccess(choice, undefined, 1),
    ...props,
  }
  const scene = { id: 'AssetInfoSingleSelect', component: AssetInfoSingleSelect, passProps }
  return <Open text={text} onPress={() => pushScene(navigation, scene)} />
}

const entries: readonly Entry[] = [
  {
    name: 'RefreshList',
    about: 'The sectioned list of the newer screens, with paging.',
    // Loading is shown by refreshing without any sections, empty by a list of sections that has
    // none in it.
    states: () => ({
      'four pages': <RefreshSample />,
      'the next page fails': <RefreshSample isFailing />,
      loading: box(<RefreshList refreshing renderItem={drawItem} />),
      empty: box(<RefreshList sections={[]} pullToRefresh={() => {}} renderItem={drawItem} />),
    }),
  },
  {
    name: 'PagedListView',
    about: 'The sectioned list of the older screens, with swipe rows.',
    states: () => ({
      'four pages, swipe rows': <PagedSample />,
      '10,000 rows in sections, one of them empty': box(
        <PagedListView
          listData={SECTIONED}
          isFetching={false}
          renderRow={drawRow}
          renderSectionHeader={drawHeader}
          sticky
        />,
      ),
    }),
  },
  {
    name: 'PagedListView without rows',
    about: 'What it shows before the first answer, and when there is nothing to show.',
    // A listData of null means that no answer has come yet, while rowsOf([]) is an answer without
    // rows. The loading sample sets null after the spread; before it, the empty rows would win.
    states: () => {
      const empty = { listData: rowsOf<string>([]), isFetching: false, renderRow: drawRow }
      return {
        loading: box(<PagedListView {...empty} listData={null} isFetching onRefresh={() => {}} />),
        'the first load fails': <FailingSample />,
        empty: box(<PagedListView {...empty} emptyText={nothing()} />),
        'empty under a filter': box(
          <PagedListView {...empty} emptyText={nothing()} hasFilter clearFilter={() => {}} />,
        ),
      }
    },
  },
  {
    name: 'LoadMoreView',
    about: 'The footer of a RefreshList.',
    // LoadMoreView is called as a function, so the record holds what it returns for each status.
    // The status itself becomes the caption.
    states: () =>
      Object.fromEntries(
        Object.values(RefreshingStatus).map(status => [status, LoadMoreView(status)]),
      ),
  },
  {
    name: 'AssetInfoSingleSelect',
    about: 'The screen that picks one text out of a list.',
    states: () => (
      <Row>
        <Picker text="search, own value" showSearch showInput inputTitle={say('Other', '其他')} />
        <Picker text="plain" dataList={rows.slice(0, 3)} />
        <Picker text="read only" disableSelect />
        <Picker text="empty" dataList={[]} showSearch />
      </Row>
    ),
  },
]

export const lists: Section = { name: 'Lists', folder: 'app/ui/lists', entries }

/**
 * The sheet is handed over as a function and not as a finished object, so the theme colours are
 * read when amStyleProxy calls it.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    box: {
      height: 320,
      borderTopWidth: 1,
      borderBottomWidth: 1,
      borderColor: appTheme.vhBorderBase,
    },
    row: {
      minHeight: 48,
      justifyContent: 'center',
      paddingHorizontal: 16,
      backgroundColor: appTheme.vhBgContainer,
    },
    text: { fontSize: 15, color: appTheme.vhTextTitle },
  }),
)
