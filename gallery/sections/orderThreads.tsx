/*
 * Opens the logs or the messages of one work order from two gallery buttons. The ticket id comes
 * from the customer in the Redux store, and both buttons share one path: load the order, derive
 * its trace data, then open the thread with them.
 */
import { useSelector } from 'react-redux'
import { selectCustomer } from '@/app/core/session/customerSlice'
import { askOrder } from '@/app/tickets/detail/loadOrder'
import { orderTrace } from '@/app/tickets/data/orderTrace'
import { openTicketLogs } from '@/app/tickets/detail/threads/openTicketLogs'
import { openTicketMessages } from '@/app/tickets/detail/threads/openTicketMessages'
import { useScene } from '@/app/ui/scene/scene'
import type { Section } from '../entry'
import { Open, Row, say } from '../samples'

/** The local service numbers each customer's work orders alike; this one is being carried out. */
const UNDER_WAY = 2

function OpenThreads() {
  const { navigation } = useScene()
  const customer = useSelector(selectCustomer)
  if (!customer) return null
  // Stays a number here: customer 12 gives 120002.
  const ticketId = Number(customer.Id) * 10_000 + UNDER_WAY
  // Typed by one opener, so another fits only if it can take the same arguments.
  const open = async (openThread: typeof openTicketLogs) => {
    // The trace is made from the loaded order, so the thread has to wait for the answer.
    const traceAddLogData = orderTrace(await askOrder(ticketId))
    openThread(navigation, { ticketId, canEdit: true, traceAddLogData })
  }
  return (
    <Row>
      <Open text={say('Work logs', '工单日志')} onPress={() => void open(openTicketLogs)} />
      <Open text={say('Messages', '工单留言')} onPress={() => void open(openTicketMessages)} />
    </Row>
  )
}

export const orderThreads: Section = {
  name: 'Order threads',
  folder: 'app/tickets/detail/threads',
  entries: [
    {
      name: 'Logs and messages of an older work order',
      about: 'No screen opens them yet. Log in on the app’s own page first.',
      states: () => <OpenThreads />,
    },
  ],
}
