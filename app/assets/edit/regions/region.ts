import { chinaDistricts, type District } from './chinaDistricts'

/** The names of a province, a city and a district; the last two can be empty. */
export type Region = readonly [province: string, city: string, district: string]

/** Stored without a city, since the whole of each is one. */
const CITIES: Readonly<Record<string, string>> = {
  北京市: '北京城区',
  上海市: '上海城区',
  天津市: '天津城区',
}
const CHONGQING = '重庆市'

const below = (place: District | undefined, name: string) =>
  place?.districts.find(each => each.name === name)

/** Where nothing is below a place, its column has one empty choice. */
const namesIn = (place: District | undefined): readonly string[] =>
  place?.districts.length ? place.districts.map(({ name }) => name) : ['']

/** What each column of the picker offers. */
export function columnsFor([province, city]: Region): readonly (readonly string[])[] {
  const held = below(chinaDistricts, province)
  return [namesIn(chinaDistricts), namesIn(held), namesIn(below(held, city))]
}

/** With another name in one column; the columns behind it begin anew. */
export function withName(region: Region, column: number, name: string): Region {
  const next = region.map((each, index) => (index < column ? each : '')) as [string, string, string]
  next[column] = name
  for (let index = column + 1; index < next.length; index += 1) {
    next[index] = columnsFor(next)[index]?.[0] ?? ''
  }
  return next
}

export const firstRegion = (): Region =>
  withName(['', '', ''], 0, chinaDistricts.districts[0]!.name)

/** As the picker knows a stored region: with its city. */
export function withCity([province, city, district]: Region): Region {
  if (city) return [province, city, district]
  if (province !== CHONGQING) return [province, CITIES[province] ?? '', district]
  const [inner, outer] = below(chinaDistricts, CHONGQING)?.districts ?? []
  return [province, (below(inner, district) ? inner : outer)?.name ?? '', district]
}

export const toStore = ([province, city, district]: Region): Region => [
  province,
  province in CITIES ? '' : city,
  district,
]
