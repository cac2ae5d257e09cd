import { ScrollView, StyleSheet, View } from 'react-native'
import type { FailedCheck } from '@/app/tickets/data/slices/serviceTicketSlice'
import type { Said } from '@/app/tickets/detail/share/pictureLines'
import { ActionSheetModal } from '@/app/ui/dialogs/ActionSheetModal'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { Button } from '@/app/ui/widgets/Button'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { useEdges } from '@/platform/edges'
import { useKeepPicture } from './useKeepPicture'

const TITLE = '提交审批失败'
const MARGIN = 16

type Props = {
  readonly isOpen: boolean
  readonly checks: readonly FailedCheck[]
  readonly onClose: () => void
}

/** What the service misses in a ticket that was to be handed in; it can be taken along as a picture. */
export function FailedChecksSheet({ isOpen, checks, onClose }: Props) {
  const { bottom } = useEdges()
  const [picture, keep] = useKeepPicture(TITLE, onClose)
  const said = checks.flatMap(({ Key, Value }): Said[] => [
    { text: Key, as: 'heading' },
    { text: Value },
  ])
  return (
    <>
      <ActionSheetModal modalVisible={isOpen} onCancel={onClose}>
        <View style={[styles.card, { marginBottom: bottom + MARGIN }]} testID="service.missing">
          <FontIcon type="icon_unselect" size={30} color={appTheme.vhErrorNormal} />
          <PlainText accessibilityRole="header" style={styles.title}>
            {TITLE}
          </PlainText>
          <PlainText style={styles.text}>请填写如下资产信息后重试</PlainText>
          <ScrollView style={styles.table}>
            {checks.map(({ Key, Value }, index) => (
              <View key={index} style={[styles.row, index > 0 && styles.line]}>
                <PlainText style={[styles.cell, styles.name]}>{Key}</PlainText>
                <PlainText style={styles.cell}>{Value}</PlainText>
              </View>
            ))}
          </ScrollView>
          <View style={styles.buttons}>
            <Button
              kind="secondary"
              text="知道了"
              onClick={onClose}
              style={styles.button}
              textStyle={styles.buttonText}
            />
            <Button
              text="保存图片至本地"
              onClick={() => keep([{ text: TITLE, as: 'title' }, ...said])}
              style={styles.button}
              textStyle={styles.buttonText}
            />
          </View>
        </View>
      </ActionSheetModal>
      {picture}
    </>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    card: {
      flexShrink: 1,
      alignItems: 'center',
      marginHorizontal: MARGIN,
      padding: 16,
      borderRadius: 12,
      backgroundColor: appTheme.vhBgElevated,
    },
    title: { ...textRoles.title, marginTop: 8, color: appTheme.vhTextTitle },
    text: { ...textRoles.body, marginTop: 4, marginBottom: 16, color: appTheme.vhTextSecondary },
    table: {
      maxHeight: 282,
      flexGrow: 0,
      alignSelf: 'stretch',
      borderWidth: 1,
      borderColor: appTheme.vhBorderBase,
    },
    row: { flexDirection: 'row' },
    line: { borderTopWidth: 1, borderTopColor: appTheme.vhBorderBase },
    cell: { ...textRoles.body, flex: 1, padding: 10, color: appTheme.vhTextPrimary },
    name: { backgroundColor: appTheme.vhFill4 },
    buttons: { flexDirection: 'row', alignSelf: 'stretch', columnGap: 12, marginTop: 16 },
    button: { flex: 1, paddingHorizontal: 4 },
    buttonText: { fontSize: 15 },
  }),
)
