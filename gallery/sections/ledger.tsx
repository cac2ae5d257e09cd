/*
 * Shows the ledger's device row, and opens a device's page and pictures with sample files. The
 * list items draw the fixed METER row. OpenFiles joins two sources: the device comes from the
 * hierarchy in the store, while its documents and pictures come from FILES, so it depends on the
 * session's data.
 */
import { useSelector } from 'react-redux'
import { selectHierarchy } from '@/app/core/session/commonSlice'
import { openDevice } from '@/app/ledger/device/openDevice'
import { openDevicePictures } from '@/app/ledger/device/openDevicePictures'
import { DeviceListItem } from '@/app/ledger/devices/DeviceListItem'
import { readRow } from '@/app/ledger/devices/deviceRows'
import { useScene } from '@/app/ui/scene/scene'
import type { Entry, Section } from '../entry'
import { Open, Row, say } from '../samples'

/**
 * The base row of all samples here. They spread it into new objects, so a change for one does not
 * reach the others.
 */
const METER = {
  id: 1,
  deviceName: say('Power meter AH1', 'AH1 电力仪表'),
  deviceCode: 'DLYB-0001',
  deviceStatus: 0,
  locations: say('Hall 1 / High voltage room', '一号厂房/10kV高压配电室'),
}

/** The local service has the first two. */
const FILES = {
  imageList: [{ id: 'photo-transformer.png' }, { id: 'photo-panel.png' }],
  documentList: [
    { id: 'guide-transformer.pdf', fileName: '检修指导书.pdf', fileSize: 1_572_864 },
    { id: 'checklist-transformer.txt', fileName: '停电检查表.TXT', fileSize: 151 },
    { id: 7, fileName: '已删除的图纸.dwg', fileSize: 20_480 },
  ].map(document => ({ ...document, createTime: '2026-03-02T09:30:00' })),
}

function OpenFiles() {
  const { navigation } = useScene()
  // Takes the first node whose templateType is exactly this text, the Chinese word for device.
  // With none in the store, as with an empty hierarchy, the component draws nothing.
  const device = useSelector(selectHierarchy).find(({ templateType }) => templateType === '设备')
  // The documents pass through readRow, like a row with files, and only files is used of the
  // result. A row without them gives an empty list below. The pictures skip this step.
  const { files } = readRow({ ...METER, files: FILES })
  if (!device) return null
  const { id, name } = device
  const documents = files?.documentList ?? []
  return (
    <Row>
      <Open
        text={say('A device with files', '有文件的设备')}
        onPress={() => openDevice(navigation, { id, name: name ?? undefined, documents })}
      />
      <Open
        text={say('Its pictures', '设备图片')}
        onPress={() => openDevicePictures(navigation, FILES.imageList)}
      />
    </Row>
  )
}

const entries: readonly Entry[] = [
  {
    name: 'DeviceListItem',
    about: 'A device of the ledger, for a list of devices.',
    // Setting locations to undefined is needed, because just leaving it out would keep the place
    // from METER.
    states: () => ({
      'in use': <DeviceListItem device={METER} onPress={() => {}} />,
      'without a place': (
        <DeviceListItem device={{ ...METER, deviceStatus: 4, locations: undefined }} />
      ),
    }),
  },
  {
    name: 'Files of a device',
    about:
      'Its page has a card for them, which no other opener fills yet. Log in on the app’s own page first.',
    states: () => <OpenFiles />,
  },
]

export const ledger: Section = { name: 'Ledger', folder: 'app/ledger', entries }
