/*
 * Checks which rows a search leaves of the tree below site 3, and that the walk ends when parents
 * run in a circle. Node 2 lies beside the site, so no expected list holds it.
 */
import type { HierarchyNode } from '@/app/core/session/commonSlice'
import { rowsBelow, searchRows } from './assetRows'

const node = (id: number, parentId: number, name: string): HierarchyNode => ({ id, parentId, name })
const NODES = [
  node(1, 0, 'Plant'),
  node(2, 1, 'Other site'),
  node(3, 1, 'Site'),
  node(31, 3, 'Room'),
  node(32, 31, 'Panel A'),
  node(33, 32, 'Meter'),
  node(34, 31, 'Panel B'),
  node(35, 34, 'Breaker'),
  node(36, 34, 'Meter'),
  node(37, 3, 'Roof'),
]
const idsOf = (rows: ReturnType<typeof rowsBelow>) => rows.map(row => row.node.id)

test.each([
  ['', [31, 32, 33, 34, 35, 36, 37]],
  // With what is in it, and what it is in.
  [' panel b', [31, 34, 35, 36]],
  ['METER', [31, 32, 33, 34, 36]],
  ['roof', [37]],
  ['pump', []],
])('what a search for "%s" shows of a site', (text, ids) => {
  expect(idsOf(searchRows(rowsBelow('3', NODES), text))).toEqual(ids)
})

test('nodes that lie in each other end the list', () => {
  // Visiting 5 gives 6, and visiting 6 gives 5; the children of 5 have been taken out of the map
  // by then, so the walk stops at [6, 5].
  expect(idsOf(rowsBelow(5, [node(5, 6, 'A'), node(6, 5, 'B')]))).toEqual([6, 5])
})
