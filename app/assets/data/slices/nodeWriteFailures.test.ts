import { addLogbookCircle } from '@/app/assets/data/actions/circuitActions'
import { addLogbookDevice } from '@/app/assets/data/actions/deviceActions'
import { delLogbookPanel, updateLogbookSwitchBox } from '@/app/assets/data/actions/panelActions'
import { updateLogbookRoom } from '@/app/assets/data/actions/roomActions'
import { NO_RIGHT } from '@/app/offline/ticketFailures'
import { restateNodeWrite } from './nodeWriteFailures'

test.each([
  ['a room or a floor', updateLogbookRoom, '050001201005', '配电室或楼层名称重复'],
  ['a box', updateLogbookSwitchBox, '050001201005', '配电箱名称重复'],
  ['a new device', addLogbookDevice, '050001201005', '名称重复'],
  ['a circuit too many', addLogbookCircle, '050001201006', '回路数量达到上限'],
  ['a panel that holds devices', delLogbookPanel, '050001201007', '请移除所有子节点后重试'],
  ['a right that was taken', delLogbookPanel, NO_RIGHT.code, NO_RIGHT.text],
])('%s', (_, { failed }, code, text) => {
  expect(restateNodeWrite({ ...failed, error: { Error: code } })).toBe(text)
})

test.each([
  ['a bare status', { httpStatus: 502 }, 'Unknown Error'],
  ['a node that is gone', { Error: '404' }, 'This place or device no longer exists.'],
  ['an ended session', { Error: '401' }, '401'],
  ['a reason in words', { Message: 'Name too long' }, 'Name too long'],
])('a refused change is never silent: %s', (_, error, text) => {
  expect(restateNodeWrite({ ...updateLogbookRoom.failed, error })).toBe(text)
})
