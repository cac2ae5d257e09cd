/*
 * A count goes from NOT_STARTED through EXECUTING to FINISHED, moved on by the execute and submit
 * routes. Quantities can be entered only in the middle state, as a draft or with the submission,
 * and both go through enter. Changes are made in place on the objects from storeCountsOf, so it
 * must hand out the same ones each time for a draft to last.
 */
import { bodyOf, ID, TEXT } from '../../bodies'
import { DEPARTMENTS, storeCountsOf } from '../../estate/plantops/storeCounts'
import { customersAsked, need, refuse, type Feature } from '../../feature'
import { answer } from '../../replies'

type Named = { readonly inventoryId: number | string }
type Results = Named & {
  readonly list: readonly { readonly id: number; readonly inventoryResults: string | null }[]
}

const LEDGER = '/kiba-bff/bff/ledger/rest'
const PATH = `${LEDGER}/inventoryManagement`
const NAMED = { schema: bodyOf({ inventoryId: ID }) }
/**
 * Digits only: "0" and "12" pass, while an empty text, "-1" and "1.5" are refused before Number
 * sees them.
 */
const QUANTITY = { ...TEXT, pattern: '^\\d+$' }

/**
 * Draft and submission share this body and differ in the quantity alone: a draft may send null for
 * a part not yet counted.
 */
const resultsOf = (quantity: object) => ({
  schema: bodyOf({
    inventoryId: ID,
    list: {
      type: 'array',
      items: {
        type: 'object',
        required: ['id', 'inventoryResults'],
        properties: { id: ID, inventoryResults: quantity },
      },
    },
  }),
})

/** Counts of the spare parts in the store. */
export const plantStoreRoutes: Feature = (cloud, estate) => {
  // Searches just the counts of the customers asked for, so a count of another customer ends in
  // the same 404 as an unknown id.
  const find = (request: Parameters<typeof customersAsked>[0], { inventoryId }: Named) => {
    const counts = customersAsked(request).flatMap(id => storeCountsOf(estate, id))
    const count = counts.find(({ id }) => id === Number(inventoryId))
    if (!count) throw refuse(404, 'There is no such count.')
    return count
  }
  /** Enters quantities into a count that is under way. */
  const enter = (request: Parameters<typeof customersAsked>[0], results: Results) => {
    const count = find(request, results)
    need(count.executionStatus === 'EXECUTING', '51', '盘点不在执行中')
    // Parts missing from the list keep what they had, so a draft may send a few at a time.
    for (const { id, inventoryResults } of results.list) {
      const part = count.list.find(each => each.id === id)
      need(part, '52', '备件不在盘点表中')
      // Null is kept apart because Number(null) is 0, which would make an uncounted part look
      // counted as none.
      part.inventoryResults = inventoryResults === null ? null : Number(inventoryResults)
    }
    return count
  }

  cloud.post(`${LEDGER}/common/getUserhierarchy`, () => answer(DEPARTMENTS))

  cloud.post<{ Body: Named }>(`${PATH}/detail`, NAMED, request =>
    answer(find(request, request.body)),
  )

  cloud.post<{ Body: Named }>(`${PATH}/execute`, NAMED, request => {
    const count = find(request, request.body)
    need(count.executionStatus === 'NOT_STARTED', '50', '盘点已开始')
    count.executionStatus = 'EXECUTING'
    return answer(true)
  })

  cloud.post<{ Body: Results }>(
    `${PATH}/saveDraft`,
    resultsOf({ anyOf: [QUANTITY, { type: 'null' }] }),
    request => {
      enter(request, request.body)
      return answer(true)
    },
  )

  cloud.post<{ Body: Results }>(`${PATH}/submit`, resultsOf(QUANTITY), request => {
    const count = enter(request, request.body)
    // Looks at the whole count and not just at this request: with three parts, two from an earlier
    // draft and one sent now are enough. A quantity of 0 passes. What was sent is already entered
    // here, so it stays even if the submission is refused.
    need(
      count.list.every(({ inventoryResults }) => inventoryResults !== null),
      '53',
      '还有备件未盘点',
    )
    count.executionStatus = 'FINISHED'
    return answer(true)
  })
}
