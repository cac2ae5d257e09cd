/*
 * Checks signingFault against fixed digests that were made by other tools, so a mistake shared by
 * signing and checking would still show. Each case is first accepted unchanged, then spoilt in one
 * header or in time, and the message must name the header at fault.
 */
import { signingFault, type SignedRequest } from './signing'

/**
 * The timestamp is part of the text behind each hmac, so another value here would make those
 * digests wrong.
 */
const SENT = 1767225600000

// The digests come from OpenSSL and Python.
const CASES: readonly [string, Pick<SignedRequest, 'method' | 'url' | 'body'>, string, string][] = [
  [
    'a body outside ASCII',
    {
      method: 'POST',
      url: 'https://cloud.amperio.example/bff/zt/rest/mobile/getMyCustomsByTenantId',
      body: '{"filter":"浦江","tenantId":101}',
    },
    'ad5e09b7b6eaee7653eb3b5cde3f9d19e780495628fbb12052f8e6a186869c19',
    '1aee04f285b131d608a7aa8f98364613',
  ],
  [
    'a query with "null", behind a port',
    {
      method: 'GET',
      url: 'http://192.168.1.10:8080/qoxapi/api/user/setprivacy/1?from=app&to=null&name=%E9%99%88',
      body: '',
    },
    'd1565137a533d4348902b9f65a6a85c9d21906ea73f11a5febebfc114594fb48',
    '52211e4e88bf243c9e38e7e55b08ce01',
  ],
  [
    'neither body nor query',
    { method: 'GET', url: 'https://cloud.amperio.example/bff/zt/rest/common/oss/path', body: '' },
    '65812e4e4ded9fd7787d5585f70c19baf438109fa38c3af150712e8821322467',
    '707aa44cea57afbb9fcf2457a7110698',
  ],
]

test.each(CASES)('%s', (_, request, signature, hmac) => {
  const headers = {
    'quarn-deviceid': 'A1',
    timestamp: String(SENT),
    hmac,
    'x-signature': signature,
  }
  // Overrides one or more headers; undefined stands for a header that was not sent.
  const faultOf = (changed: object, now = SENT) =>
    signingFault({ ...request, headers: { ...headers, ...changed } }, now)

  expect(faultOf({})).toBeNull()
  // No hex digest contains an "x", so the altered signature can never match by chance.
  expect(faultOf({ 'x-signature': signature.replace(/^./, 'x') })).toContain('X-Signature')
  // The device id is still there, so the second signature stays required.
  expect(faultOf({ hmac: undefined })).toContain('hmac')
  // Only the clock moves, so both signatures still match and the five-minute limit alone refuses.
  expect(faultOf({}, SENT + 6 * 60_000)).toContain('timestamp')
  // The ticket modules send the one signature only.
  expect(faultOf({ 'quarn-deviceid': undefined, hmac: undefined, timestamp: undefined })).toBeNull()
})
