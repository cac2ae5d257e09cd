import { readPoint, writePoint, type Point } from './mapPoint'
import { askMap, findInReply } from './mapRequest'

/** The parts of an address, such as province and district, as the map service names them. */
type AddressComponent = Readonly<Record<string, unknown>>

type AddressAnswer = {
  readonly regeocode?: {
    /** A list where the service knows none, or several. */
    readonly formatted_address?: string | readonly string[]
    readonly addressComponent?: AddressComponent
  }
}

export type Address = {
  readonly address: string | null
  readonly addressComponent?: AddressComponent
  /** The point that was asked about. */
  readonly lat: Point['latitude']
  readonly lon: Point['longitude']
}

/** The address as the service gives it. */
export type AddressFromGPS = {
  readonly address?: string | readonly string[]
  readonly addressComponent: AddressComponent
}

const ADDRESS_FAILED = '获取地址信息失败'

/** The address at a point of the map, within 500 metres. */
export async function findAddress(point: Point): Promise<Address> {
  const asked = askMap<AddressAnswer>('/v3/geocode/regeo', key => ({
    output: 'json',
    location: writePoint(point),
    key,
    radius: '500',
  }))
  try {
    const { formatted_address, addressComponent } = await findInReply(
      asked,
      reply => {
        if (__DEV__) console.info('Address', reply)
        return reply.regeocode
      },
      ADDRESS_FAILED,
    )
    const address = [formatted_address].flat()[0] || null
    return { address, addressComponent, lat: point.latitude, lon: point.longitude }
  } catch {
    throw ADDRESS_FAILED
  }
}

export const findAddressFromGPS = (point: Point): Promise<AddressFromGPS> =>
  findInReply(
    askMap<AddressAnswer>('/v3/geocode/regeo', key => ({
      location: writePoint(point),
      output: 'json',
      key,
    })),
    ({ regeocode: { formatted_address, addressComponent } = {} }) =>
      addressComponent && { address: formatted_address, addressComponent },
    '转换GPS定位为地址出错',
  )

export type Geocode = { readonly location?: string }

/** The first place that has this address; a city narrows the search. */
export const findPlace = (address: string, city?: string) =>
  findInReply(
    askMap<{ readonly geocodes?: readonly Geocode[] }>('/v3/geocode/geo', key => ({
      address,
      ...(city !== undefined && { city }),
      output: 'json',
      key,
    })),
    ({ geocodes }) => {
      const record = geocodes?.[0]
      return record?.location ? { ...readPoint(record.location), record } : undefined
    },
    '转换地址信息为GPS定位出错',
  )
