import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { ActionSheetModal } from '@/app/ui/dialogs/ActionSheetModal'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { Button } from '@/app/ui/widgets/Button'
import { LabelledRow } from '@/app/ui/widgets/LabelledRow'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { useEdges } from '@/platform/edges'
import type { tripOf } from './alarmFacts'

type Props = { readonly details: ReturnType<typeof tripOf> }

/** What a circuit breaker has noted of its trip, on a sheet. */
export function TripDetails({ details }: Props) {
  const [isOpen, setOpen] = useState(false)
  const { bottom } = useEdges()
  const close = () => setOpen(false)
  return (
    <>
      <Button
        kind="secondary"
        text="跳闸详情"
        onClick={() => setOpen(true)}
        style={styles.button}
      />
      <ActionSheetModal modalVisible={isOpen} onCancel={close}>
        <View style={[styles.sheet, { paddingBottom: bottom }]}>
          <View style={styles.head}>
            <PlainText accessibilityRole="header" style={styles.title}>
              跳闸详情
            </PlainText>
            <Button kind="quiet" text="关闭" onClick={close} />
          </View>
          <ScrollView>
            {details.map(({ Key, Value }, index) => (
              <LabelledRow key={index} hasLine label={Key ?? ''} value={Value || '-'} />
            ))}
          </ScrollView>
        </View>
      </ActionSheetModal>
    </>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    button: { marginBottom: 16 },
    sheet: { maxHeight: '70%', paddingHorizontal: 16, backgroundColor: appTheme.vhBgElevated },
    head: { minHeight: 48, flexDirection: 'row', alignItems: 'center' },
    title: { ...textRoles.heading, flex: 1, color: appTheme.vhTextTitle },
  }),
)
