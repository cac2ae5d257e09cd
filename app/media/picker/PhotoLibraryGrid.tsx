import { useEffect, useMemo } from 'react'
import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native'
import { useWatched } from '@/app/core/common/watched'
import { localStr } from '@/app/core/texts/localization'
import { LoadMoreView } from '@/app/ui/lists/LoadMoreView'
import { RefreshingStatus } from '@/app/ui/lists/refreshRules'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { FailureNotice } from '@/app/ui/widgets/FailureNotice'
import '@/platform/listEnds'
import { listPhotos, type LibraryPhoto, type PhotoQuery } from '@/platform/photos'
import { ActionCell, type CellAction } from './ActionCell'
import { PhotoLibraryCell } from './PhotoLibraryCell'
import { createPhotoPages, type LoadPhotos } from './photoPages'

type Props = {
  /** Where the photos come from. With another source, album or kind, the grid starts anew. */
  readonly loadPhotos?: LoadPhotos
  readonly assetType?: PhotoQuery['kinds']
  /** The album; none lists the whole library. */
  readonly groupName?: string
  readonly containerWidth?: number
  /** Cells before the photos. */
  readonly actions?: readonly CellAction[]
  readonly selected: readonly { readonly uri: string }[]
  /** A steady function: with a new one, every cell is drawn again. */
  readonly onPress: (photo: LibraryPhoto) => void
}

const COLUMNS = 3
const GAP = 4
const NO_ACTIONS: readonly CellAction[] = []

/** With what lies above and below. Each row holds whole pictures in memory. */
const SCREENS_DRAWN = 5

/** About a screen. A quick fling has to wait until all of them are drawn. */
const ROWS_AT_ONCE = 7

/** The phone's photos, three in a row. */
export function PhotoLibraryGrid({
  loadPhotos = listPhotos,
  assetType = 'Photos',
  groupName,
  containerWidth,
  actions = NO_ACTIONS,
  selected,
  onPress,
}: Props) {
  const { width: windowWidth } = useWindowDimensions()
  const size = ((containerWidth ?? windowWidth) - (COLUMNS + 1) * GAP) / COLUMNS

  const { listing, next } = useMemo(
    () => createPhotoPages(loadPhotos, { kinds: assetType, album: groupName }),
    [loadPhotos, assetType, groupName],
  )
  const { photos, status } = useWatched(listing)
  useEffect(() => void next(), [next])

  const cells = [...actions, ...photos]
  const ticked = useMemo(() => new Set(selected.map(({ uri }) => uri)), [selected])

  const drawCell = ({ item, index }: { item: CellAction | LibraryPhoto; index: number }) => {
    if ('onPress' in item) return <ActionCell action={item} size={size} />
    const place = index + 1 - actions.length
    return (
      <PhotoLibraryCell
        photo={item}
        label={item.filename || `${localStr('lang_image_picker_title')} ${place}`}
        size={size}
        isSelected={ticked.has(item.uri)}
        onPress={onPress}
      />
    )
  }

  return (
    <FlatList
      testID="picker.grid"
      data={cells}
      numColumns={COLUMNS}
      renderItem={drawCell}
      keyExtractor={cell => ('uri' in cell ? cell.uri : cell.testID)}
      getItemLayout={(_, row) => {
        const length = size + GAP
        return { length, offset: GAP + length * row, index: row }
      }}
      windowSize={SCREENS_DRAWN}
      maxToRenderPerBatch={ROWS_AT_ONCE}
      onEndReachedThreshold={1}
      onEndReached={() => void next()}
      ListFooterComponent={
        status === 'complete' ? null : (
          <View style={styles.footer}>
            {status === 'failed' ? (
              <FailureNotice onRetry={() => void next()} />
            ) : (
              LoadMoreView(RefreshingStatus.Refreshing)
            )}
          </View>
        )
      }
      style={styles.grid}
      contentContainerStyle={styles.content}
      columnWrapperStyle={styles.row}
    />
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    grid: { flex: 1, backgroundColor: appTheme.vhBgContainer },
    content: { paddingTop: GAP, paddingLeft: GAP },
    row: { gap: GAP, marginBottom: GAP },
    // Of one height, whatever it says: the list asks for the next page whenever it changes its own.
    footer: { height: 64, justifyContent: 'center' },
  }),
)
