import { listIn } from '@/app/core/common/actions'
import { toStore, type Region } from './region'

/** Where a building stands, under the names of the service. */
export type BuildingLocation = {
  readonly Latitude?: number | null
  readonly Longitude?: number | null
  /** The street and the number, whatever its name says. */
  readonly Province?: string | null
  /** The names of the province, the city and the district. */
  readonly Districts?: readonly string[] | null
}

export type SavedLocation = BuildingLocation & {
  readonly loc: { readonly latitude: number; readonly longitude: number }
}

export function regionIn(location: BuildingLocation): Region | undefined {
  const [province, city = '', district = ''] = listIn(location, 'Districts')
  return province ? [province, city, district] : undefined
}

export function withAddress(
  location: BuildingLocation,
  region: Region,
  address: string,
): SavedLocation {
  const { Latitude, Longitude } = location
  const loc =
    Latitude && Longitude
      ? { latitude: Latitude, longitude: Longitude }
      : { latitude: 0, longitude: 0 }
  return { ...location, Province: address, Districts: toStore(region), loc }
}

const SHORTEST = 5

/** Letters and digits alone lead nobody to a building. */
export const isAddressTooShort = (address: string): boolean =>
  (address.match(/[\u4e00-\u9fa5]/g) ?? []).length < SHORTEST
