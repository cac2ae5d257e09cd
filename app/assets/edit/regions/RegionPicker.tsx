/*
 * Lets the user pick a region in columns that scroll side by side, and hands it over only on
 * confirmation. RegionPicker holds the whole region; a tap in a column goes through withName, and
 * columnsFor then gives the names to list. A column whose preceding choices have changed gets a
 * new key and is mounted afresh, which makes it scroll to its own choice again.
 */
import { useState } from 'react'
import { FlatList, Pressable, StyleSheet, View } from 'react-native'
import { DialogButtons } from '@/app/ui/dialogs/DialogButtons'
import { TopDialog } from '@/app/ui/dialogs/TopDialog'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { columnsFor, firstRegion, withName, type Region } from './region'

type Props = {
  /**
   * Read only when the picker mounts; without it the picker starts at firstRegion().
   */
  readonly start?: Region
  readonly onConfirm: (region: Region) => void
  readonly onCancel: () => void
}

const TITLE = '选择地址'
/**
 * Both the height of a row's style and the offsets in getItemLayout come from this, and they must
 * agree, or the list would scroll to the wrong place.
 */
const ROW = 44
/**
 * Seven rows of 44 make the columns 308 high. An odd number leaves a middle row for the choice.
 */
const ROWS_SHOWN = 7

/** Asks for a province, a city and a district: each column follows from the one before. */
export function RegionPicker({ start, onConfirm, onCancel }: Props) {
  // A draft: cancelling drops it, and onConfirm gets it as it stands.
  const [region, setRegion] = useState(() => start ?? firstRegion())
  return (
    <TopDialog label={TITLE} onBack={onCancel}>
      <View testID="regions.picker" style={styles.box}>
        <PlainText accessibilityRole="header" style={styles.title}>
          {TITLE}
        </PlainText>
        <View style={styles.columns}>
          {columnsFor(region).map((names, column) => (
            <Column
              // Another list begins at its own choice.
              key={`${column} ${region.slice(0, column).join(' ')}`}
              names={names}
              chosen={region[column]!}
              onChoose={name => setRegion(withName(region, column, name))}
            />
          ))}
        </View>
        <DialogButtons
          buttons={[
            { text: '取消', onPress: onCancel },
            { text: '确定', onPress: () => onConfirm(region), testID: 'regions.confirm' },
          ]}
        />
      </View>
    </TopDialog>
  )
}

type ColumnProps = {
  readonly names: readonly string[]
  readonly chosen: string
  readonly onChoose: (name: string) => void
}

/**
 * One scrolling list of names. An empty name draws nothing and so can't be chosen.
 */
function Column({ names, chosen, onChoose }: ColumnProps) {
  // Puts the choice in the middle where it can: index 10 starts the list at 7, so the choice is
  // the fourth of seven rows. Index 2 gives -1, and a name not found gives -4; both become 0. Kept
  // in state, so a tap in this column doesn't move the starting row.
  const [first] = useState(() => Math.max(0, names.indexOf(chosen) - Math.floor(ROWS_SHOWN / 2)))
  return (
    <FlatList
      style={styles.column}
      showsVerticalScrollIndicator={false}
      data={names}
      extraData={chosen}
      keyExtractor={name => name}
      initialScrollIndex={first}
      getItemLayout={(_, index) => ({ length: ROW, offset: ROW * index, index })}
      renderItem={({ item }) =>
        item ? (
          <Pressable
            role="radio"
            aria-checked={item === chosen}
            style={[styles.row, item === chosen && styles.chosenRow]}
            onPress={() => onChoose(item)}
          >
            <PlainText
              numberOfLines={2}
              style={[styles.name, item === chosen && styles.chosenName]}
            >
              {item}
            </PlainText>
          </Pressable>
        ) : null
      }
    />
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    box: {
      width: 360,
      maxWidth: '100%',
      borderRadius: 12,
      overflow: 'hidden',
      backgroundColor: appTheme.vhBgElevated,
    },
    title: {
      ...textRoles.heading,
      marginVertical: 12,
      textAlign: 'center',
      color: appTheme.vhTextTitle,
    },
    columns: { flexDirection: 'row', height: ROWS_SHOWN * ROW, paddingHorizontal: 8 },
    column: { flex: 1 },
    row: { height: ROW, justifyContent: 'center', paddingHorizontal: 4, borderRadius: 6 },
    chosenRow: { backgroundColor: appTheme.vhBgLayout },
    name: { fontSize: 14, lineHeight: 18, textAlign: 'center', color: appTheme.vhTextPrimary },
    chosenName: { fontWeight: 'bold', color: appTheme.vhBrandNomarl },
  }),
)
