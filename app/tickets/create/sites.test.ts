import type { EditedTicket, TicketForm } from '@/app/tickets/data/formRecords'
import { rangeOf, sitesToChoose } from './sites'

const SITE = { id: 3, name: 'Plant 1', templateId: 2, labels: ['site'], privilege: true }
const NODES = [{ id: 1, name: 'All', privilege: true }, SITE, { ...SITE, id: 4, privilege: false }]

test('only sites with a right to them are offered', () => {
  expect(sitesToChoose(NODES)).toEqual([SITE])
})

const asset = { assetId: 31, locationId: 9, locationName: 'Plant 9', locationType: 2 }
const belowSite = [{ id: 31, parentId: 9, name: 'Fan' }]

test.each<[string, EditedTicket, Partial<TicketForm>, unknown]>([
  ['its own', { id: 7, objectId: '3' }, { assets: [asset] }, [3, 3]],
  ['its asset’s, in an older record', { id: 7 }, { assets: [{ ...asset, locationId: 3 }] }, [3, 3]],
  ['not known yet', { id: 7, objectId: 9 }, { assets: [asset] }, undefined],
  ['outside the hierarchy', { id: 7, objectId: 9 }, { assets: [asset], belowSite }, [9, 1]],
  ['no site without assets', { id: 7, objectId: 9 }, { assets: [], belowSite }, undefined],
])('where the assets of a work order are chosen: %s', (_, ticket, form, expected) => {
  const range = rangeOf({ ticket }, form as TicketForm, NODES)
  expect(range && [range.site.id, range.nodes.length]).toEqual(expected)
})
