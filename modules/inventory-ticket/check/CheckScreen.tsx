import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { PicturesContext } from '@/app/media/cache/useCachedPicture'
import { toast } from '@/app/ui/dialogs/toast'
import { OptionGrid } from '@/app/ui/form/OptionGrid'
import { RadioChoices } from '@/app/ui/form/RadioChoices'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { useLeaveQuestion } from '@/app/ui/scene/useLeaveQuestion'
import { useSaveAndClose } from '@/app/ui/scene/useSaveAndClose'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { BottomBar } from '@/app/ui/widgets/BottomBar'
import { Button } from '@/app/ui/widgets/Button'
import { Card } from '@/app/ui/widgets/Card'
import { PlainTextInput } from '@/app/ui/widgets/PlainTextInput'
import { AssetLine } from '@/modules/inventory-ticket/asset/AssetLine'
import { checkOf, tagsOf } from '@/modules/inventory-ticket/records/assets'
import { CHECK } from '@/modules/inventory-ticket/records/codes'
import type { InventoryAsset, InventoryTicket } from '@/modules/inventory-ticket/records/records'
import { media } from '@/modules/inventory-ticket/service/media'
import { TAG_LABELS } from '@/modules/inventory-ticket/texts/labels'
import { localStr } from '@/modules/inventory-ticket/texts/texts'
import { succeeds } from '@/modules/ticket-kit/dialogs/succeeds'
import { joined } from '@/modules/ticket-kit/texts/joined'
import { KeyboardScrollView } from '@/platform/keyboardScrollView'
import { DeviceStatus } from './DeviceStatus'
import { saveCheck, type Finding } from './saveCheck'

export type CheckInputs = {
  readonly ticket: InventoryTicket
  readonly device: InventoryAsset
  readonly onSaved: () => void
}

const NOTICE_SECONDS = 1

/** Whether a device is there, and what the user has seen at it. */
export function CheckScreen({ ticket, device, onSaved, ...screen }: SceneProps & CheckInputs) {
  const [start] = useState<Finding>({
    isThere: checkOf(device) !== CHECK.lost,
    tags: tagsOf(device),
    remark: device.extensionProperties?.assetRemark ?? '',
  })
  const [finding, setFinding] = useState(start)
  const change = (news: Partial<Finding>) => setFinding({ ...finding, ...news })
  const leave = useLeaveQuestion(JSON.stringify(finding) !== JSON.stringify(start))
  const saveAndClose = useSaveAndClose()

  const save = async () => {
    const unsaid = localStr('lang_ticket_detail_set_status_error')
    const isSaved = await succeeds(saveCheck(ticket, device, finding), unsaid)
    if (isSaved) {
      const text = localStr('lang_scan_result_submit_success_tip')
      toast.showSuccess(text, undefined, NOTICE_SECONDS)
      onSaved()
    }
    return isSaved
  }
  return (
    <PicturesContext value={media.pictures}>
      <Screen {...screen} title={localStr('lang_scan_result_label1')} onBack={leave}>
        <KeyboardScrollView>
          <Card>
            <AssetLine asset={device}>
              <DeviceStatus deviceId={device.assetId} />
            </AssetLine>
          </Card>
          <Card title={localStr('lang_scan_result_label1')}>
            <RadioChoices
              testID="check.isThere"
              label={localStr('lang_scan_result_label1')}
              choices={[
                [true, localStr('lang_scan_result_label2')],
                [false, localStr('lang_scan_result_label3')],
              ]}
              chosen={finding.isThere}
              onChange={isThere => change({ isThere })}
            />
            {finding.isThere && (
              <OptionGrid
                testID="check.tag"
                title={joined(
                  localStr('lang_scan_result_label4'),
                  localStr('lang_scan_result_label5'),
                )}
                options={TAG_LABELS.map(([, text]) => localStr(text))}
                chosen={finding.tags.map(tag => TAG_LABELS.findIndex(([known]) => known === tag))}
                onChange={places =>
                  change({
                    tags: TAG_LABELS.filter((_, place) => places.includes(place)).map(
                      ([tag]) => tag,
                    ),
                  })
                }
              />
            )}
            <PlainTextInput
              testID="check.remark"
              multiline
              value={finding.remark}
              onChangeText={remark => change({ remark })}
              placeholder={localStr('lang_scan_result_label6')}
              placeholderTextColor={appTheme.vhTextDisabled}
              style={styles.remark}
            />
          </Card>
        </KeyboardScrollView>
        <BottomBar height={60}>
          <Button
            testID="check.save"
            text={localStr('lang_scan_result_label9')}
            onClick={() => void saveAndClose(save)}
            style={styles.save}
          />
        </BottomBar>
      </Screen>
    </PicturesContext>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    remark: {
      ...textRoles.body,
      minHeight: 96,
      marginTop: 16,
      padding: 12,
      borderRadius: 6,
      textAlignVertical: 'top',
      color: appTheme.vhTextPrimary,
      backgroundColor: appTheme.vhFill4,
    },
    save: { flex: 1 },
  }),
)
