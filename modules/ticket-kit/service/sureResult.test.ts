import { connect } from '@/app/core/testing/connect'
import { localStr } from '@/app/core/texts/localization'
import type { ApiResult } from './restClient'
import { sureResult } from './sureResult'

const LOST: ApiResult = { code: -1, msg: 'No network' }
const REFUSED: ApiResult = { code: '10020', msg: 'It has changed.' }
const DONE: ApiResult = { code: '0', data: 'found' }

beforeAll(connect)
beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation())

test.each<[string, ApiResult, () => Promise<unknown>, ApiResult]>([
  ['a refusal needs no look', REFUSED, () => Promise.reject(REFUSED), REFUSED],
  ['what is there counts as done', LOST, async () => 'found', DONE],
  ['what is not there has failed', { code: 502 }, async () => undefined, { code: 502 }],
  [
    'without a look, it may be done',
    LOST,
    () => Promise.reject(LOST),
    { code: -1, msg: localStr('app_maybe_done') },
  ],
  ['an ended session is said as such', LOST, () => Promise.reject({ code: 401 }), { code: 401 }],
])('%s', async (key, answer, find, expected) => {
  expect(await sureResult<unknown>({ key, send: async () => answer, find })).toEqual(expected)
})
