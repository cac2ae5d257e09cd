/*
 * Checks that a type in second place, like logSection here, is not found, and that empty sections
 * and a missing list are tolerated.
 */
import { findSectioniIndexByType } from './sections'

test('a section is found by its first item', () => {
  const sections = [[], [{ secType: 'envSection' }, { secType: 'logSection' }], [{}]]
  expect(findSectioniIndexByType(sections, 'envSection')).toBe(1)
  expect(findSectioniIndexByType(sections, 'logSection')).toBe(-1)
  expect(findSectioniIndexByType(undefined, 'logSection')).toBe(-1)
})
