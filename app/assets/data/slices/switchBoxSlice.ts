/*
 * Holds distribution boxes and, apart from them, the buildings that they hang in. Each comes by
 * its own request, but both are held under the id of the box, so one id finds the two.
 * switchBoxSections joins them for the screen and also works while the building is unknown.
 */
import { listIn } from '@/app/core/common/actions'
import { heldRecord, type Held } from '@/app/core/common/heldRecord'
import type { Id } from '@/app/core/common/id'
import { combineSlices } from '@/app/core/common/slices'
import {
  getBuildingInfo,
  loadSwitchBoxDetail,
  updateLogbookSwitchBox,
} from '@/app/assets/data/actions/panelActions'
import {
  factRow,
  parentSection,
  toNodeDetail,
  type InfoSection,
  type NodeDetail,
} from '@/app/assets/data/infoRows'
import type { NodeReply } from '@/app/assets/data/nodeRecords'
import { changed, nodeClauses } from './nodeClauses'
import { nodeFailures } from './nodeFailures'

export type SwitchBoxReply = NodeReply & {
  readonly Id: Id
  readonly Number?: string | null
  readonly Location?: string | null
  readonly LocationImages?: readonly string[] | null
}

type Building = { readonly Name?: string | null }

export type SwitchBoxDetail = NodeDetail & {
  /** The record as it came, for its editor. */
  readonly boxData: SwitchBoxReply
  /** Pictures of the place, by storage key. */
  readonly locationImages: readonly string[]
}

const toSwitchBox = (reply: SwitchBoxReply, before?: SwitchBoxDetail): SwitchBoxDetail => ({
  ...toNodeDetail(reply, before),
  boxData: reply,
  locationImages: listIn(reply, 'LocationImages'),
})

export function switchBoxSections(
  box: SwitchBoxDetail,
  building: Building | undefined,
): readonly InfoSection[] {
  const { Number: number, Location } = box.boxData
  // Building 'Mill' and place 'Floor 2' give 'Mill Floor 2'. A part that is missing is dropped
  // with its space, and without both the value is ''.
  const value = [building?.Name, Location].filter(Boolean).join(' ')
  const hasPictures = box.locationImages.length > 0
  // The row appears when there is a text or a picture, but opens only when there are pictures.
  const place = { title: '配电箱位置', value, type: 'location', isNav: hasPictures } as const
  return [
    {
      key: 'facts',
      data: [...factRow('资产编号', number), ...(value || hasPictures ? [place] : [])],
    },
    parentSection(box, ['room']),
  ]
}

/**
 * After an edit, the fields that were sent are laid over boxData and the whole record is rebuilt,
 * so locationImages follows the edited fields too.
 */
const heldBox = heldRecord(
  loadSwitchBoxDetail,
  {
    idOf: ({ body }) => body.panelId,
    read: (reply, _, before?: SwitchBoxDetail) =>
      reply ? toSwitchBox(reply as SwitchBoxReply, before) : undefined,
    failures: nodeFailures,
  },
  on => [
    ...nodeClauses(on, 'switch_box'),
    on(updateLogbookSwitchBox.answered, (state, { body }) =>
      changed(state, body.Id, box => toSwitchBox({ ...box.boxData, ...body }, box)),
    ),
  ],
)

/** It comes by itself, before or after the box. */
const heldBuilding = heldRecord(getBuildingInfo, {
  idOf: ({ body }) => body.panelId,
  // A null reply becomes undefined, the sign for no record.
  read: reply => (reply as Building | null) ?? undefined,
  failures: nodeFailures,
})

export const switchBoxData = combineSlices({ box: heldBox.slice, building: heldBuilding.slice })
type State = { readonly box: Held<SwitchBoxDetail>; readonly building: Held<Building> }

export const switchBoxOf = ({ box }: State, id: Id) => heldBox.of(box, id)
/**
 * Gives the record without its status, so the caller cannot tell a building that is still loading
 * from one that failed to load.
 */
export const buildingOf = ({ building }: State, id: Id) => heldBuilding.of(building, id).record
