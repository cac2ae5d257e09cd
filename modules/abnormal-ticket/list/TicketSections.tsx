/*
 * Shows tickets in a sectioned list whose headers fold and unfold their section. The tickets are
 * first grouped by state, then a second step empties the rows of folded sections, and that result
 * feeds the list. A press on a header goes up to `toggle`, which changes the set of folded states;
 * both the rows and the headers follow from that set. The data itself is owned by the caller,
 * which also handles refreshing and row presses.
 */
import { useMemo, useRef, useState } from 'react'
import { Pressable, SectionList, StyleSheet, View } from 'react-native'
import type { AbnormalTicket } from '@/app/offline/records/abnormalTicketRecords'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { showFolded } from '@/app/ui/lists/foldedHeader'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { colors } from '@/app/ui/theme/colors'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { PullRefresh } from '@/platform/pullRefresh'
import { sectionsOf, type TicketSection } from './sections'
import { TicketRow } from './TicketRow'

type HeaderProps = {
  readonly section: TicketSection
  readonly isFolded: boolean
  /**
   * `header` is the pressed header's own view, taken from its ref at the moment of the press; a
   * ref's type allows null, so the receiver has to accept it.
   */
  readonly onFold: (state: number, header: View | null) => void
}

function SectionHeader({ section, isFolded, onFold }: HeaderProps) {
  const header = useRef<View>(null)
  return (
    <Pressable
      ref={header}
      testID={`tickets.section.${section.state}`}
      accessibilityRole="button"
      aria-expanded={!isFolded}
      style={styles.header}
      onPress={() => onFold(section.state, header.current)}
    >
      <PlainText style={styles.title}>{`${section.title}  (${section.tickets.length})`}</PlainText>
      <FontIcon type={isFolded ? 'icon_arrow_up' : 'icon_arrow_down'} size={13} color="#888" />
    </Pressable>
  )
}

type Props = {
  readonly tickets: readonly AbnormalTicket[]
  /**
   * Where this gives undefined, the row falls back to the ticket's own `locationInfo`.
   */
  readonly pathOf: (ticket: AbnormalTicket) => string | undefined
  readonly refreshing: boolean
  readonly onRefresh: () => void
  readonly onRowClick: (ticket: AbnormalTicket) => void
}

/**
 * The shared start value must never be changed in place; `toggle` edits a copy.
 */
const NONE: ReadonlySet<number> = new Set()
const keyOf = (ticket: AbnormalTicket) => ticket.id

/** A day's tickets by their state. What is folded stays so while the same day loads again. */
export function TicketSections(props: Props) {
  const { tickets, pathOf, refreshing, onRefresh, onRowClick } = props
  // Holds states, not section indexes, so a fold stays with its state even if a reload brings the
  // sections in another order.
  const [folded, setFolded] = useState(NONE)
  const sections = useMemo(() => sectionsOf(tickets), [tickets])
  const box = useRef<View>(null)
  const list = useRef<SectionList<AbnormalTicket, TicketSection>>(null)
  const toggle = (state: number, header: View | null) => {
    // A copy is needed because React compares by identity: editing `folded` itself would neither
    // render again nor rebuild `shown`.
    const others = new Set(folded)
    // `delete` gives true only if the state was folded, so this one call both tests and unfolds.
    // Unfolding ends here, without any scrolling.
    if (others.delete(state)) return setFolded(others)
    setFolded(others.add(state))
    // `shown` maps `sections` one to one, so an index found here also fits the list.
    const sectionIndex = sections.findIndex(section => section.state === state)
    showFolded(box, header, () =>
      list.current?.scrollToLocation({ sectionIndex, itemIndex: 0, animated: false }),
    )
  }
  // A folded section keeps its place and loses only its rows. With 3 tickets in it, `data` becomes
  // [] while `tickets` still holds 3, so its header goes on showing (3).
  const shown = useMemo(
    () =>
      sections.map(section => ({
        ...section,
        data: folded.has(section.state) ? [] : section.tickets,
      })),
    [sections, folded],
  )

  return (
    <View ref={box} style={styles.list}>
      <SectionList
        ref={list}
        testID="tickets.list"
        sections={shown}
        keyExtractor={keyOf}
        stickySectionHeadersEnabled
        // A screen holds six rows; the others follow a moment later.
        initialNumToRender={6}
        renderItem={({ item }) => (
          <TicketRow rowData={item} location={pathOf(item)} onRowClick={onRowClick} />
        )}
        renderSectionHeader={({ section }) => (
          <SectionHeader section={section} isFolded={folded.has(section.state)} onFold={toggle} />
        )}
        ListFooterComponent={<View style={styles.end} />}
        refreshControl={
          <PullRefresh
            refreshing={refreshing}
            onRefresh={onRefresh}
            tintColor={colors.GREEN}
            colors={[colors.GREEN]}
            title={localStr('lang_load_more')}
          />
        }
        style={styles.list}
        contentContainerStyle={styles.content}
      />
    </View>
  )
}

/**
 * The headers stick while rows pass beneath them, so they need a background of their own.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    list: { flex: 1, backgroundColor: appTheme.vhBgLayout },
    // On the list itself, the browser would add it twice.
    content: { paddingHorizontal: 16 },
    header: {
      minHeight: 40,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      paddingTop: 10,
      paddingBottom: 2,
      paddingRight: 9,
      backgroundColor: appTheme.vhBgLayout,
    },
    title: { fontSize: 14, lineHeight: 20, color: '#888' },
    end: { height: 16 },
  }),
)
