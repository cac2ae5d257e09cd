import { changedParts, clashes, layOver, type Written } from './formEdits'

const file = (key: string) => ({ key, name: key })
const BEFORE: Written = {
  title: 'Fan',
  content: 'It runs hot.',
  startTime: '2026-03-05 08:00',
  estimate: { text: '2', unit: '1' },
  assets: [{ assetId: 31 }],
  executors: [{ userId: 5 }],
  attachments: [file('a'), file('b')],
}

test('what the user has changed lies over what others have made of the rest', () => {
  const now = {
    ...BEFORE,
    startTime: '2026-03-06 08:00',
    executors: [{ userId: 5 }, { userId: 6 }],
    attachments: [file('a'), file('b'), file('c')],
  }
  const mine = { ...BEFORE, title: 'Fan 2', attachments: [file('b'), file('d')] }
  expect(layOver(now, BEFORE, mine)).toEqual({
    ...now,
    title: 'Fan 2',
    attachments: [file('b'), file('c'), file('d')],
  })
  // Assets and executors stay together: the assets decide who may work on them.
  const moved = { ...BEFORE, assets: [{ assetId: 32 }], executors: [{ userId: 7 }] }
  expect(layOver(now, BEFORE, moved)).toMatchObject({
    assets: [{ assetId: 32 }],
    executors: [{ userId: 7 }],
  })
  expect(layOver(now, BEFORE, moved, ['work'])).toEqual(now)
})

test.each<[string, Partial<Written>, Partial<Written>, readonly string[]]>([
  ['different words', { content: 'Mind the live parts!' }, { content: 'Hot.' }, ['content']],
  ['the same words', { content: 'Hot.' }, { content: 'Hot. ' }, []],
  ['different fields', { title: 'Fan 2' }, { content: 'Hot.' }, []],
  ['files, which are added to each other', { attachments: [] }, { attachments: [file('c')] }, []],
])('both have changed %s', (_, others, own, parts) => {
  expect(clashes({ ...BEFORE, ...others }, BEFORE, { ...BEFORE, ...own })).toEqual(parts)
})

test('a number typed in another way, and an id that comes as a text, change nothing', () => {
  const estimate = { text: '2.0', unit: '1' } as const
  expect(changedParts(BEFORE, { ...BEFORE, estimate, assets: [{ assetId: '31' }] })).toEqual([])
})
