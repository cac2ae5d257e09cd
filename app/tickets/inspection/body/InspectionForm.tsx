import {
  startTransition,
  useCallback,
  useDeferredValue,
  useEffect,
  useMemo,
  useRef,
  useState,
  type ComponentProps,
  type ReactElement,
} from 'react'
import { FlatList, StyleSheet, View, type RefreshControlProps } from 'react-native'
import { useSteady } from '@/app/core/common/useSteady'
import type { InspectionContent } from '@/app/offline/records/ticketRecords'
import { InspectionRow } from '@/app/tickets/inspection/items/InspectionRow'
import { mainItemsOf } from '@/app/tickets/inspection/items/itemEdits'
import { showFolded } from '@/app/ui/lists/foldedHeader'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { useRoomBelow } from '@/platform/edges'
import { KeyboardScrollView } from '@/platform/keyboardScrollView'
import { FormHead } from './FormHead'
import { firstPlaces, formRows, type FormRow } from './inspectionRows'
import { MainItemRow } from './MainItemRow'

type RowProps = ComponentProps<typeof InspectionRow>

type Props = Pick<RowProps, 'canEdit' | 'onChange' | 'onRemark'> & {
  readonly form?: InspectionContent
  /** Told of the places of the main items whose checks show. A steady function. */
  readonly onUnfold: (open: ReadonlySet<number>) => void
  /** Marks the main items that have gaps. */
  readonly isWarned: boolean
  /** What scrolls above and below the form. */
  readonly header: ReactElement
  readonly footer: ReactElement
  readonly refreshControl: ReactElement<RefreshControlProps>
}

const NONE: ReadonlySet<number> = new Set()
/** Screens above and below that are drawn: each key that is typed passes through all of their rows. */
const DRAWN_SCREENS = 5
/** Fill a tall screen. */
const FIRST_CHECKS = 10
/** Between the last card and what is below. */
const ROOM = 10
const keyOf = ({ key }: FormRow) => key

/** The checks of an inspection, below their main items: a long form draws only what is in sight. */
export function InspectionForm(props: Props) {
  const { form, onUnfold, isWarned, canEdit, onChange, onRemark, header, footer, refreshControl } =
    props
  const roomBelow = useRoomBelow()
  const [open, setOpen] = useState(NONE)
  useEffect(() => onUnfold(open), [open, onUnfold])
  // It is out of sight, or else follows in a moment.
  const hasFooter = useDeferredValue(true, false)
  const items = mainItemsOf(form)
  const isAllOpen = open.size === items.length
  const rows = useMemo(() => formRows(items, open), [items, open])
  // The page above the rows counts as the first.
  const pinned = useMemo(
    () => rows.flatMap(({ check }, index) => (check ? [] : [index + 1])),
    [rows],
  )

  const box = useRef<View>(null)
  const list = useRef<FlatList<FormRow>>(null)
  const toggle = useSteady((place: number, header: View | null) => {
    const others = new Set(open)
    if (!others.delete(place)) return setOpen(others.add(place))
    setOpen(others)
    const index = rows.findIndex(({ main }) => main === place)
    showFolded(box, header, () => list.current?.scrollToIndex({ index, animated: false }))
  })
  function toggleAll() {
    if (isAllOpen) return setOpen(NONE)
    // The button stands above the first main items: their checks fill the screen at once.
    setOpen(before => new Set([...before, ...firstPlaces(items, FIRST_CHECKS)]))
    startTransition(() => setOpen(new Set(items.keys())))
  }
  const renderRow = useCallback(
    ({ item: row }: { readonly item: FormRow }) =>
      row.check ? (
        <InspectionRow
          check={row.check}
          kind={row.item.ValueType}
          main={row.main}
          index={row.index}
          canEdit={canEdit}
          onChange={onChange}
          onRemark={onRemark}
          style={styles.row}
        />
      ) : (
        <MainItemRow
          item={row.item}
          place={row.main}
          isOpen={open.has(row.main)}
          isWarned={isWarned}
          onPress={toggle}
          style={styles.row}
        />
      ),
    [open, isWarned, canEdit, onChange, onRemark, toggle],
  )
  return (
    <View ref={box} style={styles.form}>
      <FlatList
        ref={list}
        testID="inspection.page"
        data={rows}
        keyExtractor={keyOf}
        renderItem={renderRow}
        stickyHeaderIndices={pinned}
        windowSize={DRAWN_SCREENS}
        refreshControl={refreshControl}
        renderScrollComponent={scroll => <KeyboardScrollView {...scroll} />}
        keyboardShouldPersistTaps="handled"
        ListHeaderComponent={
          <>
            {header}
            {items.length > 0 && <FormHead isAllOpen={isAllOpen} onToggle={toggleAll} />}
          </>
        }
        ListFooterComponent={
          <>
            {items.length > 0 && <View style={styles.end} />}
            {hasFooter && footer}
          </>
        }
        contentContainerStyle={{ paddingBottom: ROOM + roomBelow }}
      />
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    form: { flex: 1 },
    row: { marginHorizontal: 10, paddingHorizontal: 16, backgroundColor: appTheme.vhBgContainer },
    end: {
      height: 12,
      marginHorizontal: 10,
      borderBottomLeftRadius: 12,
      borderBottomRightRadius: 12,
      backgroundColor: appTheme.vhBgContainer,
    },
  }),
)
