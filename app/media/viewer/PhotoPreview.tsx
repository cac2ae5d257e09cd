import { useEffect, useMemo, useRef, useState } from 'react'
import { useSelector } from 'react-redux'
import { useScreenLife } from '@/app/ui/scene/backHandler'
import type { SceneProps } from '@/app/ui/scene/scene'
import { selectDraftPhotos, type DraftState, type RemarkPath } from './draftPhotos'
import { PhotoGalleryView } from './PhotoGalleryView'
import { photosAmong, type PhotoPreviewType, type PhotoRecord } from './photos'
import { within } from './zoomRules'

type Props = SceneProps & {
  /** For the types that don't follow a draft of the store. */
  readonly arrPhotos?: readonly PhotoRecord[]
  /** The position among the photos to open; some screens give it as text. */
  readonly index?: number | string
  readonly type?: PhotoPreviewType
  readonly remarkPath?: RemarkPath
  readonly canEdit?: boolean
  readonly checkAuth?: () => boolean
  /** Takes the record out of the draft that the viewer shows. */
  readonly onRemove?: (photo: PhotoRecord) => void
}

const NONE: readonly PhotoRecord[] = []

/** Photos full screen. Those of a draft follow it: one that is deleted there is gone here. */
export function PhotoPreview(props: Props) {
  const { navigation, route, arrPhotos = NONE, type, remarkPath, onRemove } = props
  useScreenLife(navigation, route.id)
  const draft = useSelector((root: DraftState) => selectDraftPhotos(root, type, remarkPath))
  const photos = useMemo(() => photosAmong(draft ?? arrPhotos), [draft, arrPhotos])

  const [chosen, choose] = useState(() => Number(props.index) || 0)
  const page = within(chosen, 0, Math.max(0, photos.length - 1))

  const hadPhotos = useRef(false)
  useEffect(() => {
    if (photos.length > 0) hadPhotos.current = true
    else if (hadPhotos.current) navigation.pop()
  }, [photos, navigation])

  return (
    <PhotoGalleryView
      data={photos}
      index={page}
      type={type}
      canEdit={props.canEdit}
      checkAuth={props.checkAuth}
      onRemoveItem={() => photos[page] && onRemove?.(photos[page])}
      onPageChange={choose}
      onBack={() => navigation.pop()}
    />
  )
}
