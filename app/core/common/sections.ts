type Section = readonly { readonly secType?: unknown }[]

/** The index of the first section whose first item is of the type; -1 when there is none. */
export const findSectioniIndexByType = (
  sections: readonly Section[] | null | undefined,
  type: string,
): number => sections?.findIndex(([first]) => first?.secType === type) ?? -1

/** A missing or empty value, 0 included, shows as "-". */
export const getDefStrIfValueNull = <T>(value: T): T | '-' => value || '-'
