/*
 * Shows one section at a time below the switches and a bar of tabs. The address gives the first
 * section and the state holds it from then on; a tap on a tab writes to both, so a reload by a
 * switch comes back to the same section. Wide entries take whole rows, and the others are dealt
 * out to columns. `Opened` comes last, which puts an opened widget above the page.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { TabSwitchBar } from '@/app/ui/widgets/TabSwitchBar'
import { keepSection, sectionInAddress } from './address'
import type { Entry } from './entry'
import { EntryCard } from './EntryCard'
import { Opened } from './samples'
import { sections } from './sections'
import { Switches } from './Switches'

const PHONE = 390
const GAP = 16
const drawEntry = (entry: Entry) => <EntryCard key={entry.name} {...entry} />
const TABS = sections.map(({ name }) => ({ title: name }))

/** One column on a phone; a wide window shows several, each as wide as a phone. */
export function GalleryScreen() {
  const { width } = useWindowDimensions()
  // Read on the first render only. An empty or unknown name gives -1 from `findIndex`, which
  // `Math.max` raises to 0, the first section.
  const [shown, setShown] = useState(() =>
    Math.max(
      0,
      sections.findIndex(({ name }) => name === sectionInAddress()),
    ),
  )
  // `name` is also the key of the scroll view, so another section mounts a new one that starts at
  // the top.
  const { name, folder, entries } = sections[shown]!
  // Counts n columns with n + 1 gaps: a width of 1280 gives floor(1264 / 406) = 3, while 390 gives
  // 0, raised to 1.
  const columns = Math.max(1, Math.floor((width - GAP) / (PHONE + GAP)))
  // Dealt out by index modulo the columns: with three, entries 0, 3 and 6 share the first, so the
  // order reads across.
  const narrow = entries.filter(entry => !entry.isWide)

  return (
    <View style={styles.page}>
      <Switches />
      <TabSwitchBar
        titles={TABS}
        selectedIndex={shown}
        backgroundColor={appTheme.vhBgContainer}
        normalCol={appTheme.vhTextPrimary}
        selectedCol={appTheme.vhBrandNomarl}
        showMoveLine
        scrollEnable
        onSwitchItem={({ title }) => {
          // Replaces the current history entry, so changing tabs adds no step to the way back.
          keepSection(title)
          setShown(TABS.findIndex(tab => tab.title === title))
        }}
      />
      <ScrollView key={name} contentContainerStyle={styles.content}>
        <Text style={styles.folder}>{folder}</Text>
        {entries.filter(entry => entry.isWide).map(drawEntry)}
        <View style={styles.columns}>
          {Array.from({ length: columns }, (_, column) => (
            <View key={column} style={columns > 1 ? styles.column : styles.onlyColumn}>
              {narrow.filter((_entry, index) => index % columns === column).map(drawEntry)}
            </View>
          ))}
        </View>
      </ScrollView>
      <Opened />
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: appTheme.vhBgLayout },
    content: { gap: GAP, paddingBottom: 48 },
    folder: { margin: GAP, marginBottom: 0, fontSize: 13, color: appTheme.vhTextSecondary },
    columns: { flexDirection: 'row', gap: GAP },
    column: { width: PHONE, gap: GAP },
    onlyColumn: { flex: 1, gap: GAP },
  }),
)
