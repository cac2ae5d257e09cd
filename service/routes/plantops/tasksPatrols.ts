/*
 * A patrol is fetched, its measuring points are read live, and its results are written back.
 * Fetching and writing share the patrol that patrolOf gives, and results are set directly on its
 * items, so a later fetch shows them if patrolOf returns the same objects. Readings need no
 * estate: they follow from the tag id and the present time.
 */
import { bodyOf, ID, NUMBER, numberList, TEXT, textList } from '../../bodies'
import { PATROL, patrolOf, readingOf } from '../../estate/plantops/patrols'
import { customersAsked, need, type Feature } from '../../feature'
import { answer } from '../../replies'

const LEDGER = '/kiba-bff/bff/ledger/rest'
/**
 * Read in both directions: from abbreviation to tag id for the request, and back for the answer.
 */
const ABBREVIATIONS = new Map([
  ['P_OUT', 901],
  ['I_A', 902],
])

type Result = { readonly id: number; readonly taskId: number; readonly executeResult: string }
/**
 * All six fields must be present, though only id and executeResult are used. No type is laid down
 * for executeTime.
 */
const RESULT = {
  type: 'object',
  required: ['id', 'taskId', 'executeTime', 'executeResult', 'executorId', 'executorType'],
  properties: {
    id: NUMBER,
    taskId: NUMBER,
    executeResult: TEXT,
    executorId: ID,
    executorType: NUMBER,
  },
}

/** Rounds through the plant: what is to be looked at, live readings, and the results. */
export const addPatrols: Feature = (cloud, estate) => {
  // Only the first customer counts, so customersAsked must give at least one.
  const patrol = (request: Parameters<typeof customersAsked>[0]) =>
    patrolOf(estate, customersAsked(request)[0]!)

  // The task id may be text, hence the conversion. Another task gets an empty list and not an
  // error.
  cloud.post<{ Body: { taskId: number } }>(
    `${LEDGER}/inspectionTask/getInspectionTaskNormalById`,
    { schema: bodyOf({ taskId: ID }) },
    request => answer(Number(request.body.taskId) === PATROL.taskId ? patrol(request) : []),
  )

  cloud.post<{ Body: { abbreviationList: string[]; tagIdList: number[] } }>(
    `${LEDGER}/equipment/queryDataPointByAbbreviationList`,
    { schema: bodyOf({ abbreviationList: textList, tagIdList: numberList }) },
    ({ body }) => {
      // Unknown abbreviations become an empty list, which flatMap drops.
      const named = body.abbreviationList.flatMap(name => ABBREVIATIONS.get(name) ?? [])
      const nameOf = (id: number) => [...ABBREVIATIONS].find(([, tag]) => tag === id)?.[0]
      // Ids asked for directly come first and repeats are dropped: [901, 5] together with P_OUT
      // gives 901 and 5. Tag 5 has no abbreviation, so that field is undefined.
      return answer(
        [...new Set([...body.tagIdList, ...named])].map(id => ({
          TagId: id,
          Abbreviation: nameOf(id),
          Value: readingOf(id, Date.now()),
        })),
      )
    },
  )

  cloud.post<{ Body: readonly Result[] }>(
    `${LEDGER}/inspectionTask/updateProject`,
    { schema: { body: { type: 'array', minItems: 1, items: RESULT } } },
    request => {
      const items = patrol(request).flatMap(({ projectItems }) => projectItems)
      for (const { id, executeResult } of request.body) {
        const item = items.find(each => each.id === id)
        need(item, '41', '巡检项不存在')
        item.inspectResult = executeResult
      }
      return answer(true)
    },
  )
}
