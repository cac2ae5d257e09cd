import { DeviceListItem } from '@/app/ledger/devices/DeviceListItem'
import type { Entry, Section } from '../entry'
import { say } from '../samples'

const METER = {
  id: 1,
  deviceName: say('Power meter AH1', 'AH1 电力仪表'),
  deviceCode: 'DLYB-0001',
  deviceStatus: 0,
  locations: say('Hall 1 / High voltage room', '一号厂房/10kV高压配电室'),
}

const entries: readonly Entry[] = [
  {
    name: 'DeviceListItem',
    about: 'A device of the ledger, for a list of devices.',
    states: () => ({
      'in use': <DeviceListItem device={METER} onPress={() => {}} />,
      'without a place': (
        <DeviceListItem device={{ ...METER, deviceStatus: 4, locations: undefined }} />
      ),
    }),
  },
]

export const ledger: Section = { name: 'Ledger', folder: 'app/ledger', entries }
