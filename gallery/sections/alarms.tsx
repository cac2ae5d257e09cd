/*
 * Describes two entries: an alarm page in two states, and the filter for older alarms behind a
 * button. The filter's open state isn't kept here: `Owner` puts its drawing function into a shared
 * holder, and `Opened` draws it over the screen.
 */
import { AlarmHead } from '@/app/alarms/older/AlarmHead'
import { AlarmPage } from '@/app/alarms/older/AlarmPage'
import { OlderAlarmFilter } from '@/app/alarms/older/filter/OlderAlarmFilter'
import type { OlderAlarm } from '@/app/alarms/older/olderAlarm'
import { SidePanel } from '@/app/ui/dialogs/SidePanel'
import type { Entry, Section } from '../entry'
import { Owner, Page, Row, say } from '../samples'

/**
 * The actual value of 1318.25 A lies above the threshold of 1250 A. Without `SecureTime` and
 * `SecureUser` it serves as the active alarm.
 */
const TRIP: OlderAlarm = {
  Code: '故障跳闸',
  Level: 3,
  AlarmTime: '2026-07-15T03:04:05',
  Parameter: 'A相电流',
  ActualValue: 1318.25,
  ThresholdValue: 1250,
  Uom: 'A',
  DeviceName: 'AA1 框架断路器',
  Paths: ['AA1 进线柜', '1#低压配电室', '一号厂房'],
  Customer: { Id: 1, Name: '安澜制造' },
  TripDetails: [
    { Key: '跳闸原因', Value: '长延时脱扣' },
    { Key: '跳闸电流', Value: '1318 A' },
  ],
}
/**
 * Differs from `TRIP` in the two added fields alone, so the two pages can be compared directly.
 */
const OVER: OlderAlarm = { ...TRIP, SecureTime: '2026-07-15T03:40:00', SecureUser: '陈杰' }

const entries: readonly Entry[] = [
  {
    name: 'AlarmPage',
    about: 'What a notice opens. The head has the colour of the level; what is over is grey.',
    // Each key passes through to the result and becomes the caption. The height is fixed because
    // `Page` sets none itself.
    states: () =>
      Object.fromEntries(
        Object.entries({ active: TRIP, resolved: OVER }).map(([state, alarm]) => [
          state,
          <Page key={state} style={{ height: 620 }}>
            <AlarmHead alarm={alarm} onBack={() => {}} />
            <AlarmPage alarm={alarm} />
          </Page>,
        ]),
      ),
  },
  {
    name: 'OlderAlarmFilter',
    about: 'Narrows the search for older alarms. The letters at its edge jump through the form.',
    // Panel and filter share one `close`. It only turns `isOpen` to false, so the panel stays
    // mounted and receives `visible` as false.
    states: () => (
      <Row>
        <Owner text={say('Filter', '筛选')}>
          {(isOpen, close) => (
            <SidePanel visible={isOpen} onClose={close}>
              <OlderAlarmFilter onClose={close} />
            </SidePanel>
          )}
        </Owner>
      </Row>
    ),
  },
]

export const alarms: Section = { name: 'Alarms', folder: 'app/alarms', entries }
