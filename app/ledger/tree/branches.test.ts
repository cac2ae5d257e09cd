/*
 * Checks the order and depth of the branches built from flat rows, and what remains of them when
 * some are folded.
 */
import { branchesOf, unfolded } from './branches'

type Row = readonly [id: number, parentId: number | undefined]
const treeOf = (...rows: readonly Row[]) =>
  branchesOf(rows.map(([id, parentId]) => ({ id, parentId })))
/**
 * Writes one dash per level, so '--3' is node 3 at depth 2.
 */
const drawn = (branches: ReturnType<typeof branchesOf>) =>
  branches.map(({ node, depth }) => `${'-'.repeat(depth)}${node.id}`)

// Nodes that no path from parent 0 reaches are left out, as are 2 and 3 in the circle, which name
// each other.
test.each<[string, readonly Row[], readonly string[]]>([
  [
    'parents come last',
    [
      [3, 2],
      [2, 1],
      [1, 0],
    ],
    ['1', '-2', '--3'],
  ],
  [
    'siblings keep their order',
    [
      [1, 0],
      [9, 1],
      [4, 1],
      [5, 9],
    ],
    ['1', '-9', '--5', '-4'],
  ],
  [
    'no parent at all is no root',
    [
      [1, undefined],
      [2, 1],
    ],
    [],
  ],
  [
    'a circle ends',
    [
      [1, 0],
      [2, 3],
      [3, 2],
    ],
    ['1'],
  ],
  [
    'a node with the number of no parent',
    [
      [0, 0],
      [1, 0],
    ],
    ['0', '1'],
  ],
])('%s', (_, rows, lines) => {
  expect(drawn(treeOf(...rows))).toEqual(lines)
})

test('folding hides all below, and unfolding shows it as it was folded', () => {
  const tree = treeOf([1, 0], [2, 1], [3, 2], [4, 1], [5, 0])
  expect(drawn(unfolded(tree, new Set([2])))).toEqual(['1', '-2', '-4', '5'])
  // Node 1 has three branches below it, so 2, 3 and 4 are skipped and the fold of 2 makes no
  // difference.
  expect(drawn(unfolded(tree, new Set([1, 2])))).toEqual(['1', '5'])
})
