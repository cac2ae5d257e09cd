/** @jest-environment jsdom */
import { traceSwitchScript } from './traceSwitch'

test('the switch tells the app of a tap, and shows what the app answers', () => {
  const postMessage = jest.fn()
  Object.assign(window, { ReactNativeWebView: { postMessage } })
  // A page can report more than one completed load.
  for (const isEnabled of [true, false]) window.eval(traceSwitchScript(isEnabled))
  // The script has run twice by now, but the second run finds the element by its id, so it adds no
  // second box or listener and only shows its own value, false.
  const boxes = document.querySelectorAll<HTMLElement>('#_privacy_')
  expect(boxes).toHaveLength(1)
  const box = boxes[0]!
  expect(box.textContent).toBe('点击开启 用户行为统计分析')

  box.click()
  expect(postMessage).toHaveBeenCalledWith('___POST_MESSAGE___')
  // This event doesn't bubble, so it tests the document's listener alone.
  document.dispatchEvent(new MessageEvent('message', { data: 'true' }))
  expect(box.textContent).toBe('点击关闭 用户行为统计分析')
  window.dispatchEvent(new MessageEvent('message', { data: 'false' }))
  expect(box.textContent).toBe('点击开启 用户行为统计分析')
})
