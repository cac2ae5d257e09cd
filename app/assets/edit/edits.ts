/** Texts and codes; null where nothing is entered, since the phone keeps no undefined. */
export type Values = Readonly<Record<string, string | number | null>>

/** The fields that the user has changed. Those of `together` mean something only with each other. */
export function editsIn<V extends Values>(
  values: V,
  start: V,
  together: readonly (keyof V)[] = [],
): Partial<V> {
  const isChanged = (field: keyof V) => values[field] !== start[field]
  const isGroupChanged = together.some(isChanged)
  const edits = Object.entries(values).filter(
    ([field]) => isChanged(field) || (isGroupChanged && together.includes(field)),
  )
  return Object.fromEntries(edits) as Partial<V>
}
