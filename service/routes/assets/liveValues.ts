/*
 * Answers a list of point ids with their current readings, in the order asked, checking access to
 * the device behind each id.
 */
import { bodyOf, ID } from '../../bodies'
import { deviceOfTag, measuredAt } from '../../estate/ledger/points'
import { readingAt } from '../../estate/ledger/readings'
import type { Feature } from '../../feature'
import { result } from '../../replies'
import { findNode } from '../findNode'

/** The points of panels and devices, whose ids are their tags' behind a letter. */
export const addLiveValues: Feature = (cloud, estate) => {
  cloud.post<{ Body: { ParamUniqueIds: readonly (number | string)[] } }>(
    '/qoxapi/api/data/realtime/get/v2',
    { schema: bodyOf({ ParamUniqueIds: { type: 'array', items: ID }, DeviceId: ID }) },
    ({ body, user }) => {
      // Taken once, so the values of one reply belong to the same second.
      const now = Math.floor(Date.now() / 1000)
      const values = body.ParamUniqueIds.map(Id => {
        // Drops leading non-digits: 'T1205' and 1205 both give 1205, while the reply repeats the
        // id as sent.
        const tagId = Number(String(Id).replace(/^\D+/, ''))
        const points = measuredAt(findNode(estate, user, deviceOfTag(tagId)))
        const point = points.find(each => each.tagId === tagId)
        return { Id, Val: point && !point.trouble ? readingAt(point, now) : null }
      })
      return result(values)
    },
  )
}
