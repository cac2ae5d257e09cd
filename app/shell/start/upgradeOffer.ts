import { emptyClipboard } from '@/app/core/session/clipboardActions'
import type { VersionState } from '@/app/core/session/versionSlice'
import type { Dispatch } from '@/app/core/common/store'
import { localFormatStr, localStr } from '@/app/core/texts/localization'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { afterInteractions } from '@/platform/afterInteractions'
import { systemAlert } from '@/platform/alerts'
import { openLink } from '@/platform/links'

const OFFER_AGAIN = 100

/** The version that the user did not want. It outlives the store, which a rebuild of the tree ends. */
let declined: string | undefined

/** A forced update comes back after its page was opened, so that nobody goes on without it. */
export function offerUpgrade(version: VersionState, dispatch: Dispatch): void {
  if (version.canIgnore && version.version === declined) return
  const cancel = {
    text: localStr('lang_image_picker_cancel'),
    onPress: () => {
      declined = version.version
      dispatch(emptyClipboard())
    },
  }
  const update = {
    text: localStr('lang_profile_action_update'),
    onPress: () => showUpgradePage(version, dispatch),
  }
  modalAlert.alert(
    localStr('lang_profile_new_version'),
    localFormatStr('lang_profile_new_version_tip', version.version),
    version.canIgnore ? [cancel, update] : [update],
    { cancelable: false },
  )
}

function showUpgradePage(version: VersionState, dispatch: Dispatch): void {
  if (!version.upgradeUri) {
    systemAlert('', '没有配置APP的下载地址，请联系您的管理员', [{ text: '好' }])
    return
  }
  openLink(version.upgradeUri).catch(error => console.warn('The upgrade page did not open.', error))
  if (version.canIgnore) return
  afterInteractions(() => setTimeout(() => offerUpgrade(version, dispatch), OFFER_AGAIN))
}
