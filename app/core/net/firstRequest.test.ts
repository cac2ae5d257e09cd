import { writeSecret } from '@/platform/secureStore'

const sent: string[] = []
jest.mock('@/platform/http', () => ({
  http: async ({ url }: { url: string }) => {
    sent.push(url)
    return { status: 204, header: () => null, text: async () => '' }
  },
}))

test('the first request of a start already goes to the host that this phone keeps', async () => {
  await writeSecret('OSSHOST', 'https://own.example')
  const { defaultFetch } = jest.requireActual<typeof import('./networkClient')>('./networkClient')
  await defaultFetch({ url: '/first', verb: 'get' })
  expect(sent).toEqual(['https://own.example/first'])
})
