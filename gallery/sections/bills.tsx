import { useSelector } from 'react-redux'
import { openCommandBill } from '@/app/bills/command/openCommandBill'
import { COMMAND, POWER_OFF, POWER_ON } from '@/app/bills/data/billRecords'
import { findBill, workBills } from '@/app/bills/data/changeBill'
import { operationOfWork } from '@/app/bills/operation/newOperationBill'
import { openOperationBill } from '@/app/bills/operation/openOperationBill'
import { Cell, LabelCell, Value } from '@/app/bills/shared/paper'
import { CircuitPickerModal } from '@/app/bills/widgets/CircuitPickerModal'
import { ListSelectModal } from '@/app/bills/widgets/ListSelectModal'
import { Table } from '@/app/bills/widgets/Table'
import { selectCustomer } from '@/app/core/session/customerSlice'
import { useScene } from '@/app/ui/scene/scene'
import type { Entry, Section } from '../entry'
import { Open, Owner, Page, Row, say } from '../samples'

/** The work bill with which the local service begins has this place among its customer's bills. */
const WORK_BILL = 2

/** Log in on the app's own page first. */
function OpenBills() {
  const { navigation } = useScene()
  const customerId = useSelector(selectCustomer).Id
  const open = (commandTicketType: number, operationType: number) => () =>
    openCommandBill(navigation, { initData: { commandTicketType, operationType } })
  const openOfWork = async () => {
    const bill = await findBill(workBills, Number(customerId) * 1000 + WORK_BILL)
    if (bill) openOperationBill(navigation, { initData: operationOfWork(bill, POWER_OFF) })
  }
  return (
    <Row>
      <Open text={say('Order to switch off', '停电命令')} onPress={open(COMMAND, POWER_OFF)} />
      <Open text={say('Application to switch on', '送电申请')} onPress={open(2, POWER_ON)} />
      <Open text={say('Operation for work', '工作停电操作')} onPress={() => void openOfWork()} />
    </Row>
  )
}

const MEMBERS = ['陆文斌', '汤海涛', '袁丽华', '钱永康']
const ROOMS = [
  {
    id: 1,
    name: '10kV高压配电室',
    children: [
      { id: 11, name: '1#变压器回路', serialNumber: 'AH4' },
      { id: 12, name: '2#变压器回路', serialNumber: 'AH5' },
    ],
  },
  { id: 2, name: '1#低压配电室', children: null },
]

const entries: readonly Entry[] = [
  {
    name: 'New bills',
    about: 'A command bill is opened by notices; nothing but this page begins a new one.',
    states: () => <OpenBills />,
  },
  {
    name: 'Table',
    about: 'Paper with ruled cells, whose widths are twelfths of the page.',
    states: () => (
      <Page style={{ padding: 16 }}>
        <Table grid="2;4;2;4;2;10">
          <LabelCell text="盘号" />
          <Cell>
            <Value label="盘号" text="AH4" />
          </Cell>
          <LabelCell text="回路" />
          <Cell>
            <Value label="回路" onPress={() => {}} />
          </Cell>
          <LabelCell text="原因" />
          <Cell>
            <Value label="原因" text="检修" />
          </Cell>
        </Table>
      </Page>
    ),
  },
  {
    name: 'ListSelectModal',
    about: 'One choice, or several that are ticked.',
    states: () => (
      <Row>
        <Owner text={say('Members', '工作班人员')}>
          {(isOpen, close) =>
            isOpen && (
              <ListSelectModal
                title="选择工作班人员"
                items={MEMBERS}
                multi
                sel={MEMBERS.slice(1, 2)}
                onItemClick={() => {}}
                onCancel={close}
              />
            )
          }
        </Owner>
      </Row>
    ),
  },
  {
    name: 'CircuitPickerModal',
    about: 'The circuits of a substation by room.',
    states: () => (
      <Row>
        <Owner text={say('Circuits', '回路')}>
          {(isOpen, close) =>
            isOpen && (
              <CircuitPickerModal
                title="选择回路"
                assets={ROOMS}
                select={ROOMS[0]!.children!.slice(0, 1)}
                onMultiSelect={() => {}}
                onCancel={close}
              />
            )
          }
        </Owner>
      </Row>
    ),
  },
]

export const bills: Section = { name: 'Bills', folder: 'app/bills', entries }
