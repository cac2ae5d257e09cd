import { createOpenRow } from './openRow'

test('at most one row stands open', () => {
  const open = createOpenRow()
  const [first, second] = [{ close: jest.fn() }, { close: jest.fn() }]
  open.opened(first)
  open.opened(second)
  expect(first.close).toHaveBeenCalledTimes(1)

  open.closed(first) // its animation ends late
  open.replaced(first)
  open.touched(second) // the button that it uncovers
  expect(second.close).not.toHaveBeenCalled()
  open.touched(first)
  open.replaced(second)
  open.close()
  expect(second.close).toHaveBeenCalledTimes(1)
})
