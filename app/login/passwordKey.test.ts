import { passwordKeyFor } from './passwordKey'

const TABLE = {
  defaultKey: 'default key',
  entries: [
    { name: 'support', host: 'support.', key: 'support key' },
    { name: 'demonstration', host: 'demo.', key: 'demonstration key' },
    { name: 'production', host: 'cloud.', key: 'production key' },
  ],
}

test.each<[string, string]>([
  ['', 'default key'],
  ['http://192.168.1.10:8080', 'default key'],
  ['https://support.amperio.example', 'support key'],
  ['https://demo.support.amperio.example', 'demonstration key'],
  ['https://cloud.amperio.example', 'production key'],
])('a server at "%s" gets the %s', (host, key) => {
  expect(passwordKeyFor(host, TABLE)).toBe(key)
})
