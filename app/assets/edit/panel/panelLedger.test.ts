/*
 * Tests how a panel's reply becomes form values and how these become a record again. The cases
 * share one base panel without property groups, over which `start` lays the differences.
 * Installation dates get the most attention, because saving must add or replace them without
 * touching other groups.
 */
import type { PanelReply } from '@/app/assets/data/slices/panelSlice'
import { isComplete, modelsFor, panelRecord, startValues, withBrand } from './panelLedger'
import { PANEL_MODELS } from './panelModels'

const PANEL: PanelReply = {
  Factory: '塔沃电气',
  FactoryType: '1',
  PanelClass: '塔沃低压柜',
  PanelType: '塔沃 TL300 抽屉柜',
}
/**
 * Saving has to overwrite this value but leave the property in its group.
 */
const MADE = { Id: 31, Name: '生产日期', Value: '2020-05-01' }
const PLACE = { Id: 8, Name: '位置信息', Properties: [{ Id: 81, Name: '楼层', Value: '1' }] }

const start = (panel: Partial<PanelReply> = {}) => startValues('AA1', { ...PANEL, ...panel })
/**
 * Differs from the date in MADE, so an old value left in place would show.
 */
const DATES = { createDate: '2021-01-02', runDate: '2021-03-04' }

/** "name: value" of all properties, by their group. */
const saved = (PropertyGroups: PanelReply['PropertyGroups']) => {
  // The same groups feed the start values and the record, as when nothing has changed in between.
  const panel = { ...PANEL, PropertyGroups }
  return panelRecord({ ...start(panel), ...DATES }, panel).PropertyGroups.map(
    ({ Id, Properties }) => [
      Id,
      ...(Properties ?? []).map(({ Name, Value }) => `${Name}: ${Value}`),
    ],
  )
}
const BOTH = ['生产日期: 2021-01-02', '运行日期: 2021-03-04']

// Without an installation group, a new one with Id 1 goes to the end. An existing one keeps its Id
// 3 and its place, and gains only the date it lacks.
test.each([
  ['without groups', null, [[1, ...BOTH]]],
  [
    'with other groups only',
    [PLACE],
    [
      [8, '楼层: 1'],
      [1, ...BOTH],
    ],
  ],
  [
    'with one of the dates',
    [{ Id: 3, Name: '安装信息', Properties: [MADE] }, PLACE],
    [
      [3, ...BOTH],
      [8, '楼层: 1'],
    ],
  ],
])('a panel %s saves both dates, and all else as it was', (_, groups, expected) => {
  expect(saved(groups)).toEqual(expected)
})

test('the dates are read where they are saved', () => {
  // The group is found by name, though it comes second and has no Id. An empty text is no valid
  // day and reads as null.
  const groups = [PLACE, { Name: '安装信息', Properties: [MADE, { Name: '运行日期', Value: '' }] }]
  expect(start({ PropertyGroups: groups })).toMatchObject({
    createDate: '2020-05-01',
    runDate: null,
  })
})

test('another brand has types and models of its own', () => {
  const { type, model } = start()
  // A reply without FactoryType gives brand null, the one case in which choosing the first brand
  // keeps type and model.
  const unbranded = start({ FactoryType: null })
  expect({ ...unbranded, ...withBrand(unbranded, '塔沃电气') }).toMatchObject({
    brand: 1,
    type,
    model,
  })
  expect(withBrand(unbranded, '非塔沃电气')).toEqual({ brand: 2, type: null, model: null })
  expect(withBrand(start(), '非塔沃电气')).toEqual({ brand: 2, type: null, model: null })
  // This type belongs to the other brand's list and has no entry in PANEL_MODELS, so no models are
  // found.
  expect(modelsFor({ ...start(), type: '低压柜' })).toEqual([])
  expect(Object.values(PANEL_MODELS).map(({ length }) => length)).toEqual([5, 3, 7, 9, 3])
})

test.each([
  ['all of it', {}, true],
  ['a maker of blanks', { factory: ' ' }, false],
  ['no model', { model: null }, false],
  ['no model, of another brand', { model: null, brand: 2 }, true],
])('a form with %s', (_, news, expected) => {
  // DATES is needed because the base panel has no groups: both dates would be null and no case
  // could be complete.
  expect(isComplete({ ...start(), ...DATES, ...news })).toBe(expected)
})
