import { Pressable, StyleSheet } from 'react-native'
import { CacheableImage } from '@/app/media/cache/CacheableImage'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { Card } from '@/app/ui/widgets/Card'
import { PlainText } from '@/app/ui/widgets/PlainText'
import type { SignatureBlock } from './blocks'

type Props = { readonly block: SignatureBlock; readonly onPress: (type: 0 | 1) => void }

/** A signature; a new one takes its place. */
export function SignatureCard({ block, onPress }: Props) {
  const { type, title, tag, picture } = block
  return (
    <Card title={title} aside={tag && <PlainText style={styles.tag}>{tag}</PlainText>}>
      <Pressable
        testID={`inspection.signature.${type}`}
        role="button"
        aria-label={`${title}，点此签名`}
        style={styles.area}
        onPress={() => onPress(type)}
      >
        {picture ? (
          <CacheableImage source={{ uri: picture }} style={styles.picture} />
        ) : (
          <PlainText style={styles.tip}>点此签名</PlainText>
        )}
      </Pressable>
    </Card>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    tag: { ...textRoles.note, color: appTheme.vhTextSecondary },
    area: { height: 65, justifyContent: 'center' },
    // The paper is white by night, too.
    picture: { backgroundColor: 'white' },
    tip: { ...textRoles.body, textAlign: 'center', color: appTheme.vhBrandNomarl },
  }),
)
