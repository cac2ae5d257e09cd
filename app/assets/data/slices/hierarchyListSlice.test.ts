/*
 * Tests the flat list of rows that is made from the tree of a building: opening and closing,
 * searching, adding and deleting, and the tree of a scanned node. Every test loads the same small
 * building and mostly compares a line of names, in which "+" marks a closed row. That line is
 * computed from the flags of the rows, so it follows the state after each action.
 */
import { testRun } from '@/app/core/testing/testRun'
import {
  changeAssetExpand,
  changeHierarchySearch,
  loadHierarchyByBuildingId,
} from '@/app/assets/data/actions/buildingActions'
import { deleteLogbookCircle } from '@/app/assets/data/actions/circuitActions'
import { addLogbookDevice } from '@/app/assets/data/actions/deviceActions'
import { addLogbookPanel, delLogbookPanel } from '@/app/assets/data/actions/panelActions'
import { hierarchyList } from './hierarchyListSlice'
import type { TreeNode } from './hierarchyRows'

/** The id says where a node stands: 12 in 1. */
const node = (Id: number, Name: string, Type: number, ...Children: TreeNode[]): TreeNode => ({
  Id,
  Name,
  Type,
  Children,
  ParentId: Math.floor(Id / 10),
})
/**
 * The building itself does not become a row. Ids carry the parent: 111 stands in 11, as 111 / 10
 * rounds down to 11.
 */
const BUILDING = node(
  0,
  'Mill',
  2,
  node(1, 'Room', 3, node(11, 'Panel', 4, node(111, 'Circuit', 200, node(1111, 'Meter', 5)))),
  node(2, 'Attic', 3, node(21, 'Spare', 4)),
)

/**
 * The flags mean different things by level. For a room, with showType 3, isFolder says that it is
 * closed; for a deeper row isFolder says that it is hidden, and isSubFolder that it is closed.
 */
function open(isFromScan = false) {
  const run = testRun(hierarchyList)
  run.ask(loadHierarchyByBuildingId(7, isFromScan)).answer(BUILDING)
  /** The rows in sight; those that are closed end in "+". */
  const shown = () =>
    (run.state().data ?? [])
      .filter(({ showType, isFolder, searchHide }) => (showType === 3 || !isFolder) && !searchHide)
      .map(({ Name, showType, isFolder, isSubFolder }) =>
        (showType === 3 ? isFolder : isSubFolder) ? `${Name}+` : Name,
      )
      .join(' ')
  const fold = (name: string, type: boolean) => {
    // The index counts all rows, hidden ones included, not just those in sight. A type of true
    // closes the row and false opens it.
    const index = run.state().data!.findIndex(({ Name }) => Name === name)
    run.send(changeAssetExpand({ index, type }))
    return shown()
  }
  return { ...run, shown, fold }
}

test('what is opened shows what stands in it, closed', () => {
  const { shown, fold } = open()
  expect(shown()).toBe('Room Panel+ Attic Spare+')
  expect(fold('Panel', false)).toBe('Room Panel Circuit+ Attic Spare+')
  expect(fold('Circuit', false)).toBe('Room Panel Circuit Meter+ Attic Spare+')
  expect(fold('Meter', true)).toContain('Meter+')
  expect(fold('Room', true)).toBe('Room+ Attic Spare+')
  // Closing a room also closes what stands in it, so Panel comes back closed although it was open
  // before.
  expect(fold('Room', false)).toBe('Room Panel+ Attic Spare+')
})

test('a search shows what it finds, with all around it', () => {
  const { shown, send } = open()
  send(changeHierarchySearch('METER', false))
  expect(shown()).toBe('Room Panel Circuit Meter')
  send(changeHierarchySearch('att', false))
  expect(shown()).toBe('Attic Spare')
  // Clearing the search does not restore the earlier folding; every row is left open.
  send(changeHierarchySearch('', false))
  expect(shown()).toBe('Room Panel Circuit Meter Attic Spare')
})

test('added and deleted nodes come and go in their places', () => {
  const { ask, shown, state } = open()
  ask(addLogbookPanel({ ParentId: 1 })).answer({ Id: 12, Name: 'Box', ParentId: 1 })
  expect(shown()).toBe('Room Panel+ Box+ Attic Spare+')
  expect(state().panelCount).toBe(2)
  // A device in a circuit lies one level below it, at 6 under 5, and goes behind the devices that
  // are already there.
  ask(addLogbookDevice({ ParentId: 111 })).answer({ Id: 1112, Name: 'Relay', ParentId: 111 })
  expect(
    state()
      .data?.map(({ Name, showType }) => `${Name} ${showType}`)
      .slice(2, 5),
  ).toEqual(['Circuit 5', 'Meter 6', 'Relay 6'])

  ask(deleteLogbookCircle(111)).answer(true)
  ask(delLogbookPanel(21)).answer(true)
  // The circuit has taken Meter and Relay with it, and Spare has also left the Children of Attic.
  expect(state().data?.map(({ Name }) => Name)).toEqual(['Room', 'Panel', 'Box', 'Attic'])
  expect(state().data?.[3]?.Children).toEqual([])
})

test('the tree of a scanned node stands open, beside that of the building', () => {
  const { state } = open(true)
  expect(state().data).toBeNull()
  expect(state().scanData?.every(({ isFolder, isSubFolder }) => !isFolder && !isSubFolder)).toBe(
    true,
  )
})
