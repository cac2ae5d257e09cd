import { useState, type ReactNode } from 'react'
import { useWindowDimensions } from 'react-native'
import { SignatureOverlay } from '@/app/media/signature/SignatureOverlay'
import type { Id } from '@/app/core/common/id'
import type { ShownOrder } from '@/app/tickets/detail/useWorkOrder'
import {
  openInspectionSignature,
  signatureInputs,
} from '@/app/tickets/inspection/signature/openInspectionSignature'
import { useScene } from '@/app/ui/scene/scene'

type SignatureType = 0 | 1

/** From this width on, the form stays in sight while somebody signs. */
const TABLET = 600

/** Draw the first part; the second opens signing, on a page of its own where there is little room. */
export function useSigning(
  ticketId: Id,
  change: ShownOrder['change'],
): readonly [ReactNode, (type: SignatureType) => void] {
  const { navigation } = useScene()
  const { width, height } = useWindowDimensions()
  const [signing, setSigning] = useState<SignatureType | null>(null)
  const inputsOf = (type: SignatureType) => ({
    ticketId,
    type,
    onSigned: (signed: object) => change(now => ({ ...now, ...signed })),
  })
  const sign = (type: SignatureType) => {
    if (Math.min(width, height) >= TABLET) setSigning(type)
    else openInspectionSignature(navigation, inputsOf(type))
  }
  const overlay = signing !== null && (
    <SignatureOverlay {...signatureInputs(inputsOf(signing))} onClose={() => setSigning(null)} />
  )
  return [overlay, sign]
}
