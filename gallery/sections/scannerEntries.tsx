/*
 * Opens the scanner from two buttons, for one code or for many in a row, and lists the codes read
 * under them.
 */
import { useState } from 'react'
import { openScanner } from '@/app/media/scanner/openScanner'
import { useScene } from '@/app/ui/scene/scene'
import { PlainText } from '@/app/ui/widgets/PlainText'
import type { Entry } from '../entry'
import { Open, Row, say } from '../samples'

function OpenScanner() {
  const { navigation } = useScene()
  const [codes, setCodes] = useState<readonly string[]>([])
  const inputs = {
    scanTitle: say('Scan a label', '扫描标签'),
    // Adds to the latest list instead of to `codes`: the scanner keeps the callback of one render,
    // and with several scans the older ones would be lost.
    scanResult: (code: string) => setCodes(read => [...read, code]),
  }
  // `more` is spread last, so it can override the shared inputs.
  const open = (more: object) => openScanner(navigation, 'scan', { ...inputs, ...more })
  return (
    <Row>
      <Open text={say('One code', '扫描一个')} onPress={() => open({})} />
      <Open
        text={say('Many, without a hint', '连续扫描，无提示')}
        onPress={() => open({ pushToComponent: true, scanText: '' })}
      />
      <PlainText testID="gallery.codes">{codes.join('\n')}</PlainText>
    </Row>
  )
}

export const scannerEntries: readonly Entry[] = [
  {
    name: 'ScanView',
    about: 'Reads QR codes and barcodes. It comes nearer when it finds none for five seconds.',
    states: () => <OpenScanner />,
  },
]
