import { sendFile } from '@/app/media/attachments/sendFile'
import type { Id } from '@/app/core/common/id'
import type { Show } from '@/app/core/common/useAnswer'
import { askToShow } from '@/app/core/net/askToShow'
import { inTime } from '@/app/core/net/inTime'
import { defaultFetch } from '@/app/core/net/networkClient'
import { sureWrite } from '@/app/core/net/sureWrite'
import { newRandom } from '@/app/core/session/secureStore'
import { logoOf, withLogo, type NodeRecord, type StoredFile } from '@/app/ledger/records'

const PATH = '/bff/vyra/rest/zt'

/** Null for a place that the ledger does not know. */
async function askAsset(id: Id): Promise<NodeRecord | null> {
  const url = `${PATH}/hierarchyInstantiationDetail?id=${encodeURIComponent(id)}&objectType=`
  type Answer = { readonly datas?: NodeRecord | null } | null
  const answer = await defaultFetch<Answer>({ url, verb: 'get' })
  return answer?.datas ?? null
}

/** The last record shows at once. A change begins with a new one. */
export const showAsset = (id: Id, show: Show<NodeRecord | null>) =>
  askToShow(`ledger place ${id}`, show, () => askAsset(id))

type Photo = { readonly uri: string; readonly filename: string }

async function store({ uri, filename }: Photo): Promise<StoredFile> {
  const key = `${newRandom()}-${Date.now()}.jpg`
  await sendFile({
    path: '/bff/zt/rest/zt/commonUploadFile',
    parts: [
      { name: 'key', value: key },
      { name: 'file', file: { uri, fileName: filename, type: 'application/octet-stream' } },
    ],
  })
  return { key, name: filename }
}

/** Gives the node another picture. Rejects when the service does not take it. */
export async function changeLogo(id: Id, photo: Photo): Promise<void> {
  const logo = await store(photo)
  // The whole record is written: what others have changed since it was shown has to stay.
  const record = await inTime(askAsset(id))
  const changed = record && withLogo(record, logo)
  if (!changed) throw new Error('The record has no place for a picture.')
  const url = `${PATH}/hierarchyInstantiationEdit`
  await sureWrite({
    key: `${id} ${logo.key}`,
    send: () => defaultFetch({ url, verb: 'post', body: changed }),
    find: async () => {
      const held = await askAsset(id)
      return (held && logoOf(held) === logo.key) || undefined
    },
  })
}
