import { useCallback } from 'react'
import { FlatList } from 'react-native'
import type { AssetDocument } from '@/app/assets/data/nodeRecords'
import { openPhotos } from '@/app/media/viewer/openPhotos'
import { photosAmong } from '@/app/media/viewer/photos'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { EmptyView } from '@/app/ui/widgets/EmptyView'
import { useRoomBelow } from '@/platform/edges'
import { DocumentRow } from './DocumentRow'

export type NodeDocumentsInputs = { readonly documents: readonly AssetDocument[] }

/** The diagrams and other documents of a node. */
export function NodeDocuments({ documents, ...screen }: SceneProps & NodeDocumentsInputs) {
  const { navigation } = screen
  const paddingBottom = useRoomBelow()
  const showPicture = useCallback(
    (document: AssetDocument) =>
      openPhotos(navigation, 'photo_show', {
        type: 'singlePhoto',
        arrPhotos: documents,
        index: photosAmong(documents).indexOf(document),
      }),
    [navigation, documents],
  )
  return (
    <Screen {...screen} title="资产文档">
      <FlatList
        testID="assets.documents"
        data={documents}
        keyExtractor={({ Id }, index) => String(Id ?? index)}
        renderItem={({ item }) => <DocumentRow document={item} onPicture={showPicture} />}
        contentContainerStyle={{ flexGrow: 1, paddingBottom }}
        ListEmptyComponent={<EmptyView emptyText="没有资产文档" />}
      />
    </Screen>
  )
}
