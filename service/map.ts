/*
 * Imitates a map's web service with plain arithmetic, without any map data. `createMap` registers
 * the paths, and each request passes a check for its key before its handler reads the points as
 * "longitude,latitude" text. Handlers keep no state, so the same query gives the same answer every
 * time. A point that can't be read is answered with status '0' in the body, not with an HTTP
 * error.
 */
import Fastify, { type FastifyInstance } from 'fastify'

type Query = Readonly<Record<string, string | undefined>>
type Point = readonly [longitude: number, latitude: number]

const STREETS = ['科苑路', '张江路', '临港大道', '人民路', '环湖东路']
/**
 * Used for longitude and latitude alike.
 */
const METRES_PER_DEGREE = 111_000
/**
 * Metres per second, as is `DRIVING`.
 */
const WALKING = 1.3
const DRIVING = 9

const good = (fields: object) => ({ status: '1', info: 'OK', infocode: '10000', ...fields })
const bad = (info: string) => ({ status: '0', info })

/**
 * Missing text gives null, because the second number is then undefined and not finite.
 */
function readPoint(text: string | undefined): Point | null {
  const [longitude, latitude] = (text ?? '').split(',').map(Number)
  return Number.isFinite(longitude) && Number.isFinite(latitude) ? [longitude!, latitude!] : null
}

const writePoint = ([longitude, latitude]: Point) =>
  `${longitude.toFixed(6)},${latitude.toFixed(6)}`

/**
 * Two points 0.01 degrees of latitude apart give 0.01 × 111,000 × 1.3 = 1443 metres: 1110 seconds
 * on foot, 160 by car.
 */
function route({ origin, destination }: Query, metresPerSecond: number) {
  const [from, to] = [readPoint(origin), readPoint(destination)]
  if (!from || !to) return bad('INVALID_PARAMS')
  // Streets are about a third longer than the straight line.
  const distance = Math.hypot(to[0] - from[0], to[1] - from[1]) * METRES_PER_DEGREE * 1.3
  const path = {
    distance: String(Math.round(distance)),
    duration: String(Math.round(distance / metresPerSecond)),
  }
  return good({ route: { origin, destination, paths: [path] } })
}

function addressOf(point: Point) {
  // `Math.abs` keeps the remainder from being a negative index. 121.47,31.23 gives 152700, hence
  // the first street and house number 601.
  const number = Math.abs(Math.round(point[0] * 1000) + Math.round(point[1] * 1000))
  const street = STREETS[number % STREETS.length]!
  return {
    formatted_address: `上海市浦东新区${street}${(number % 900) + 1}号`,
    addressComponent: { province: '上海市', city: [], district: '浦东新区', township: street },
  }
}

/** The map's web service: its answers have the right form, and nothing to do with real places. */
export function createMap(): FastifyInstance {
  const host = Fastify()
  // A non-empty `key` is enough; its value is not compared with anything.
  const answer = (path: string, reply: (query: Query) => object) =>
    host.get<{ Querystring: Query }>(path, ({ query }) =>
      query.key ? reply(query) : bad('INVALID_USER_KEY'),
    )

  // The conversion is a constant shift: "121.47,31.23" becomes "121.474600,31.227900".
  answer('/v3/assistant/coordinate/convert', ({ locations }) => {
    const point = readPoint(locations)
    if (!point) return bad('INVALID_PARAMS')
    return good({ locations: writePoint([point[0] + 0.0046, point[1] - 0.0021]) })
  })
  answer('/v3/direction/walking', query => route(query, WALKING))
  answer('/v3/direction/driving', query => route(query, DRIVING))
  answer('/v3/geocode/regeo', ({ location }) => {
    const point = readPoint(location)
    return point ? good({ regeocode: addressOf(point) }) : bad('INVALID_PARAMS')
  })
  answer('/v3/geocode/geo', ({ address = '' }) => {
    // Only the length of the address counts: 25 characters give 121.45,31.22, and an empty address
    // gives 121.4,31.1.
    const place: Point = [121.4 + (address.length % 20) / 100, 31.1 + (address.length % 13) / 100]
    return good({ geocodes: [{ formatted_address: address, location: writePoint(place) }] })
  })
  return host
}
