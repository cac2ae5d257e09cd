import { readPoint, writePoint, type Point, type TextPoint } from './mapPoint'
import { askMap, complain, findInReply } from './mapRequest'

const CONVERSION_FAILED = '坐标转换失败'

/** A position of the phone in the map's own coordinates. */
export const convertPoint = (point: Point): Promise<TextPoint> =>
  findInReply(
    askMap<{ readonly locations: string }>('/v3/assistant/coordinate/convert', key => ({
      locations: writePoint(point),
      coordsys: 'gps',
      output: 'json',
      key,
    })),
    reply => readPoint(reply.locations),
    '坐标转换出错',
  )

export type RouteRequest = {
  readonly startPos: Point
  readonly endPos: Point
  /** Which of the two come from the phone and are converted first: 1 start, 2 end, 3 both. */
  readonly posType?: number
}

/** Metres and seconds, as the service writes them. */
export type Route = { readonly distance: string; readonly duration: string }

async function convertEnds({ startPos, endPos, posType = 0 }: RouteRequest) {
  try {
    return await Promise.all([
      posType === 1 || posType === 3 ? convertPoint(startPos) : startPos,
      posType === 2 || posType === 3 ? convertPoint(endPos) : endPos,
    ])
  } catch {
    complain('No route', CONVERSION_FAILED)
    throw CONVERSION_FAILED
  }
}

export async function findRoute(
  kind: 'walking' | 'driving',
  request: RouteRequest,
): Promise<Route> {
  const [start, end] = await convertEnds(request)
  const reply = await askMap<{ readonly route: { readonly paths: readonly [Route] } }>(
    `/v3/direction/${kind}`,
    key => ({ origin: writePoint(start), destination: writePoint(end), key }),
  )
  if (reply.status !== '1') throw reply.info
  const { distance, duration } = reply.route.paths[0]
  return { distance, duration }
}
