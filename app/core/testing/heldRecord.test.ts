import { testRun } from './testRun'
import { failureTable } from '@/app/core/common/failureTable'
import { heldRecord } from '@/app/core/common/heldRecord'
import { event, loads } from '@/app/core/common/requests'

type Panel = { readonly name: string }
const loadPanel = loads('PANEL', (panelId: number) => ({ url: `/panels/${panelId}`, panelId }))
const rename = event<string>('PANEL_RENAMED')

const panel = heldRecord(
  loadPanel,
  {
    idOf: ({ panelId }) => panelId,
    read: payload => payload as Panel,
    failures: failureTable({ '007': { screen: 'No right' } }),
  },
  on => [on(rename, (state, { data: name }) => ({ ...state, record: { name } }))],
)

test('a late answer, and another screen’s record, show nowhere', () => {
  const { ask, state } = testRun(panel.slice)
  const first = ask(loadPanel(1))
  const second = ask(loadPanel(2))
  first.answer({ name: 'One' })
  expect(panel.of(state(), 2)).toMatchObject({ status: 'loading', record: undefined })
  second.answer({ name: 'Two' })
  first.fail({ Error: '007' })
  expect(panel.of(state(), '2')).toMatchObject({ status: 'ready', record: { name: 'Two' } })
  expect(panel.of(state(), 1)).toEqual({ status: 'idle' })
})

test('a failed reload keeps the record, and says why until a load succeeds', () => {
  const { ask, send, state } = testRun(panel.slice)
  ask(loadPanel(1)).answer({ name: 'One' })
  send(rename('Main'))
  expect(ask(loadPanel(1)).fail({ Error: '007' })).toBeNull()
  expect(panel.of(state(), 1)).toMatchObject({
    status: 'failed',
    failure: 'No right',
    record: { name: 'Main' },
  })
  ask(loadPanel(1)).answer({ name: 'One' })
  expect(panel.of(state(), 1).failure).toBeUndefined()
})
