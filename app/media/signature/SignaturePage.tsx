import { useEffect, useState } from 'react'
import { localStr } from '@/app/core/texts/localization'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { useLeaveQuestion } from '@/app/ui/scene/useLeaveQuestion'
import { useSaveAndClose } from '@/app/ui/scene/useSaveAndClose'
import { holdOrientation, releaseOrientation } from '@/platform/orientation'
import { SignatureForm } from './SignatureForm'

export type SignatureInputs = {
  /** What is signed for. */
  readonly hint?: string
  /** Takes a JPEG as Base64 text. False when it was not saved, and the user knows why. */
  readonly save: (picture: string) => Promise<boolean>
}

/** Somebody signs, with the phone held sideways. */
export function SignaturePage({ hint, save, ...screen }: SceneProps & SignatureInputs) {
  const saveAndClose = useSaveAndClose()
  const [isDrawn, setDrawn] = useState(false)
  const leave = useLeaveQuestion(isDrawn)
  useEffect(() => {
    void holdOrientation('landscape')
    return () => void releaseOrientation()
  }, [])

  return (
    <Screen {...screen} title={localStr('app_sign_title')} onBack={leave}>
      <SignatureForm
        hint={hint}
        onDrawn={setDrawn}
        onSign={draw => void saveAndClose(async () => save(await draw()))}
      />
    </Screen>
  )
}
