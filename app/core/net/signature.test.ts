import { calcSignature, getUriHmac, signWithPhotos } from './signature'

// The digests were worked out with Python's hashlib and hmac.
test.each([
  [
    'a load without a query',
    'https://cloud.example/bff/zt/rest/user/current',
    undefined,
    '17b224d88f5c443bb60b3f80733fcf382012b16434fb93c7192ad1be63861dab',
  ],
  [
    'a query, decoded, without what reads "null"',
    'https://cloud.example/qoxapi/api/assets?name=%E6%B3%B5%E6%88%BF&skip=null&page=2',
    undefined,
    'ff00e2e35f9a85affe55b9f330f3f7e575dad5af712a31796fd7e414810630b7',
  ],
  [
    'a body as it is sent, to a host with a port',
    'http://192.168.1.10:8080/bff/zt/rest/mobile/login',
    '{"userName":"li","note":"a/b é"}',
    'a902fb368e133712c6ee7402740cd4fe08908b7ddc4e8194ab051c4255dbc1b2',
  ],
])('calcSignature: %s', (_, url, body, digest) => {
  expect(calcSignature(url, body)).toBe(digest)
})

test('a body with photos is signed alike, also behind a long path', async () => {
  const photo = JSON.stringify({ content: 'QUJD'.repeat(50_000), name: '变压器.jpg' })
  for (const path of ['/upload', `/${'cloud/'.repeat(20)}upload`]) {
    const url = `https://cloud.example${path}`
    expect(await signWithPhotos(url, photo)).toBe(calcSignature(url, photo))
  }
})

test.each([
  [
    'covers the whole address without "/api"',
    'https://cloud.example/bff/zt/rest/user/current',
    'get',
    undefined,
    'ce6450053bb8b77f8676d27b476db16e',
  ],
  [
    'begins at "/api", and covers the body',
    'https://cloud.example/qoxapi/api/tickets/15?x=1',
    'post',
    '{"a":1}',
    'b18d8556e89da1858a909b83cce0b621',
  ],
  ['knows two verbs', 'https://cloud.example/a', 'put', '{}', ''],
])('getUriHmac %s', (_, url, verb, body, digest) => {
  expect(getUriHmac(url, 1_700_000_000_000, verb, body)).toBe(digest)
})
