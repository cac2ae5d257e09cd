import { createTurns } from './turns'

test('only so many run at a time, and a failure gives its turn to the next', async () => {
  const inTurn = createTurns(2)
  let running = 0
  let most = 0
  const work = async (index: number) => {
    most = Math.max(most, (running += 1))
    await Promise.resolve()
    running -= 1
    if (index % 2) throw new Error('lost')
    return index
  }
  const done = await Promise.allSettled([0, 1, 2, 3, 4].map(index => inTurn(() => work(index))))
  expect(done.map(({ status }) => status === 'fulfilled')).toEqual([true, false, true, false, true])
  expect(most).toBe(2)
  expect(await inTurn(() => work(6))).toBe(6)
})

test('who is cancelled leaves the queue at once, and takes nobody its turn', async () => {
  const inTurn = createTurns(1)
  let end = () => {}
  const first = inTurn(() => new Promise<void>(resolve => (end = resolve)))
  const leaving = new AbortController()
  const work = jest.fn(async () => 'done')
  const second = inTurn(work, leaving.signal)
  const third = inTurn(work)
  leaving.abort()
  await expect(second).rejects.toThrow()
  end()
  await first
  expect(await third).toBe('done')
  expect(work).toHaveBeenCalledTimes(1)
})
