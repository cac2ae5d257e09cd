import type { Id } from '@/app/core/common/id'
import { localStr } from '@/app/core/texts/localization'
import { openSignature } from '@/app/media/signature/openSignature'
import type { Navigation } from '@/app/ui/scene/scene'
import { saveSignature, type SignatureType, type Signed } from './saveSignature'

type Inputs = {
  readonly ticketId: Id
  readonly type: SignatureType
  /** Gets the field of the order with the new signature, sent or waiting on this phone. */
  readonly onSigned: (signed: Signed) => void
}

/** What both forms of signing need; the overlay is for tablets. */
export const signatureInputs = ({ ticketId, type, onSigned }: Inputs) => ({
  hint: localStr('app_sign_inspection'),
  async save(picture: string): Promise<boolean> {
    const signed = await saveSignature(ticketId, type, picture)
    if (signed) onSigned(signed)
    return signed !== undefined
  },
})

export const openInspectionSignature = (navigation: Navigation, inputs: Inputs): void =>
  openSignature(navigation, signatureInputs(inputs))
