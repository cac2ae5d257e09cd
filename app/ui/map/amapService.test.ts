import { testReply } from '@/app/core/net/testReply'
import { http } from '@/platform/http'
import { appInfo } from '@/app/core/session/appInfo'
import {
  calcDriving,
  calcWalking,
  convertGPSLocationToAMap,
  getAddressByLocation,
  getAddressFromGPS,
  getGPSFromAddress,
  getGPSFromAddressAndCity,
} from './amapService'

jest.mock('@/platform/http')

const HOST = 'https://restapi.amap.com/v3'
const site = { latitude: 31.2, longitude: 121.5 }
const home = { latitude: '31.1', longitude: '121.4' }
const refused = { status: '0', info: 'INVALID_USER_KEY' }
const converted = { status: '1', locations: '121.6,31.3' }
const route = { status: '1', route: { paths: [{ distance: '1200', duration: '900', steps: [] }] } }

const answers: Record<string, object | Error> = {}
const asked = () => jest.mocked(http).mock.calls.map(([{ url }]) => url.replace(HOST, ''))
const info = jest.spyOn(appInfo, 'get')
const warnings = jest.spyOn(console, 'warn').mockImplementation()

beforeEach(() => {
  jest.mocked(http).mockReset()
  info.mockReturnValue({ gaodeKey: 'map key' } as ReturnType<typeof appInfo.get>)
  Object.assign(answers, { convert: converted, walking: route, driving: route })
  jest.mocked(http).mockImplementation(async ({ url }) => {
    const answer = answers[url.match(/(\w+)\?/)?.[1] ?? '']
    if (answer instanceof Error) throw answer
    return testReply(answer)
  })
})

/** What the callbacks heard: exactly one of them, once. */
const outcome = (start: (onResult: (r: unknown) => void, onError: (e: unknown) => void) => void) =>
  new Promise(resolve =>
    start(
      result => resolve({ result }),
      reason => resolve({ reason }),
    ),
  )

test('a position of the phone becomes one of the map, as texts', async () => {
  expect(await outcome((...tell) => convertGPSLocationToAMap(site, ...tell))).toEqual({
    result: { latitude: '31.3', longitude: '121.6' },
  })
  expect(asked()).toEqual([
    '/assistant/coordinate/convert?locations=121.5,31.2&coordsys=gps&output=json&key=map%20key',
  ])
})

test.each([
  [undefined, '121.5,31.2', '121.4,31.1', 1],
  [1, '121.6,31.3', '121.4,31.1', 2],
  [2, '121.5,31.2', '121.6,31.3', 2],
  [3, '121.6,31.3', '121.6,31.3', 3],
])('a route with posType %p', async (posType, origin, destination, requests) => {
  const request = { startPos: site, endPos: home, posType }
  expect(await outcome((...tell) => calcWalking(request, ...tell))).toEqual({
    result: { distance: '1200', duration: '900' },
  })
  expect(asked()).toHaveLength(requests)
  expect(asked().at(-1)).toBe(
    `/direction/walking?origin=${origin}&destination=${destination}&key=map%20key`,
  )
})

test('a route that fails says why', async () => {
  const drive = (posType: number) =>
    outcome((...tell) => calcDriving({ startPos: site, endPos: home, posType }, ...tell))
  answers.driving = refused
  expect(await drive(0)).toEqual({ reason: 'INVALID_USER_KEY' })
  answers.driving = { status: '1', route: { paths: [] } }
  expect(await drive(0)).toEqual({ reason: expect.any(TypeError) })
  answers.convert = new Error('Network request failed')
  expect(await drive(3)).toEqual({ reason: '坐标转换失败' })
})

test.each([
  ['科苑路1号', '科苑路1号'],
  [['科苑路1号', '科苑路2号'], '科苑路1号'],
  [[], null],
])('the formatted address %p is read as %p', async (formatted_address, address) => {
  const addressComponent = { city: '上海市' }
  answers.regeo = { status: '1', regeocode: { formatted_address, addressComponent } }
  expect(await outcome((...tell) => getAddressByLocation(site, ...tell))).toEqual({
    result: { address, addressComponent, lat: 31.2, lon: 121.5 },
  })
  expect(asked()).toEqual([
    '/geocode/regeo?output=json&location=121.5,31.2&key=map%20key&radius=500',
  ])
  expect(await outcome((...tell) => getAddressFromGPS(site, ...tell))).toEqual({
    result: { address: formatted_address, addressComponent },
  })
})

test('an address is found on the map, and can’t add to the query', async () => {
  const place = { location: '121.6,31.3', level: '门牌号' }
  answers.geo = { status: '1', geocodes: [place] }
  const point = { latitude: '31.3', longitude: '121.6' }
  expect(await outcome((...tell) => getGPSFromAddress('a&key=b', ...tell))).toEqual({
    result: point,
  })
  expect(await outcome((...tell) => getGPSFromAddressAndCity('a', 'b', ...tell))).toEqual({
    result: { ...point, address: place },
  })
  expect(asked()).toEqual([
    '/geocode/geo?address=a%26key%3Db&output=json&key=map%20key',
    '/geocode/geo?address=a&city=b&output=json&key=map%20key',
  ])
  answers.geo = { status: '1', geocodes: [] }
  expect(await outcome((...tell) => getGPSFromAddress('a', ...tell))).toEqual({
    reason: answers.geo,
  })
})

test('without a key nothing is sent, and with one it is never logged', async () => {
  answers.regeo = refused
  await outcome((...tell) => getAddressByLocation(site, ...tell))
  for (const known of [null, { gaodeKey: '' } as ReturnType<typeof appInfo.get>]) {
    jest.mocked(http).mockClear()
    info.mockReturnValue(known)
    expect(await outcome((...tell) => convertGPSLocationToAMap(site, ...tell))).toEqual({
      reason: expect.any(Error),
    })
    expect(await outcome((...tell) => getAddressByLocation(site, ...tell))).toEqual({
      reason: '获取地址信息失败',
    })
    expect(http).not.toHaveBeenCalled()
  }
  expect(warnings).toHaveBeenCalled()
  expect(JSON.stringify(warnings.mock.calls)).not.toMatch(/map( |%20)key/)
})
