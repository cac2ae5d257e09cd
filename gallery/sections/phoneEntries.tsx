/*
 * Asks the platform once for the free space and shows it in gigabytes.
 */
import { useEffect, useState } from 'react'
import { appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { freeSpace } from '@/platform/freeSpace'
import type { Entry } from '../entry'
import { Row } from '../samples'

function FreeSpace() {
  // Undefined until the answer comes, which shows as an empty text. After that 12,340,000,000
  // bytes read "12.3 GB".
  const [bytes, setBytes] = useState<number>()
  // `void` keeps the promise from being returned, as React takes an effect's result for its
  // cleanup.
  useEffect(() => void freeSpace().then(setBytes), [])
  return (
    <Row>
      <PlainText testID="gallery.space" style={{ color: appTheme.vhTextPrimary }}>
        {bytes === undefined ? '' : `${(bytes / 1e9).toFixed(1)} GB`}
      </PlainText>
    </Row>
  )
}

export const phoneEntries: readonly Entry[] = [
  {
    name: 'freeSpace',
    about: 'How much room the phone still has for files of the app.',
    states: () => <FreeSpace />,
  },
]
