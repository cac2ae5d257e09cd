import { systemAlert } from '@/platform/alerts'
import { watchNotifications } from '@/platform/notifications'
import { pushNotification } from './pushNotification'
import { takeNotices } from './takeNotices'

jest.mock('@/platform/alerts')
jest.mock('@/platform/notifications', () => ({ watchNotifications: jest.fn(() => () => {}) }))

test('a notice waits for its part of the app, and is taken once', () => {
  const openAlarm = jest.fn()
  const openTicket = jest.fn()
  pushNotification.setNotification({ Key: 'Ticket', Value: '15' })
  takeNotices('alarm', openAlarm)
  takeNotices('ticket', openTicket)()
  const end = takeNotices('ticket', openTicket)
  pushNotification.setNotification({ Key: 'Ticket', Value: '16' })
  end()
  expect(openTicket.mock.calls).toEqual([['15'], ['16']])
  expect(openAlarm).not.toHaveBeenCalled()
})

test('a main frame that goes late leaves the listeners of the new one alone', () => {
  const [oldFrame, newFrame] = [jest.fn(), jest.fn()]
  const stop = jest.fn()
  const endOld = takeNotices('ticket', oldFrame)
  pushNotification.addEventListener(oldFrame)
  const endNew = takeNotices('ticket', newFrame)
  jest.mocked(watchNotifications).mockReturnValueOnce(stop)
  pushNotification.addEventListener(newFrame)

  endOld()
  pushNotification.removeEventListener(oldFrame)
  pushNotification.setNotification({ Key: 'Ticket', Value: '17' })
  expect(newFrame).toHaveBeenCalledWith('17')
  expect(stop).not.toHaveBeenCalled()
  endNew()
  pushNotification.removeEventListener(newFrame)
  expect(stop).toHaveBeenCalled()
})

test('asked for by the wrong key, a notice is given up', () => {
  const handler = jest.fn()
  const notice = { Key: 'Ticket', Value: '15' }
  pushNotification.setNotification(notice)
  pushNotification.register('orders', handler)
  expect(handler).toHaveBeenCalledWith(notice)
  expect(pushNotification.getData('ticket')).toBe('15')
  expect(pushNotification.getData('orders')).toBeNull()
  expect(pushNotification.getData('ticket')).toBeNull()
})

test('while the app is in front, the user is asked before anything opens', () => {
  const handler = jest.fn()
  pushNotification.addEventListener(handler)
  const data = { Key: 'Alarm', Value: '9' }
  jest.mocked(watchNotifications).mock.lastCall![0].onArrived({ text: 'Site 3', data })

  const [title, message, buttons] = jest.mocked(systemAlert).mock.lastCall!
  expect([title, message]).toEqual(['您有一条新设备报警', 'Site 3\n是否查看？'])
  expect(handler).not.toHaveBeenCalled()
  buttons!.find(button => button.text === '是')!.onPress!()
  expect(handler).toHaveBeenCalledWith(data)
})
