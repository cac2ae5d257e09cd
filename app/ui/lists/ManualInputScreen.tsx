import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useScreenLife } from '@/app/ui/scene/backHandler'
import type { SceneProps } from '@/app/ui/scene/scene'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { PlainTextInput } from '@/app/ui/widgets/PlainTextInput'
import { Toolbar } from '@/app/ui/widgets/Toolbar'

type Props = SceneProps & {
  readonly title?: string
  readonly hint?: string
  readonly onBack: () => void
  readonly onSelect: (text: string) => void
}

/** Takes a value that the list of choices lacks. */
export function ManualInputScreen({ navigation, route, title, hint, onBack, onSelect }: Props) {
  const [text, setText] = useState('')
  const value = text.trim()
  useScreenLife(navigation, route.id)

  return (
    <View style={styles.screen}>
      <Toolbar
        title={title}
        navIcon="back"
        onIconClicked={onBack}
        actions={[{ title: '完成', disable: value === '' }]}
        onActionSelected={[() => onSelect(value)]}
      />
      <View style={styles.box}>
        <PlainTextInput
          accessibilityLabel={title}
          style={styles.input}
          value={text}
          onChangeText={setText}
          placeholder={hint || '请输入'}
          placeholderTextColor={appTheme.vhTextDisabled}
        />
      </View>
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: appTheme.vhBgLayout },
    box: { marginTop: 10, paddingHorizontal: 16, backgroundColor: appTheme.vhBgContainer },
    input: {
      minHeight: 56,
      fontSize: 17,
      color: appTheme.vhTextTitle,
    },
  }),
)
