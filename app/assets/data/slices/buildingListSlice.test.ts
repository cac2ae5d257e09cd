/*
 * Runs the building list through its loads, folding, searches, additions and refusals, and reads
 * back just the names in sight. Each test starts from the same three buildings of two customers,
 * so section 0 is Acme and section 1 is Brook.
 */
import { testRun } from '@/app/core/testing/testRun'
import {
  changeMyAssetExpand,
  createBuilding,
  deleteBuilding,
  filterAssetByKeyWord,
  loadMyAssets,
} from '@/app/assets/data/actions/buildingActions'
import { assetData } from './buildingListSlice'

/**
 * The customer's name serves as its id too, which is what the sections are grouped by.
 */
const building = (Id: number, Name: string, CustomerName: string) => ({
  Id,
  Name,
  CustomerName,
  CustomerId: CustomerName,
})

function open() {
  const run = testRun(assetData)
  run
    .ask(loadMyAssets({}))
    .answer([
      building(1, 'Mill', 'Acme'),
      building(2, 'Tower', 'Brook'),
      building(3, 'Annex', 'Acme'),
    ])
  // One text for each section; a closed section has no rows and gives an empty text.
  const namesOf = (rows: readonly (readonly { readonly Name?: string | null }[])[]) =>
    rows.map(each => each.map(({ Name }) => Name).join())
  return {
    ...run,
    all: () => namesOf(run.state().realData),
    found: () => namesOf(run.state().filterRealData),
  }
}

test('buildings stand by customer, and a keyword finds both', () => {
  const { send, all, found } = open()
  expect(all()).toEqual(['Mill,Annex', 'Tower'])
  // The index may come as text or as a number, since the reducer converts it.
  send(changeMyAssetExpand({ index: '1', isFolder: true }))
  expect(all()).toEqual(['Mill,Annex', ''])

  send(filterAssetByKeyWord('TOWER'))
  // Brook was closed above, but a new keyword opens a customer that is found through its
  // buildings.
  expect(found()).toEqual(['Tower'])
  // Found by its name, a customer is closed until somebody opens it.
  send(filterAssetByKeyWord('acme'))
  expect(found()).toEqual([''])
  send(changeMyAssetExpand({ index: 0, isFolder: false }))
  expect(found()).toEqual(['Mill,Annex'])
})

test('a new building is scrolled to, whether the keyword finds it or not', () => {
  const { ask, send, state, found } = open()
  send(filterAssetByKeyWord('tow'))
  ask(createBuilding({ CustomerName: 'Brook' }, 1)).answer({ Id: 4, Name: 'Town hall' })
  // Town hall matches, so the index counts the rows found: two of them, the last at 1.
  expect([found(), state().scrollToIndex]).toEqual([['Tower,Town hall'], 1])
  ask(createBuilding({}, 0)).answer({ Id: 5, Name: 'Shed' })
  // Acme is not among the found sections, so the index counts its whole list: Mill, Annex, Shed.
  expect([found(), state().scrollToIndex]).toEqual([['Tower,Town hall'], 2])
})

test('who may see no buildings any more keeps none', () => {
  const { ask, all } = open()
  const remove = deleteBuilding(1, { rowId: 1, sid: 0 }, 'Mill')
  expect(ask(remove).fail({ Error: '050001201012' })).toContain('建筑"Mill"')
  // Only the last three characters, 007, choose this text.
  expect(ask(remove).fail({ Error: '050001201007' })).toBe('请移除所有子节点后重试')
  ask(loadMyAssets({})).fail({ Error: '500' })
  // An ordinary failure leaves both sections standing; only the refusal below empties the list.
  expect(all()).toHaveLength(2)
  ask(loadMyAssets({})).fail({ Error: '040001307022' })
  expect(all()).toEqual([])
})
