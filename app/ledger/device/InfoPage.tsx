/*
 * Draws the page with a device's master data: header, basic facts, other parameters and files. The
 * first three come from the device's answer, which the pulled page unwraps before it calls the
 * function below; the documents are handed in by the caller and do not depend on that answer.
 */
import type { Answer } from '@/app/core/common/useAnswer'
import { getLanguage, localStr } from '@/app/core/texts/localization'
import { InfoCard } from '@/app/ledger/InfoCard'
import type { DeviceDocument } from '@/app/ledger/devices/deviceRows'
import { NodeHeader } from '@/app/ledger/NodeHeader'
import { PulledPage } from '@/app/ui/widgets/PulledPage'
import type { Device } from './askDevice'
import { splitParameters } from './basicInfo'
import { DeviceBadge } from './DeviceBadge'
import { DocumentCard } from './DocumentCard'

type Props = {
  readonly device: Answer<Device | null>
  readonly location: string
  readonly documents: readonly DeviceDocument[]
}

export const InfoPage = ({ device, location, documents }: Props) => (
  <PulledPage answer={device}>
    {({ record, parameters, status }) => {
      // The language takes part in the split, so it is read at each draw. A part without rows
      // draws no card.
      const { basics, others } = splitParameters(parameters, getLanguage())
      return (
        <>
          <NodeHeader
            isDevice
            record={record}
            location={location}
            badge={<DeviceBadge status={status} />}
          />
          <InfoCard title={localStr('lang_asset_basic_info')} rows={basics} />
          <InfoCard title={localStr('lang_asset_parameters')} rows={others} />
          <DocumentCard documents={documents} />
        </>
      )
    }}
  </PulledPage>
)
