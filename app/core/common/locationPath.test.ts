/*
 * Checks the walk up the parents, with ids given as numbers and as texts.
 */
import { locationFinder } from './locationPath'

test('a path leads from the top down to the node, whatever the list holds', () => {
  const namesOf = locationFinder([
    { id: '3', parentId: 2, name: 'Panel' },
    { id: 2, parentId: 1, name: 'Room' },
    { id: 1, parentId: 0, name: 'Site' },
    { id: 8, parentId: 9, name: 'Ring A' },
    { id: 9, parentId: 8, name: 'Ring B' },
  ])
  expect(namesOf(3)).toEqual(['Site', 'Room', 'Panel'])
  // 8 leads to 9, and 9 back to 8, where the walk stops; reversed, 9 comes first.
  expect(namesOf('8')).toEqual(['Ring B', 'Ring A'])
  expect(namesOf(undefined)).toEqual([])
})
