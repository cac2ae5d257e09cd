export const TEXT = { type: 'string' } as const
/** Ids come as numbers or as texts, depending on where the app had them from. */
export const ID = { type: ['integer', 'string'] } as const
export const NUMBER = { type: 'integer' } as const
export const textList = { type: 'array', items: TEXT } as const
export const numberList = { type: 'array', items: NUMBER } as const
export const recordList = { type: 'array', items: { type: 'object' } } as const

/** The body is a record that holds at least these fields; those in `optional` may be missing. */
export const bodyOf = (
  fields: Readonly<Record<string, object>>,
  optional: Readonly<Record<string, object>> = {},
) => ({
  body: {
    type: 'object',
    required: Object.keys(fields),
    properties: { ...fields, ...optional },
  },
})
