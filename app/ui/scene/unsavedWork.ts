/** One mark for each open screen that holds something unsaved. */
const screens = new Set<object>()

/** Answers what takes the mark away. */
export function markUnsaved(): () => void {
  const mark = {}
  screens.add(mark)
  return () => void screens.delete(mark)
}

/** While this is so, whatever opens by itself opens on top, and closes nothing. */
export const hasUnsavedWork = (): boolean => screens.size > 0
