import { recordsIn, recordsOf } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import { loadsFresh, writes } from '@/app/core/common/requests'
import { holds } from '@/app/core/net/holds'
import { defaultFetch } from '@/app/core/net/networkClient'
import type { Find } from '@/app/core/net/sureWrite'
import { contentOfPanel, type PanelLedgerRecord } from '@/app/assets/data/ledgerRecords'
import type { LogbookHierarchyNode, PanelEnvironment } from '@/app/assets/data/nodeRecords'
import { loadHierarchyByBuildingId } from './buildingActions'
import { askNode, findRemoved, sureEdit, sureValues } from './lostAnswers'

// Panels, and distribution boxes, which the service keeps among the panels

/** Some requests are sent with the id as their body, too. */
const ofPanel = (panelId: Id) => ({
  url: `/qoxapi/api/panel/${encodeURIComponent(panelId)}`,
  body: { panelId },
})

/** A record that its editor has made. */
type Draft = Readonly<Record<string, unknown>>

export const loadPanelDetail = loadsFresh('PANEL_LOAD', ofPanel)

export const savePanelEnv = writes('PANEL_SAVE_ENV', (body: PanelEnvironment) => ({
  url: '/qoxapi/api/panel/environment/save',
  body,
  ...sureValues(ofPanel(body.PanelId), body),
}))

/** The readings of a panel's sensors now; `Count` says how many times they have been asked for. */
export const getPanelSensorTemp = loadsFresh(
  'PANEL_GET_SENSORS_TEMP',
  (panelId: Id, ParamUniqueIds: readonly Id[], Count: number) => ({
    url: '/qoxapi/api/data/realtime/get/v2',
    body: { ParamUniqueIds, Count, DeviceId: 0 },
    panelId,
  }),
)

export const getPanelSensorHistory = loadsFresh('PANEL_GET_SENSORS_HISTORY', (body: Draft) => ({
  url: '/qoxapi/api/data/historical',
  body,
}))

export const addLogbookPanel = writes('LOGBOOK_ADD_PANEL', (body: Draft) => ({
  url: '/qoxapi/api/panel/manaualcreate',
  body,
}))

type EditedPanel = PanelLedgerRecord & { readonly Id: Id; readonly ParentId?: Id | null }

export const updateLogbookPanel = writes('LOGBOOK_UPDATE_PANEL', (body: EditedPanel) => ({
  url: '/qoxapi/api/panel/manaualupdate',
  body,
  ...sureEdit(ofPanel(body.Id), contentOfPanel(body)),
}))

export const delLogbookPanel = writes('LOGBOOK_DEL_PANEL', (id: Id) => ({
  url: `/qoxapi/api/panel/delete/${encodeURIComponent(id)}`,
  body: { id },
  find: findRemoved(ofPanel(id)),
}))

export const loadSwitchBoxDetail = loadsFresh('SWITCH_BOX_LOAD', ofPanel)

/** The building that a box stands in. */
export const getBuildingInfo = loadsFresh('BUILDING_INFO_LOAD', (panelId: Id) => ({
  url: `${ofPanel(panelId).url}/belongingbuilding`,
  body: { panelId },
}))

/** What the editor of a distribution box saves. */
export type BoxRecord = {
  readonly Name: string
  readonly Number: string
  readonly Location: string
  /** Storage keys. */
  readonly LocationImages: readonly string[]
  readonly LogoKey?: string | null
}
export type NewBox = BoxRecord & { readonly ParentId: Id }
type EditedBox = BoxRecord & { readonly ParentId?: Id | null; readonly Id: Id }

export const updateLogbookSwitchBox = writes('LOGBOOK_UPDATE_SWITCH_BOX', (body: EditedBox) => ({
  url: '/qoxapi/api/Panel/update',
  body,
  ...sureEdit(ofPanel(body.Id), body),
}))

type MadeBox = { readonly Id: Id }
type Parent = { readonly Children?: readonly LogbookHierarchyNode[] | null }

/** Looks below its parent for a box as it was sent: the phone knows no id of it. */
export const findNewBox =
  (sent: NewBox): Find<MadeBox> =>
  async () => {
    const tree = await askNode(loadHierarchyByBuildingId(sent.ParentId, true))
    const alike = recordsOf<Parent>([tree].flat())
      .flatMap(parent => recordsIn(parent, 'Children'))
      .filter(({ Name }) => holds(Name, sent.Name))
    for (const { Id } of alike) {
      const box = await askNode(ofPanel(Id))
      if (holds(box, sent)) return box as MadeBox
    }
    return undefined
  }

export const addLogbookSwitchBox = writes('LOGBOOK_ADD_SWITCH_BOX', (body: NewBox) => ({
  url: '/qoxapi/api/Panel/createDistributionBox',
  body,
  find: findNewBox(body),
  async amend({ Id }: MadeBox): Promise<MadeBox> {
    const edited = updateLogbookSwitchBox({ ...body, Id })
    await defaultFetch({ url: edited.url, verb: 'post', body: edited.body })
    return edited.body
  },
}))
