/*
 * Holds what the pages of a building show: the building itself, the list of industries, and its
 * health and transformer records. The building and the industries are loaded apart and joined only
 * in `buildingSections`, so their answers may come in either order. The health and transformer
 * records share the clauses of `forget`, by which a refused health request clears both.
 */
import { listIn, payloadOf, recordsIn, recordsOf } from '@/app/core/common/actions'
import { failureTable } from '@/app/core/common/failureTable'
import { heldRecord, type Held } from '@/app/core/common/heldRecord'
import { sameId, type Id } from '@/app/core/common/id'
import { reducerOf, type On } from '@/app/core/common/reducerOf'
import { combineSlices, commonReducer } from '@/app/core/common/slices'
import { NO_RIGHT } from '@/app/offline/ticketFailures'
import {
  clearHierarchyCache,
  loadBuilding,
  loadBuildingHealthy,
  loadBuildingTransformer,
  loadIndustry,
  resetHealthyData,
} from '@/app/assets/data/actions/buildingActions'
import {
  documentSection,
  factRow,
  toNodeDetail,
  type InfoRow,
  type InfoSection,
  type NodeDetail,
} from '@/app/assets/data/infoRows'
import type { NodeReply } from '@/app/assets/data/nodeRecords'
import { nodeClauses } from './nodeClauses'
import type { Administrator } from './roomSlice'

type BuildingReply = NodeReply & {
  readonly IndustryId?: Id | null
  readonly Location?: {
    readonly Districts?: readonly string[] | null
    readonly Province?: string | null
  } | null
  /** The storage key of its photo. */
  readonly EncryptLogoKey?: string | null
  readonly Administrators?: readonly Administrator[] | null
}

/**
 * Keeps the reply beside the general detail, because the sections need fields that only a building
 * has, such as its industry and address.
 */
export type BuildingDetail = NodeDetail & {
  /** As the service sent it. */
  readonly data: BuildingReply
}

type Industry = { readonly IndustryId: Id; readonly IndustryName: string }
type IndustryGroup = { readonly ChildrenIndustries?: readonly Industry[] | null }

/**
 * Has neither id nor record, so nothing of the building held before remains.
 */
const FORGOTTEN: Held<never> = { status: 'idle' }

/** One building, as its own page would show it. */
export const heldBuilding = heldRecord(
  loadBuilding,
  {
    idOf: ({ data }) => data.buildingId,
    read(payload): BuildingDetail | undefined {
      const data = payload as BuildingReply | null
      // An empty reply gives no record. The photo's key takes the place of `LogoKey` just for the
      // general detail; `data` stays as it was sent.
      return data ? { ...toNodeDetail({ ...data, LogoKey: data.EncryptLogoKey }), data } : undefined
    },
  },
  on => [...nodeClauses(on, 'building'), on(clearHierarchyCache, () => FORGOTTEN)],
)

/**
 * Each answer replaces the whole list.
 */
const industries = reducerOf<readonly IndustryGroup[]>([], on => [
  on(loadIndustry.answered, (_, action) => recordsOf<IndustryGroup>(payloadOf(action))),
])

export const buildingData = combineSlices({
  building: heldBuilding.slice,
  industry: { reducer: commonReducer(industries, []) },
})

/**
 * Districts are joined by one space and set off from the rest by two: 上海市 and 浦东新区 with 张江路1号 give
 * "上海市 浦东新区  张江路1号".
 */
const addressOf = ({ Location }: BuildingReply): string =>
  `${listIn(Location, 'Districts').join(' ')}  ${Location?.Province ?? ''}`

const contactOf = ({ Id, Title, Name, Email, Telephone }: Administrator): InfoRow => ({
  id: Id,
  title: Title ?? '',
  name: Name,
  email: Email,
  phone: Telephone,
  isNav: true,
  type: 'buildingAdmin',
})

export function buildingSections(
  building: BuildingDetail,
  groups: readonly IndustryGroup[],
): readonly InfoSection[] {
  const { data } = building
  // Industries come nested in groups, while the building has just an id, so the groups are
  // flattened before the search. Until they are loaded this is undefined, and the row shows its
  // title without a value.
  const industry = groups
    .flatMap(group => recordsIn(group, 'ChildrenIndustries'))
    .find(({ IndustryId }) => sameId(IndustryId, data.IndustryId))
  const contacts = recordsIn(data, 'Administrators').map(contactOf)
  const sections: readonly InfoSection[] = [
    {
      key: 'facts',
      data: [
        ...(data.IndustryId ? [{ title: '所属行业', value: industry?.IndustryName }] : []),
        ...(data.Location ? factRow('地址', addressOf(data)) : []),
      ],
    },
    documentSection(building),
    { key: 'contacts', title: '维护负责人', data: contacts },
  ]
  // A section without rows is dropped, heading and all, so callers cannot count on a section being
  // at a fixed place.
  return sections.filter(section => section.data.length > 0)
}

/**
 * Serves two ends: it words the refusal for the user, and in `forget` it tells a refusal, which
 * clears the records, from other failures, which keep them. The ids are compared there too, so a
 * late refusal for another building clears nothing.
 */
const healthFailures = failureTable({ [NO_RIGHT.code]: { alert: NO_RIGHT.text } })

/** Who may not see a building's health keeps nothing of it. */
const forget = (on: On<Held<unknown>>) => [
  on(resetHealthyData, () => FORGOTTEN),
  on(loadBuildingHealthy.failed, (state, action) =>
    healthFailures.meaningOf(action) && sameId(action.hierarchyId, state.id)
      ? { ...state, record: undefined }
      : state,
  ),
]
const idOf = ({ hierarchyId }: { readonly hierarchyId: Id }) => hierarchyId
/**
 * A null answer becomes undefined, which stands for no record.
 */
const read = (payload: unknown) => payload ?? undefined

export const heldHealth = heldRecord(
  loadBuildingHealthy,
  { idOf, read, failures: healthFailures },
  forget,
)
/**
 * Gets no failure table of its own; it loses its record when the health request is refused, not
 * when its own request fails.
 */
export const heldTransformer = heldRecord(loadBuildingTransformer, { idOf, read }, forget)

/** In this order: once the health has restated its failure, nobody can read the code. */
export const buildingHealthy = combineSlices({
  dataTransformer: heldTransformer.slice,
  dataHealthy: heldHealth.slice,
})
