import type { Id } from '@/app/core/common/id'

export type Building = {
  readonly Id: Id
  readonly Name?: string | null
  readonly CustomerId: Id
  readonly CustomerName?: string | null
}

/** The buildings of one customer. */
export type CustomerSection = {
  readonly customerId: Id
  readonly customerName?: string | null
  readonly isHeader: true
  /** Its buildings are hidden. */
  readonly isFolder: boolean
  readonly rowIndex: number
  readonly data: readonly Building[]
}

type Rows = readonly Building[]

export type BuildingLists = {
  readonly data: readonly CustomerSection[] | null
  /** The buildings in sight, a list for each section. */
  readonly realData: readonly Rows[]
  readonly keyword: string
  /** The same of the sections in which the keyword was found. */
  readonly filterSection: readonly CustomerSection[]
  readonly filterRealData: readonly Rows[]
  /** The row, in its section, that a building was just added as. */
  readonly scrollToIndex?: number
}

const NONE: Rows = []

/** One section a customer, in the order in which they first come. */
export function sectionsOf(buildings: readonly Building[]): readonly CustomerSection[] {
  const byCustomer = new Map<string, Building[]>()
  for (const building of buildings) {
    const customer = String(building.CustomerId)
    const own = byCustomer.get(customer) ?? []
    own.push(building)
    byCustomer.set(customer, own)
  }
  return [...byCustomer.values()].map((data, rowIndex) => ({
    customerId: data[0]!.CustomerId,
    customerName: data[0]!.CustomerName,
    isHeader: true,
    isFolder: false,
    rowIndex,
    data,
  }))
}

const contains = (name: string | null | undefined, needle: string): boolean =>
  (name ?? '').toLowerCase().includes(needle)

type Options = {
  /** The keyword is new: a customer found by name is closed, one found by its buildings is open. */
  readonly resetsFolding?: boolean
  /** The section that has a new building at its end. */
  readonly grown?: number
}

/** Puts the sections in, and what is in sight of them. */
export function withSections<S extends BuildingLists>(
  state: S,
  sections: readonly CustomerSection[],
  { resetsFolding = false, grown }: Options = {},
): S {
  const needle = state.keyword.toLowerCase()
  const isSearching = needle.trim() !== ''
  const found = sections.map(section => {
    const isNamed = contains(section.customerName, needle)
    const rows = isNamed ? section.data : section.data.filter(({ Name }) => contains(Name, needle))
    const isListed = isSearching && (isNamed || rows.length > 0)
    const isFolder = resetsFolding && isListed ? isNamed : section.isFolder
    return { isListed, section: { ...section, isFolder }, rows: isFolder ? NONE : rows }
  })
  const listed = found.filter(({ isListed }) => isListed)
  const data = found.map(({ section }) => section)
  const inGrown = grown === undefined ? undefined : found[grown]
  const grownRows = inGrown?.isListed ? inGrown.rows : inGrown?.section.data
  return {
    ...state,
    data,
    realData: data.map(section => (section.isFolder ? NONE : section.data)),
    filterSection: listed.map(({ section }) => section),
    filterRealData: listed.map(({ rows }) => rows),
    ...(grownRows && { scrollToIndex: Math.max(0, grownRows.length - 1) }),
  }
}
