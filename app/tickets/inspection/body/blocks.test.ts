import type { ServerTicket } from '@/app/offline/records/ticketRecords'
import { conclusionBlock, signatureBlocks, summaryBlock } from './blocks'

const ALL = { mayExecute: true, mayEdit: true, mayApprove: true }

/** What stands below the form: "+" where the user can write or sign. */
function blocksOf(fields: Partial<ServerTicket>, rights = ALL): string[] {
  const order = { Id: 7, ...fields }
  const texts = [summaryBlock(order, rights), conclusionBlock(order, rights)]
  return [
    ...texts.flatMap(block => (block ? [block.title + (block.placeholder ? '+' : '')] : [])),
    ...signatureBlocks(order).map(({ title, picture }) => title + (picture ? '' : '+')),
  ]
}
const FILLED = {
  Summary: 'All well',
  ChiefOperatorConductResult: 'Agreed',
  SignFilePath: 'a',
  ChiefOperatorSignFilePath: 'b',
}
const [SUMMARY, CONCLUSION, ENGINEER, CHIEF] = [
  '设备运行总结',
  '处理情况',
  '巡检工程师签字',
  '值班长签字',
]

test.each<[string, Partial<ServerTicket>, string[]]>([
  ['not begun', { Status: 1 }, [`${SUMMARY}+`]],
  ['sent back', { Status: 9 }, [`${SUMMARY}+`, `${ENGINEER}+`]],
  ['handed in unsigned', { Status: 4 }, [SUMMARY, `${CONCLUSION}+`, `${CHIEF}+`]],
  ['closed', { Status: 3, ...FILLED }, [SUMMARY, CONCLUSION, ENGINEER, CHIEF]],
  ['closed without a word', { Status: 3 }, []],
  ['without an executor', { Status: 5, ...FILLED }, []],
])('%s', (_, fields, blocks) => {
  expect(blocksOf(fields)).toEqual(blocks)
})

test('whoever may only look can read, and writes nothing', () => {
  const reader = { mayExecute: false, mayEdit: false, mayApprove: false }
  expect(blocksOf({ Status: 2, Summary: 'All well' }, reader)).toEqual([SUMMARY, `${ENGINEER}+`])
  expect(blocksOf({ Status: 4, ...FILLED }, reader)).toEqual([SUMMARY, CONCLUSION, ENGINEER, CHIEF])
  // Without the right to change orders, nobody can approve one.
  expect(blocksOf({ Status: 4 }, { ...ALL, mayEdit: false })).toEqual([SUMMARY, `${CHIEF}+`])
})
