/*
 * Checks that a building's page joins answers that come separately, and that a refusal to show its
 * health also removes the transformer record.
 */
import { testRun } from '@/app/core/testing/testRun'
import {
  loadBuilding,
  loadBuildingHealthy,
  loadBuildingTransformer,
  loadIndustry,
} from '@/app/assets/data/actions/buildingActions'
import {
  buildingData,
  buildingHealthy,
  buildingSections,
  heldBuilding,
  heldHealth,
  heldTransformer,
} from './buildingSlice'

test('a building shows its industry, whichever answer comes first', () => {
  const { ask, state } = testRun(buildingData)
  // The sections are worked out anew at each call, so an industry that arrives later shows up.
  const facts = () => {
    const { building, industry } = state()
    const [section] = buildingSections(heldBuilding.of(building, 1).record!, industry)
    return section!.data.map(({ value }) => value)
  }
  const Location = { Districts: ['上海市', '浦东新区'], Province: '张江路1号' }
  ask(loadBuilding(1)).answer({ IndustryId: 31, Location })
  // The industry has its row already, without a value, because the building names an id that no
  // group explains yet.
  expect(facts()).toEqual([undefined, '上海市 浦东新区  张江路1号'])
  const industry = { IndustryId: 31, IndustryName: '电子' }
  ask(loadIndustry()).answer([{ ChildrenIndustries: null }, { ChildrenIndustries: [industry] }])
  expect(facts()[0]).toBe('电子')
})

test('who may no longer see the health of a building keeps nothing of it', () => {
  const { ask, state } = testRun(buildingHealthy)
  ask(loadBuildingHealthy(1)).answer({ Score: 80 })
  ask(loadBuildingTransformer(1)).answer({ Load: 0.6 })
  const held = () => [
    heldHealth.of(state().dataHealthy, 1).record,
    heldTransformer.of(state().dataTransformer, 1).record,
  ]
  ask(loadBuildingHealthy(1)).fail({ Error: '500' })
  // A plain failure keeps what was loaded before.
  expect(held()).toEqual([{ Score: 80 }, { Load: 0.6 }])
  ask(loadBuildingHealthy(1)).fail({ Error: '040001307022' })
  // Only the health request was refused, yet both records go.
  expect(held()).toEqual([undefined, undefined])
})
