import { onAppEvent } from '@/app/core/common/appEvents'
import { sendNotificateUpdate } from './noticeUpdates'

test('a burst of notices is one piece of news for each kind', () => {
  jest.useFakeTimers()
  const heard: string[] = []
  onAppEvent('notificateAlarmUpdate', () => heard.push('alarm'))
  onAppEvent('notificateTicketUpdate', () => heard.push('ticket'))
  for (const kind of ['alarm', 'ticket', 'alarm'] as const) sendNotificateUpdate(kind)
  jest.advanceTimersByTime(3001)
  sendNotificateUpdate('alarm')
  expect(heard).toEqual(['alarm', 'ticket', 'alarm'])
  jest.useRealTimers()
})
