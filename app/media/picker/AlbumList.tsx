/*
 * Reads the albums when it opens and writes them to the store, from which the rows are drawn. The
 * store outlives the screen, so a later visit has rows to show while the reading runs, or after it
 * has failed. Pressing a row passes the album to the caller's changeAlbum.
 */
import { useCallback, useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import { useSelector } from 'react-redux'
import { useAppDispatch } from '@/app/core/common/store'
import { cacheAlbum } from '@/app/media/feedback/feedbackActions'
import { selectFeedback } from '@/app/media/feedback/feedbackSlice'
import { rowsOf } from '@/app/ui/lists/listData'
import { PagedListView } from '@/app/ui/lists/PagedListView'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { useHandOver } from '@/app/ui/scene/useHandOver'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { NoContent } from '@/app/ui/widgets/NoContent'
import { AlbumRow } from './AlbumRow'
import { readAlbums, type AlbumRecord } from './albums'

type Props = SceneProps & {
  /** `name` is missing for the whole library. */
  readonly changeAlbum: (displayName: string, name?: string) => void
}

/**
 * Each row draws a line along its own bottom edge.
 */
const noSeparator = () => null

/** The albums of the phone's photo library. Those of the last visit show until they are read anew. */
export function AlbumList({ changeAlbum, ...screen }: Props) {
  const dispatch = useAppDispatch()
  const handOver = useHandOver()
  const albums = useSelector(selectFeedback).Albums
  const [status, setStatus] = useState<'loading' | 'ready' | 'failed'>('loading')

  const read = useCallback(() => {
    readAlbums().then(
      rows => {
        // The rows go to the store before the status turns ready, so that ready without rows means
        // there are no albums, not that they are still to come.
        dispatch(cacheAlbum(rows))
        setStatus('ready')
      },
      error => {
        // The store is left as it was: rows of an earlier visit stay on screen.
        console.warn('The albums cannot be read.', error)
        setStatus('failed')
      },
    )
  }, [dispatch])
  useEffect(read, [read])

  const drawRow = useCallback(
    (album: AlbumRecord) => (
      <AlbumRow
        album={album}
        onPress={handOver(() => changeAlbum(album.displayName, album.name))}
      />
    ),
    [handOver, changeAlbum],
  )
  // Offered while there are no rows, where the status decides what is seen; loading replaces the
  // failure before the reading starts again.
  const retry = () => {
    setStatus('loading')
    read()
  }

  function content() {
    // Kept rows win over loading and failure. An empty list that was read with success goes on to
    // the list view and its text for no albums.
    if (albums.length === 0 && status !== 'ready') {
      return <NoContent status={status} onRetry={retry} />
    }
    return (
      <PagedListView
        listData={rowsOf(albums)}
        isFetching={false}
        currentPage={1}
        totalPage={1}
        renderRow={drawRow}
        renderSeperator={noSeparator}
        emptyText="暂无相册"
        contentContainerStyle={styles.list}
      />
    )
  }
  return (
    <Screen {...screen} title="请选择相册" navIcon="close" style={styles.page}>
      {content()}
    </Screen>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    page: { backgroundColor: appTheme.vhBgContainer },
    list: { backgroundColor: appTheme.vhBgContainer },
  }),
)
