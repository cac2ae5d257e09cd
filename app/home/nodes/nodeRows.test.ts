/*
 * Checks which places `nodeRows` lists, in what order and how deep, using one small tree for
 * folding and searching.
 */
import type { HierarchyNode } from '@/app/core/session/commonSlice'
import { nodeRows } from './nodeRows'

const site = (id: number, parentId: number, name: string): HierarchyNode => ({
  id,
  parentId,
  name,
  labels: ['site'],
})
/**
 * "Room" lies below a site without being one, and "Empty" has no site below it; neither may
 * appear.
 */
const NODES: readonly HierarchyNode[] = [
  { id: 0, name: 'All' },
  { id: 1, parentId: 0, name: 'Mill' },
  { id: 2, parentId: 1, name: 'North' },
  site(3, 2, 'Hall A'),
  site(4, 1, 'Hall B'),
  { id: 5, parentId: 3, name: 'Room' },
  { id: 6, name: 'Empty' },
]

test.each<[string, string, number[], string[]]>([
  ['sites below what lies above them', '', [], ['All', 'Mill', ' North', '  Hall A', ' Hall B']],
  ['a folded branch', '', [2], ['All', 'Mill', ' North', ' Hall B']],
  ['a match brings its branch', 'Hall A', [], ['All', 'Mill', ' North', '  Hall A']],
  ['no match', 'Room', [], []],
])('%s', (_, text, folded, names) => {
  const rows = nodeRows(NODES, text, new Set(folded))
  // Leading blanks stand for depth: "Hall A" at depth 2 gets two. "Mill" gets none, as node 0 adds
  // no level.
  expect(rows.map(({ node, depth }) => ' '.repeat(depth) + node.name)).toEqual(names)
})
