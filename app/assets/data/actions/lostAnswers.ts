import type { Id } from '@/app/core/common/id'
import { isRecord } from '@/app/core/common/json'
import { defaultFetch } from '@/app/core/net/networkClient'
import { holds } from '@/app/core/net/holds'
import type { Find } from '@/app/core/net/sureWrite'

const GONE = '404'

type NodeUrl = { readonly url: string; readonly body?: unknown }

/** What the service has of a node now; null once it is gone. */
export async function askNode({ url, body }: NodeUrl): Promise<unknown> {
  const verb = body === undefined ? 'get' : 'post'
  return defaultFetch({ url, verb, body }).catch(error => {
    if (isRecord(error) && error.Error === GONE) return null
    throw error
  })
}

/** For a deletion whose answer got lost. */
export const findRemoved =
  (node: NodeUrl): Find =>
  async () =>
    (await askNode(node)) === null ? true : undefined

/**
 * Every save of a node is the same work, whatever was entered: an earlier one that arrived behind it
 * would bring back its words.
 */
const saveOf = (node: NodeUrl, find: Find) => ({ work: node.url, find })

type Values = Readonly<Record<string, Id | null | undefined>>

/** For measured values whose answer got lost: they are saved when the node has all of them. */
export const sureValues = (node: NodeUrl, values: Values) =>
  saveOf(node, async () => {
    const reply = await askNode(node)
    const held = (isRecord(reply) && reply.EnvData) || {}
    const numbers = Object.keys(values)
    // The node's id is sent beside the values, and does not come back with them.
    const without = numbers.filter(field => field.endsWith('Id'))
    return holds(held, values, { numbers, without }) ? values : undefined
  })

/** For an edit whose answer got lost: it is saved when the node is as it was sent. */
export const sureEdit = (node: NodeUrl, sent: Readonly<Record<string, unknown>>) =>
  saveOf(node, async () => {
    const reply = await askNode(node)
    return holds(reply, sent) ? reply : undefined
  })
