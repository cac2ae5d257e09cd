import { StyleSheet, TouchableOpacity } from 'react-native'
import { NetworkImage } from '@/app/media/cache/NetworkImage'
import { openPhotos } from '@/app/media/viewer/openPhotos'
import { useScene } from '@/app/ui/scene/scene'
import { appTheme } from '@/app/ui/theme/appTheme'
import type { Entry } from '../entry'
import { Row, say } from '../samples'

const SIDE = 88
const NAMES = ['breaker', 'panel', 'transformer']

const photos = NAMES.map(name => ({ PictureId: `photo-${name}.png` }))

function StoredPictures() {
  const { navigation } = useScene()
  const open = (index: number) => {
    openPhotos(navigation, 'photo_show', { index, arrPhotos: photos })
  }
  return (
    <Row>
      {photos.map(({ PictureId }, index) => (
        <TouchableOpacity
          key={PictureId}
          testID={`gallery.${NAMES[index]}`}
          accessibilityRole="button"
          accessibilityLabel={say(`Photo ${index + 1}`, `照片 ${index + 1}`)}
          onPress={() => open(index)}
          style={[styles.frame, { backgroundColor: appTheme.vhFill3 }]}
        >
          <NetworkImage name={PictureId} width={SIDE} height={SIDE} />
        </TouchableOpacity>
      ))}
    </Row>
  )
}

export const storedPictures: Entry = {
  name: 'NetworkImage',
  about:
    "The service's pictures. Each is loaded once and then kept on this phone. " +
    'Log in on the page of the app first.',
  states: () => <StoredPictures />,
}

const styles = StyleSheet.create({ frame: { borderRadius: 4, overflow: 'hidden' } })
