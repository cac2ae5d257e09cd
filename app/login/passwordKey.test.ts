/*
 * Checks that the host name alone picks the key: scheme, port, path and case don't count.
 */
import { passwordKeyFor } from './passwordKey'

const TABLE = {
  defaultKey: 'default key',
  entries: [
    { name: 'support', host: 'amperio.example', key: 'support key' },
    { name: 'production', host: 'cloud.amperio.example', key: 'production key' },
  ],
}

// "cloud.amperio.example" fits both entries, so the later one wins; "mycloud" lacks the dot before
// "cloud" and fits only the first.
test.each<[string, string]>([
  ['', 'default key'],
  ['http://192.168.1.10:8080', 'default key'],
  ['https://amperio.example:8443/app', 'support key'],
  ['https://Cloud.amperio.example', 'production key'],
  ['https://a.cloud.amperio.example', 'production key'],
  ['https://mycloud.amperio.example', 'support key'],
  ['https://cloud.amperio.example.test', 'default key'],
])('a server at "%s" gets the %s', (host, key) => {
  expect(passwordKeyFor(host, TABLE)).toBe(key)
})
