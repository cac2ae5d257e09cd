import { StyleSheet, View } from 'react-native'
import { AttachmentFileTile } from '@/app/media/attachments/AttachmentFileTile'
import { openAttachment, type AttachmentItem } from '@/app/media/attachments/openAttachment'
import { RetryLayer } from '@/app/media/attachments/RetryLayer'
import { UploadingImage } from '@/app/media/attachments/UploadingImage'
import { UploadVeil } from '@/app/media/attachments/UploadVeil'
import { useScene } from '@/app/ui/scene/scene'
import { colors } from '@/app/ui/theme/colors'
import { PlainText } from '@/app/ui/widgets/PlainText'
import type { Section } from '../entry'
import { samplePictures } from '../samplePictures'
import { Open, Row, say } from '../samples'

const SIDE = 88
const PICTURE = samplePictures.held('cabinet')

/** The service has only the first. */
const FILES = [
  say('Switching plan substation 4.pdf', '四号变电站倒闸操作票.pdf'),
  'Relay settings.XLSX',
  'Report.docx',
  'Training.ppt',
  'Single-line diagram.dwg',
  'IMG_2044.heic',
]

const DOCUMENT = 'guide-transformer.pdf'
const file = (FileName: string) => ({
  FileName,
  PictureId: FileName === FILES[0] ? DOCUMENT : FileName,
})

const ATTACHMENTS: readonly AttachmentItem[] = [
  { key: 'film-breaker.mp4', name: 'Breaker trip.mp4' },
  { key: DOCUMENT, name: 'Protocol.pdf' },
  { key: 'photo-panel.png', name: 'Panel.png' },
]

function OpenAttachment() {
  const scene = useScene()
  return (
    <Row>
      {ATTACHMENTS.map(item => (
        <Open
          key={item.key}
          text={item.name}
          onPress={() => openAttachment(item, ATTACHMENTS, scene)}
        />
      ))}
    </Row>
  )
}

export const attachments: Section = {
  name: 'Attachments',
  folder: 'app/media/attachments',
  entries: [
    {
      name: 'UploadingImage',
      about: 'A picture of this phone that uploads itself.',
      states: () => ({
        'on its way': (
          <Row>
            {[0, 37, 80].map(percent => (
              <View key={percent} style={styles.thumbnail}>
                <UploadVeil percent={percent} />
              </View>
            ))}
          </Row>
        ),
        'failed, and uploaded': (
          <Row>
            <View style={styles.thumbnail}>
              <RetryLayer onRetry={() => {}} />
            </View>
            <UploadingImage loaded uri={PICTURE} name="old" width={SIDE} height={SIDE}>
              <PlainText style={styles.overlay}>{say('Overlay', '覆盖层')}</PlainText>
            </UploadingImage>
          </Row>
        ),
      }),
    },
    {
      name: 'AttachmentFileTile',
      about: 'A file that is no picture. A tap brings it onto this phone and opens it.',
      states: () => ({
        rows: FILES.map(name => <AttachmentFileTile key={name} item={file(name)} />),
        'among pictures': (
          <Row>
            {FILES.slice(0, 3).map(name => (
              <AttachmentFileTile
                key={name}
                item={file(name)}
                imageWidth={SIDE}
                imageHeight={SIDE}
              />
            ))}
          </Row>
        ),
      }),
    },
    {
      name: 'openAttachment',
      about:
        'Plays a video, shows a photo, and hands a document to another app. ' +
        'Log in on the page of the app first.',
      states: () => <OpenAttachment />,
    },
  ],
}

const styles = StyleSheet.create({
  thumbnail: { width: SIDE, height: SIDE, backgroundColor: colors.GREEN },
  overlay: { margin: 6, color: 'white' },
})
