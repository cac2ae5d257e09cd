import { joinStore } from '@/app/core/common/lateSlices'
import { commonReducer } from '@/app/core/common/slices'
import type { AlbumRecord } from './albums'

type AlbumsState = { readonly Albums: readonly AlbumRecord[]; readonly refreshAlbum: boolean }

const EMPTY: AlbumsState = { Albums: [], refreshAlbum: false }

/** The albums as they were read last, so that the chooser shows them at once. */
export const albumsReducer = commonReducer<AlbumsState>((state = EMPTY, action) => {
  switch (action.type) {
    case 'CACHE_ALBUM_DATA':
      return { Albums: action.data as AlbumsState['Albums'], refreshAlbum: false }
    case 'REFRESH_ALBUM_DATA':
      return { ...state, refreshAlbum: true }
    case 'FEEDBACK_LOG_CLEAN':
      return EMPTY
    default:
      return state
  }
}, EMPTY)

// The place belongs to the feedback form: its slice, once there is one, takes these fields over.
const selectFeedback = joinStore('feedBack', { reducer: albumsReducer })

export const selectAlbums = (root: unknown) => selectFeedback(root).Albums
