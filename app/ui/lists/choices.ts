export type Choices = readonly (string | null | undefined)[]

/** The choices to show, or `null` when nothing matches a search. */
export function choicesFor(list: Choices | null | undefined, search: string): string[] | null {
  const wanted = search.trim().toLowerCase()
  const found = (list ?? []).filter(
    (text): text is string => !!text?.trim() && text.toLowerCase().includes(wanted),
  )
  return found.length > 0 || !wanted ? found : null
}
