/*
 * Builds the gallery section for older work orders: buttons that open real screens, small marks
 * drawn from fixed props, and a distance row for a fixed site. The buttons need a customer in the
 * Redux store, because the ticket id is worked out from the customer's id. One button passes on
 * that id alone, the other loads the order first.
 */
import { useSelector } from 'react-redux'
import { selectCustomer } from '@/app/core/session/customerSlice'
import { DistanceRow } from '@/app/tickets/detail/body/DistanceRow'
import { askOrder } from '@/app/tickets/detail/loadOrder'
import { openWorkOrder } from '@/app/tickets/detail/openWorkOrder'
import {
  Avatar,
  CheckDot,
  GreenLabel,
  Level,
  Remark,
  Urgency,
} from '@/app/tickets/detail/widgets/ticketBadges'
import { openInspectionCheck } from '@/app/tickets/inspection/body/openInspectionCheck'
import { toast } from '@/app/ui/dialogs/toast'
import { useScene } from '@/app/ui/scene/scene'
import type { Section } from '../entry'
import { Open, Row, say } from '../samples'

/** The local service numbers each customer's work orders alike; this one is an inspection. */
const INSPECTION = 3
const PRESENCE = 3

function OpenOrders() {
  const { navigation } = useScene()
  const customer = useSelector(selectCustomer)
  // Stands after the hooks, so their order stays the same when a customer appears later. Without
  // one there is no id to count from, and nothing is drawn.
  if (!customer) return null
  // Customer 12 gives 12 * 10,000 + 3, so "120003". Customers' ranges stay apart as long as the
  // added number is below 10,000.
  const ticketId = String(Number(customer.Id) * 10_000 + INSPECTION)
  // This screen takes the order itself, not its id, so it opens only once `askOrder` has answered.
  const openChecks = async () =>
    openInspectionCheck(navigation, { order: await askOrder(ticketId), index: PRESENCE })
  return (
    <Row>
      <Open
        text={say('An inspection', '巡检工单')}
        onPress={() => openWorkOrder(navigation, { ticketId })}
      />
      <Open text={say('Some checks of it', '巡检项')} onPress={() => void openChecks()} />
    </Row>
  )
}

export const orderDetail: Section = {
  name: 'Older work orders',
  folder: 'app/tickets/detail',
  entries: [
    {
      name: 'The page of a work order',
      about:
        'A notice opens it, a link or an alarm. No screen opens the page of some checks alone.',
      // An entry with a single state returns the element itself; one with several returns an
      // object keyed by their labels.
      states: () => <OpenOrders />,
    },
    {
      name: 'Marks beside a text',
      about: 'Urgency, priority, a choice, a person, a section and a reviewer’s remark.',
      // Being a function, it calls `say` when the states are asked for, not when the module loads.
      states: () => ({
        Urgency: (
          <Row>
            <Urgency isUrgency />
          </Row>
        ),
        Level: (
          <Row>
            {[3, 2, 1].map(level => (
              <Level key={level} level={level} />
            ))}
          </Row>
        ),
        CheckDot: (
          <Row>
            <CheckDot />
            <CheckDot selected />
          </Row>
        ),
        Avatar: (
          <Row>
            <Avatar name="陈杰" />
            <Avatar imgKey="photo-panel.png" radius={20} />
          </Row>
        ),
        GreenLabel: (
          <Row>
            <GreenLabel title={say('Risks', '风险')} />
          </Row>
        ),
        Remark: (
          <Row>
            <Remark click={() => toast.showInfo(say('Opened', '已打开'), undefined, 1)} />
          </Row>
        ),
      }),
    },
    {
      name: 'The way to a rush repair',
      about: 'Shown to those who travel and hold the right to it, until somebody is there.',
      states: () => <DistanceRow site={{ latitude: 30.9, longitude: 121.9 }} isDriving />,
    },
  ],
}
