import type { CommandBill } from '@/app/bills/data/billRecords'
import { loadPersonData } from '@/app/bills/data/billLists'
import type { ChoiceRequest } from '@/app/bills/shared/BillChoice'
import { commandersOf, workersOf } from '@/app/bills/shared/persons'
import { useListFor } from '@/app/bills/shared/useListFor'
import type { PaperField } from './CommandPaper'
import { EARTHING, reasonsFor, wordsOf } from './commandRules'

type Keep = (changes: Partial<CommandBill>) => void

/** What there is to choose from for each field; undefined for the fields that are no list. */
export function useCommandChoice(bill: CommandBill, isWriting: boolean, keep: Keep) {
  const persons = useListFor(loadPersonData, isWriting ? bill.organizationHierarchyId : undefined)

  return (field: PaperField): ChoiceRequest | undefined => {
    const texts = (title: string, items: readonly string[], source?: typeof persons) => ({
      title,
      items,
      source,
      onPick: (index: number) => keep({ [field]: items[index] }),
      onType: (text: string) => keep({ [field]: text }),
    })
    switch (field) {
      case 'commander':
        return texts('命令者姓名', commandersOf(persons.data), persons)
      case 'commandReceiver':
        return texts('受令者姓名', workersOf(persons.data), persons)
      case 'checkedBy':
        return texts('检查电工姓名', workersOf(persons.data), persons)
      case 'powerOffReason':
        return texts(`${wordsOf(bill).power}原因`, reasonsFor(bill))
      case 'isGroundWireConnected':
        return {
          title: '挂接地线',
          items: EARTHING,
          onPick: index => keep({ isGroundWireConnected: EARTHING[index]!.value }),
        }
      default:
        return undefined
    }
  }
}
