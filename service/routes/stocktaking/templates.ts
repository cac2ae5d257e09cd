/*
 * Serves the parameter tree, the hierarchy templates and the fields of one template, all taken
 * from the estate's template module without changing anything.
 */
import { bodyOf, ID, TEXT } from '../../bodies'
import { fieldsOf, hierarchyTemplates, parameterTree } from '../../estate/stocktaking/templates'
import { ownCustomer, type Feature } from '../../feature'
import { described } from '../../replies'

const PATH = '/bff/vyra/rest'

/** What the form of a new device is made from. */
export const addTemplates: Feature = cloud => {
  cloud.post(`${PATH}/getTemplateParametertree`, { schema: bodyOf({ spId: TEXT }) }, () =>
    described(parameterTree),
  )

  cloud.post<{ Body: { id: number | string } }>(
    `${PATH}/getHierarchyTemplate`,
    { schema: bodyOf({ id: ID, type: { enum: ['fmhc'] } }) },
    ({ body, user }) => {
      // Called for its check alone: the list returned is the same for each customer.
      ownCustomer(user, body.id)
      return described({ datas: hierarchyTemplates })
    },
  )

  cloud.get<{ Querystring: { id?: string } }>(
    `${PATH}/zt/getNodeTemplateDetial`,
    ({ query }, reply) => {
      // The query has no schema and its id is text, so both sides are compared as text. A missing
      // id matches no template and ends as not found.
      const template = hierarchyTemplates.find(({ id }) => String(id) === query.id)
      if (!template) return reply.callNotFound()
      return described({ groups: [{ name: '基本信息', fields: fieldsOf(template.id) }] })
    },
  )
}
