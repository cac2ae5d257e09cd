/*
 * Makes a customer's stocktaking tickets: seven in different states and 26 completed ones going
 * back a month at a time. Each row is given a site in turn, the devices below that site become the
 * assets, and the row's share decides how many of them already carry a check. makeTicket builds
 * the common part of the ticket, to which the assets and the mode are then added.
 */
import dayjs from 'dayjs'
import type { Customer } from '../customers'
import type { Estate } from '../estate'
import type { HierarchyNode } from '../hierarchy'
import { executorsAt, managerAmong } from '../people'
import { newAssetId, newLogId, newTicketId } from '../tickets/ids'
import { makeTicket } from '../tickets/makeTicket'
import { toTicketAsset, type Ticket, type TicketAsset } from '../tickets/ticket'
import { STATE, TYPE } from '../tickets/ticketCodes'
import type { TicketPlan } from '../tickets/ticketRows'
import { CHECK, pictureText, type AssetCheck } from './assetCheck'
import { exampleDraft } from './templates'

type Row = readonly [
  state: TicketPlan['ticketState'],
  /** Days from today. */
  from: number,
  /** Days until it ends. */
  days: number,
  title: string,
  /** The share of the devices that is checked. */
  share: number,
  /** 0 allows to scan, 1 to check by hand. */
  mode: readonly (0 | 1)[],
  reason?: string,
]

const { toDo, inProgress, submitted, rejected, completed, ignored } = STATE

// prettier-ignore
const ROWS: readonly Row[] = [
  [toDo, 0, 6, '季度资产盘点', 0, [0, 1]],
  [inProgress, -1, 6, '年度资产盘点', 0.4, [0, 1]],
  [inProgress, -2, 3, '扫码抽盘', 0.2, [0]],
  [submitted, -4, 3, '月度资产盘点', 0.9, [0, 1]],
  [rejected, -6, 8, '新投运设备盘点', 0.7, [1], '两台断路器未拍照，请补充后重新提交。'],
  [toDo, -9, 6, '备品备件盘点', 0, [0, 1]],
  [ignored, -8, 2, '月度资产盘点', 0, []],
]
/** Enough for a second page of the list. */
const MONTHS_DONE = 26
/**
 * Starts 30 days back and ends at 780, with every device checked.
 */
const DONE = Array.from({ length: MONTHS_DONE }, (_, index): Row => [
  completed,
  -30 * (index + 1),
  4,
  '月度资产盘点',
  1,
  [0, 1],
])
const DEVICES = 36
const PHOTO = pictureText({ key: 'photo-breaker.png', name: '铭牌.png' })

/** Here and there a device is lost, faulty or to be cleared out. */
function checkOf(index: number): AssetCheck {
  // Tested first, so a lost device gets neither tag nor photo: 32 is lost, although 32 % 9 is 5
  // and would otherwise mean a fault.
  if (index % 11 === 10) {
    return { assetPointCheckState: CHECK.lost, assetRemark: '现场未找到', assetTags: [] }
  }
  const assetTags = index % 9 === 5 ? ['Fault'] : index % 9 === 7 ? ['Marked'] : []
  return {
    assetPointCheckState: CHECK.found,
    assetRemark: '',
    assetTags,
    ...(index % 3 === 0 && { assetLogo: PHOTO }),
  }
}

/**
 * A device found on site that the ledger lacks. The site lends its asset data, then the id, name
 * and code are replaced; the draft goes along in the check, as it holds what the ledger needs for
 * a new entry.
 */
function gainedAsset(assetId: string, site: HierarchyNode): TicketAsset {
  const assetInitData = exampleDraft(site, `PY-${assetId.slice(-3)}`, PHOTO)
  const { name: assetName, code } = assetInitData
  const check = { assetPointCheckState: CHECK.gained, assetCode: code, assetLogo: PHOTO }
  return {
    ...toTicketAsset(site, site),
    assetId,
    assetName,
    code,
    extensionProperties: { ...check, assetInitData },
  }
}

/** The stocktakings of a customer, one site each. */
export function makeCounts(estate: Estate, customer: Customer): Ticket[] {
  const nodes = estate.hierarchy(customer.id)
  const places = nodes.filter(({ labels }) => labels.includes('site'))
  const people = executorsAt(estate.users, customer.id)

  return [...ROWS, ...DONE].map((row, index) => {
    const [ticketState, from, days, title, share, mode, reason] = row
    const site = places[index % places.length]!
    const below = new Set([site.id])
    // Collects the whole subtree in one pass: each node whose parent is in the set joins it, and
    // devices alone are kept. This needs parents to come before their children in nodes. The type
    // is tested last, so that rooms and panels join the set as well.
    const devices = nodes.filter(
      ({ id, parentId, type }) => below.has(parentId) && below.add(id) && type === 'sb',
    )
    // The first devices are the checked ones: a share of 0.4 gives 14.4, so places 0 to 14 have a
    // check. A share of 0 gives none.
    const assets = devices.slice(0, DEVICES).map((device, place): TicketAsset => ({
      ...toTicketAsset(device, site),
      code: device.code,
      ...(place < DEVICES * share && { extensionProperties: checkOf(place) }),
    }))
    // Scanning as the sole mode makes a spot check; an empty mode still counts as a stocktaking.
    const ticketType = mode.length === 1 && mode[0] === 0 ? TYPE.spotCheck : TYPE.stocktaking
    const day = dayjs().startOf('day').add(from, 'day')
    const plan = {
      ticketType,
      ticketState,
      title,
      content: '',
      from: '09:00',
      to: '18:00',
      days,
      reason,
    }
    const ticket = makeTicket(plan, day, {
      id: newTicketId(estate, customer.id),
      logId: newLogId(estate, customer.id),
      customerId: customer.id,
      place: site,
      site,
      creator: managerAmong(people),
      executors: people.slice(0, 2),
    })
    // Holds for the shares 0.4, 0.9 and 0.7, so three tickets end with a gained device.
    const isFound = share > 0.3 && ticketState !== completed
    return Object.assign(ticket, {
      assets: isFound ? [...assets, gainedAsset(newAssetId(estate, customer.id), site)] : assets,
      extensionProperties: { objectName: site.name, mode: mode.map(value => ({ value })) },
    })
  })
}
