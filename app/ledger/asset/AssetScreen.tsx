/*
 * Shows the record of one place and lets a user with the right to edit change its picture. The
 * record comes through an online answer, and its groups become cards below the header: one with
 * files a file card, another an info card. A group with neither files nor rows draws nothing.
 * After a change of the picture the same answer is reloaded, so the header follows what the
 * service holds.
 */
import { useCallback } from 'react'
import { openImagePicker } from '@/app/media/picker/openImagePicker'
import type { Id } from '@/app/core/common/id'
import { reasonOf } from '@/app/core/common/reasonOf'
import type { Show } from '@/app/core/common/useAnswer'
import { useOnlineAnswer } from '@/app/core/session/useOnlineAnswer'
import { localStr } from '@/app/core/texts/localization'
import { InfoCard } from '@/app/ledger/InfoCard'
import { NodeHeader } from '@/app/ledger/NodeHeader'
import { PulledPage } from '@/app/ui/widgets/PulledPage'
import { hasLogoField, type NodeRecord } from '@/app/ledger/records'
import { mayEditLedger } from '@/app/ledger/rights'
import { toast } from '@/app/ui/dialogs/toast'
import { useScene, type SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { groupsOf } from './assetGroups'
import { changeLogo, showAsset } from './assetRequests'
import { FileCard } from './FileCard'
import { LogoButton } from './LogoButton'

export type AssetInputs = {
  readonly id: Id
  readonly name?: string
  /** The names on the way to it, joined by "/". */
  readonly location: string
}

/**
 * How long the notice of a failed change stays.
 */
const NOTICE_SECONDS = 2

/** What the ledger says of a place: a site, a room, a panel. */
export function AssetScreen(props: SceneProps & AssetInputs) {
  // What is left after the three inputs goes on to the screen frame, navigation included.
  const { id, name, location, ...screen } = props
  const { navigation } = screen
  const { showSpinner, hideHud } = useScene()
  // The callback is tied to the id, so it stays the same function from one render to the next
  // until another place is asked for.
  const asset = useOnlineAnswer(
    useCallback((show: Show<NodeRecord | null>) => showAsset(id, show), [id]),
  )

  const choosePicture = () =>
    openImagePicker(navigation, {
      max: 1,
      compressImage: true,
      // Only one photo can be chosen, so the first is the whole choice. An empty choice ends here,
      // before the spinner shows.
      async dataChanged([photo]) {
        if (!photo) return
        showSpinner()
        try {
          await changeLogo(id, photo)
          // Runs only when the change went through, and is awaited so that the spinner stays until
          // the reload is over.
          await asset.reload()
        } catch (error) {
          console.warn('The picture of a place was not changed.', id, error)
          toast.showError(reasonOf(error) || localStr('app_save_failed'), undefined, NOTICE_SECONDS)
        } finally {
          // Stands in finally so that the spinner also goes when the change was refused.
          hideHud()
        }
      },
    })
  return (
    <Screen {...screen} title={name}>
      <PulledPage answer={asset}>
        {record => (
          <>
            <NodeHeader record={record} location={location}>
              {mayEditLedger() && hasLogoField(record) && <LogoButton onPress={choosePicture} />}
            </NodeHeader>
            {groupsOf(record).map(({ isBasic, rows, files }, index) =>
              files.length > 0 ? (
                <FileCard key={index} files={files} navigation={navigation} />
              ) : (
                <InfoCard
                  key={index}
                  title={isBasic ? localStr('lang_asset_basic_info') : undefined}
                  rows={rows}
                />
              ),
            )}
          </>
        )}
      </PulledPage>
    </Screen>
  )
}
