/*
 * Shows photo records in the gallery under a toolbar that can go back and, where allowed, delete.
 * It holds no state: the list and the index come from the parent, and page changes and deletions
 * go back to it as callbacks. The screen changes only when the parent passes new props.
 */
import { privilege } from '@/app/core/session/privilege'
import { localStr } from '@/app/core/texts/localization'
import { Toolbar } from '@/app/ui/widgets/Toolbar'
import { GalleryView } from './GalleryView'
import { addressOf, captionOf, deletePrivilege } from './photos'
import type { PhotoPreviewType, PhotoRecord } from './photos'

type Props = {
  readonly data: readonly PhotoRecord[]
  readonly index: number
  readonly type?: PhotoPreviewType
  readonly canEdit?: boolean
  /** Whether the user may delete now; a refusal shows its own message. */
  readonly checkAuth?: () => boolean
  readonly onRemoveItem: () => void
  readonly onPageChange: (page: number) => void
  readonly onBack: () => void
}

export function PhotoGalleryView(props: Props) {
  const { data, index, type, canEdit = false, checkAuth, onRemoveItem, onPageChange, onBack } = props
  // Null without `canEdit` or for "singlePhoto"; the toolbar then gets no delete action, whatever
  // the user's privileges.
  const code = deletePrivilege(type, canEdit)
  const remove = {
    icon: 'delete',
    label: localStr('app_delete'),
    // Only an explicit false stops the deletion; without `checkAuth` it goes ahead. The callback
    // names no record, so the parent must find it by its own `index`.
    onPress: () => {
      if (checkAuth?.() !== false) onRemoveItem()
    },
    testID: 'photo.delete',
  } as const
  return (
    <GalleryView
      images={data.map(photo => addressOf(photo, type))}
      texts={data.map(photo => captionOf(photo, type))}
      index={index}
      onPageChanged={onPageChange}
      title={localStr('lang_image_picker_title')}
      bar={title => (
        <Toolbar
          title={title}
          navIcon="back"
          onIconClicked={onBack}
          actions={code && privilege.hasAuth(code) ? [remove] : null}
        />
      )}
    />
  )
}
