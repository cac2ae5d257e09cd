import type { Id } from '@/app/core/common/id'
import { watched } from '@/app/core/common/watched'
import { sessionEpoch } from '@/app/core/session/sessionEpoch'

/** What the main frame hands to each of the two ticket modules. */
export type TicketModuleConfig = {
  readonly host: string
  readonly sysId: number
  readonly userId: number
  readonly userName?: string
  readonly customerId?: Id
  readonly tenantId?: Id
  readonly spId?: Id
  /** The session cookie. */
  readonly token: string | null
  readonly tokenKey: string
  readonly privileges?: readonly string[]
  readonly hierarchyId: null
  readonly prod: string
}

/** For whom a ticket module works, and where its requests go. */
export type ModuleSessionValues = Pick<
  TicketModuleConfig,
  'host' | 'sysId' | 'userId' | 'userName' | 'customerId' | 'tenantId' | 'spId' | 'prod'
> & {
  readonly cookie: string | null
  /** Of the app's session that the cookie belongs to. */
  readonly epoch: number
}

export type ModuleSession = {
  /** What holds at this moment; a request takes it when it is built. */
  readonly current: () => ModuleSessionValues
  readonly configure: (config: TicketModuleConfig) => void
  readonly change: (values: Partial<ModuleSessionValues>) => void
  /** Told of every change. Answers what ends the listening. */
  readonly subscribe: (listener: () => void) => () => void
}

/** A ticket module's session: without a host until the main frame has configured it. */
export function createModuleSession(): ModuleSession {
  const held = watched<ModuleSessionValues>({
    host: '',
    cookie: null,
    sysId: 0,
    userId: 0,
    prod: '',
    epoch: 0,
  })
  return {
    current: held.get,
    subscribe: held.subscribe,
    configure({ host, token, sysId, userId, userName, customerId, tenantId, spId, prod }) {
      const user = { userId, userName, customerId, tenantId, spId }
      held.set({ host, cookie: token, epoch: sessionEpoch(), sysId, prod, ...user })
    },
    change(values) {
      held.set({ ...held.get(), ...values })
    },
  }
}
