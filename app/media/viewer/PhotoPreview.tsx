import { useEffect, useMemo, useRef, useState } from 'react'
import { useSelector } from 'react-redux'
import { appPictures, type PictureCache } from '@/app/media/cache/pictureCache'
import { PicturesContext } from '@/app/media/cache/useCachedPicture'
import { privilege } from '@/app/core/session/privilege'
import { localStr } from '@/app/core/texts/localization'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { selectDraftPhotos, type DraftState } from './draftPhotos'
import { GalleryPager, type GalleryPagerProps } from './GalleryPager'
import { addressOf, captionOf, deletePrivilege, photosAmong } from './photos'
import type { PhotoPreviewType, PhotoRecord } from './photos'
import { within } from './zoomRules'

export type PreviewInputs = Pick<GalleryPagerProps, 'color' | 'contentSize'> & {
  /** Of the opener: a pushed screen stands outside the context that the opener is in. */
  readonly cache?: PictureCache
  /** For the types that don't follow a draft of the store. */
  readonly arrPhotos?: readonly PhotoRecord[]
  /** The position among the photos to open; some screens give it as text. */
  readonly index?: number | string
  readonly type?: PhotoPreviewType
  readonly canEdit?: boolean
  /** Whether the user may delete now; a refusal shows its own message. */
  readonly checkAuth?: () => boolean
  /** Takes the record out of the draft that the viewer shows. */
  readonly onRemove?: (photo: PhotoRecord) => void
}

const NONE: readonly PhotoRecord[] = []

/** Photos full screen. Those of a draft follow it: one that is deleted there is gone here. */
export function PhotoPreview(props: SceneProps & PreviewInputs) {
  const { navigation, route, arrPhotos = NONE, type, onRemove } = props
  const { cache = appPictures, canEdit = false, checkAuth } = props
  const draft = useSelector((root: DraftState) => selectDraftPhotos(root, type))
  const [removed, setRemoved] = useState(NONE)
  const photos = useMemo(
    () => photosAmong(draft ?? arrPhotos).filter(photo => !removed.includes(photo)),
    [draft, arrPhotos, removed],
  )

  const [chosen, choose] = useState(() => Number(props.index) || 0)
  const page = within(chosen, 0, Math.max(0, photos.length - 1))

  const hadPhotos = useRef(false)
  useEffect(() => {
    if (photos.length > 0) hadPhotos.current = true
    else if (hadPhotos.current) navigation.pop()
  }, [photos, navigation])

  const privilegeCode = deletePrivilege(type, canEdit)
  function remove() {
    const photo = photos[page]
    if (!photo || checkAuth?.() === false) return
    onRemove?.(photo)
    // A draft follows by itself, and can refuse.
    if (!draft) setRemoved([...removed, photo])
  }
  return (
    <PicturesContext value={cache}>
      <Screen
        navigation={navigation}
        route={route}
        title={`${localStr('lang_image_picker_title')}(${page + 1}/${photos.length})`}
        actions={[
          {
            icon: 'delete',
            label: localStr('app_delete'),
            onPress: remove,
            isShown: privilegeCode !== null && privilege.hasAuth(privilegeCode),
            testID: 'photo.delete',
          },
        ]}
      >
        <GalleryPager
          images={photos.map(photo => addressOf(photo, type))}
          texts={photos.map(photo => captionOf(photo, type))}
          index={page}
          onPageChanged={choose}
          color={props.color}
          contentSize={props.contentSize}
        />
      </Screen>
    </PicturesContext>
  )
}
