/*
 * Defines the three requests of the workbench and its clear event; each request sends the body it
 * is given unchanged and untyped, so the caller has to build what the service expects.
 */
import { event, loads, writes } from '@/app/core/common/requests'
import { typesOf } from '../../common/requestTypes'

export const getRecentUseModules = loads(
  typesOf('Workbench_Get_Recent_Module'),
  (body: unknown) => ({
    url: '/zizu/api/common/getRecentUseModules',
    body,
  }),
)
export const updateUseModule = writes(typesOf('Workbench_Update_Module'), (body: unknown) => ({
  url: '/zizu/api/common/updateUseModule',
  body,
}))
export const loadDepartmentCodes = loads(
  typesOf('Workbench_Get_Department_Codes'),
  (body: unknown) => ({ url: '/kiba-bff/bff/ledger/rest/common/getUserhierarchy', body }),
)
export const workbenchDestroyClear = event('Workbench_Destroy_Clear')
