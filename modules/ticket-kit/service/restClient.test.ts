import { http } from '@/platform/http'
import { onAppEvent } from '@/app/core/common/appEvents'
import { beginSession } from '@/app/core/session/sessionEpoch'
import { createModuleSession } from './moduleSession'
import { createRestClient } from './restClient'
import { calcSignature } from '@/app/core/net/signature'
import { testReply } from '@/app/core/net/testReply'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))
const send = jest.mocked(http)

const session = createModuleSession()
const request = createRestClient({
  session,
  addressOf: (host, path) => host + path,
  localStr: key => key,
  sessionEvent: 'TICKET_ABNORMAL_INIT_OK',
})
const configure = () =>
  session.configure({
    host: 'https://cloud.example/bff/zt/rest/',
    sysId: 128,
    userId: 7,
    customerId: 3,
    token: 'dssession=old;',
    tokenKey: 'Cookie',
    hierarchyId: null,
    prod: '',
  })

test('without a session nothing is sent', async () => {
  await expect(request('ticket/detail', { id: 1 })).resolves.toEqual({
    code: -1,
    msg: 'lang_network_error',
  })
  expect(send).not.toHaveBeenCalled()
})

test.each([
  ['{"userId":7,"id":1,"sysId":128,"customerId":3}', { userId: 90, id: 1 }],
  ['[{"ticketId":"1"}]', [{ ticketId: '1' }]],
])('sends and signs %s', async (body, given) => {
  configure()
  send.mockResolvedValue(testReply('{"code":"0","data":5}'))
  await expect(request('ticket/start', given)).resolves.toEqual({ code: '0', data: 5 })
  const url = 'https://cloud.example/bff/zt/rest/ticket/start'
  expect(send).toHaveBeenLastCalledWith({
    url,
    method: 'post',
    body,
    headers: expect.objectContaining({
      Generic_field: '3',
      cookie: 'dssession=old;',
      'X-Signature': calcSignature(url, body),
    }),
  })
})

test.each([
  [204, '', 204, 'lang_server_error'],
  [401, '{}', 401, 'lang_http_401'],
  [502, '<html>', 502, 'lang_server_error'],
  [400, '<html>', -1, 'lang_network_error'],
  [200, 'null', -1, 'lang_network_error'],
  [400, '{"code":"10010","msg":"gone"}', '10010', 'gone'],
])('status %i with the body "%s" gives the code %s', async (status, text, code, msg) => {
  configure()
  send.mockResolvedValue(testReply(text, status))
  await expect(request('ticket/detail')).resolves.toEqual({ code, msg })
})

test.each([
  ['a=1, dssession=new; Path=/', 'dssession=new;', 1],
  ['dssession=new', 'dssession=new', 1],
  ['dssession=; Max-Age=0', null, 1],
  ['other=1;', 'dssession=old;', 0],
])('the cookie "%s" leaves the session "%s"', async (setCookie, cookie, events) => {
  configure()
  const heard = jest.fn()
  const stop = onAppEvent('TICKET_ABNORMAL_INIT_OK', heard)
  send.mockResolvedValue(testReply('{"code":"0"}', 200, setCookie))
  await request('ticket/detail')
  stop()
  expect(session.current().cookie).toBe(cookie)
  expect(heard).toHaveBeenCalledTimes(events)
})

test('a reply to the last user does not replace the session of the next', async () => {
  configure()
  send.mockImplementation(async () => {
    beginSession()
    return testReply('{"code":"0"}', 200, 'dssession=last;')
  })
  await request('ticket/detail')
  expect(session.current().cookie).toBe('dssession=old;')
})
