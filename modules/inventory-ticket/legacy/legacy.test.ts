import { getUriHmac } from '@/app/core/net/signature'
import { testReply } from '@/app/core/net/testReply'
import { secureStore } from '@/app/core/session/secureStore'
import { downloadFile as download, pathIn } from '@/platform/files'
import { http } from '@/platform/http'
import { downloadFile } from './documents'
import { legacyMiddleware } from './legacyMiddleware'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

beforeEach(() => secureStore.setToken('dssession=7;'))

test.each([
  ['answered', testReply({ Error: '0', Result: 5 }), { response: { Error: '0', Result: 5 } }],
  ['failed', testReply('<html>', 403), { error: { Error: '403', Result: false } }],
])('a request that is %s', async (type, reply, outcome) => {
  await secureStore.setName('li&x=1')
  jest.mocked(http).mockResolvedValueOnce(reply)
  const next = jest.fn()
  const call = { url: 'assets', body: { id: 7 }, types: ['asked', 'answered', 'failed'] }
  await legacyMiddleware({ dispatch: jest.fn(), getState: jest.fn() })(next)(call)
  expect(next.mock.calls).toEqual([[{ ...call, type: 'asked' }], [{ ...call, type, ...outcome }]])

  const { url, headers = {}, body } = jest.mocked(http).mock.lastCall![0]
  expect(url).toMatch(/^https:\/\/cloud\.amperio\.example\/api\/assets\?.*&username=li%26x%3D1$/)
  expect(headers).toMatchObject({
    'quarn-token': 'dssession=7;',
    hmac: getUriHmac(url, Number(headers.timestamp), 'post', body),
  })
})

test('a document loads once, and none outside its folder', async () => {
  const plan = { DocumentName: 'plan.pdf', DocumentId: 7 }
  const path = pathIn('media', '7.pdf')
  expect([await downloadFile(plan), await downloadFile(plan)]).toEqual([path, path])
  expect(await downloadFile({ ...plan, OssKey: '../session' })).toBeNull()
  expect(jest.mocked(download).mock.calls).toEqual([
    [
      expect.objectContaining({
        url: 'https://cloud.amperio.example/api/tickets/docs/7.pdf',
        headers: expect.objectContaining({ 'quarn-token': 'dssession=7;' }),
      }),
    ],
  ])
})
