import { screen, waitFor } from '@testing-library/react-native'
import { FROM_WORK, POWER_OFF, type OperationBill } from '@/app/bills/data/billRecords'
import { defaultFetch } from '@/app/core/net/networkClient'
import { keptDraft } from '@/app/core/session/keptDrafts'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import { draftNameOf } from './operationEditor'
import { OperateBillPage } from './OperateBillPage'

jest.mock('@/app/core/net/networkClient', () => ({ defaultFetch: jest.fn() }))

const NEW: OperationBill = { ticketType: FROM_WORK, workTicketId: 5, operationType: POWER_OFF }

test.each([
  ['goes once the work bill has it', 'dry', ''],
  ['stays with what was changed since', 'fog', 'fog'],
])('a new bill whose saving the app did not survive %s', async (_, comment, shown) => {
  const answers: Readonly<Record<string, unknown>> = {
    info: { id: 5, workTicketOperationList: [{ id: 6, operationType: POWER_OFF }] },
    view: { ...NEW, id: 6, comment: 'dry' },
  }
  jest
    .mocked(defaultFetch)
    .mockImplementation(async ({ url }) => answers[url.split('/').at(-2)!] as never)
  const draft = { edits: { comment }, known: { comment: ['', 'dry'] }, sentBy: 'an earlier run' }
  await keptDraft('1', draftNameOf(NEW)).keep(draft)

  const user = { Id: 1, PrivilegeCodes: { customer_display: ['7104'] } }
  const { scene } = renderWithStore(props => <OperateBillPage {...props} initData={NEW} />, {
    user,
  })
  await waitFor(() => expect(scene.hideHud).toHaveBeenCalled())
  expect(screen.getByTestId('bills.comment').props.value).toBe(shown)
})
