/*
 * Asks for access to photos, reads up to 10,000 of them and shows them in a plain three-column
 * grid or in the app's picker grid. The button stays until the list has at least one photo.
 */
import { useState } from 'react'
import { Button, FlatList, Image, useWindowDimensions } from 'react-native'
import { PhotoLibraryGrid } from '@/app/media/picker/PhotoLibraryGrid'
import { choosePhotos, listPhotos, type LibraryPhoto } from '@/platform/photos'

const COLUMNS = 3
const ALL = 10_000
const NONE: readonly LibraryPhoto[] = []
const ignore = () => {}

/** The chosen photos in the grid of the app's picker, or in the least that could show them. */
export function PhotoPage({ isBare }: { readonly isBare: boolean }) {
  const [photos, setPhotos] = useState(NONE)
  // Square cells of a third of the window fill the width: 390 points give 130 each.
  const size = useWindowDimensions().width / COLUMNS

  async function choose() {
    // The choice has to end before the listing, which would otherwise miss the photos just chosen.
    await choosePhotos!()
    setPhotos((await listPhotos({ first: ALL, kinds: 'Photos' })).photos)
  }

  if (photos.length === 0) return <Button testID="choose" title="Choose" onPress={choose} />
  return isBare ? (
    <FlatList
      testID="picker.grid"
      data={photos}
      numColumns={COLUMNS}
      keyExtractor={({ uri }) => uri}
      renderItem={({ item: { uri } }) => (
        <Image source={{ uri }} style={{ width: size, height: size }} />
      )}
    />
  ) : (
    <PhotoLibraryGrid selected={NONE} onPress={ignore} />
  )
}
