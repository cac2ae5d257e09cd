import type { Page } from 'playwright-core'

/**
 * Runs in the page: the texts that reach out of a box which hides them, and which nobody can scroll. A
 * text with an ellipsis says itself that it is cut.
 */
function findCutTexts(): string[] {
  const TOLERANCE = 3
  const cut = new Set<string>()
  // A field to type in scrolls by itself.
  const texts = document.querySelectorAll('#root [dir=auto]:not(textarea)')
  for (const element of Array.from(texts)) {
    const text = element.textContent?.trim()
    if (!text || element.closest('[aria-hidden=true], [inert]')) continue
    if (!element.checkVisibility({ opacityProperty: true })) continue
    const { textOverflow, webkitLineClamp } = getComputedStyle(element)
    if (textOverflow === 'ellipsis' || webkitLineClamp !== 'none') continue
    const range = document.createRange()
    range.selectNodeContents(element)
    const { top, bottom, left, right } = range.getBoundingClientRect()
    // A row that can be pulled aside keeps what lies behind it far away until then.
    if (right < -1000) continue
    let [canScrollX, canScrollY] = [false, false]
    for (let box = element.parentElement; box; box = box.parentElement) {
      const { overflowX, overflowY } = getComputedStyle(box)
      const edge = box.getBoundingClientRect()
      canScrollX ||= /auto|scroll/.test(overflowX)
      canScrollY ||= /auto|scroll/.test(overflowY)
      const isCutX = !canScrollX && (left < edge.left - TOLERANCE || right > edge.right + TOLERANCE)
      const isCutY = !canScrollY && (top < edge.top - TOLERANCE || bottom > edge.bottom + TOLERANCE)
      if ((overflowX === 'hidden' && isCutX) || (overflowY === 'hidden' && isCutY)) {
        cut.add(text.slice(0, 60))
        break
      }
    }
  }
  return [...cut]
}

export const cutTextsOn = (page: Page): Promise<string[]> => page.evaluate(findCutTexts)
