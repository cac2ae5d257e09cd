import type { FastifyReply, FastifyRequest } from 'fastify'
import { randomUUID } from 'node:crypto'
import { extname } from 'node:path'
import { bodyOf, TEXT } from '../bodies'
import { STORAGE_PATH } from '../estate/estate'
import { storedFile } from '../estate/storage'
import { refuse, type Feature } from '../feature'
import { answer, result } from '../replies'
import { findAsset, needRight } from './assets/findAsset'

const LARGEST = 50 * 2 ** 20

/** The types know the forms of a phone only, which are never read. */
type Form = { readonly get: (field: string) => unknown }

async function readForm({ body, headers }: FastifyRequest): Promise<Form> {
  const type = headers['content-type'] ?? ''
  if (!Buffer.isBuffer(body) || !type.startsWith('multipart/form-data')) {
    throw refuse(415, 'A file comes as a multipart form.')
  }
  try {
    const form = new Response(new Uint8Array(body), { headers: { 'content-type': type } })
    return (await form.formData()) as unknown as Form
  } catch {
    throw refuse(400, 'The form is broken.')
  }
}

/** The form's file, and the text of one field beside it. */
async function readUpload(request: FastifyRequest, field: string) {
  const form = await readForm(request)
  const [file, text] = [form.get('file'), form.get(field)]
  if (!(file instanceof File) || typeof text !== 'string') {
    throw refuse(400, `The form needs the fields "file" and "${field}".`)
  }
  if (file.size > LARGEST) throw refuse(413, 'The file is too large.')
  return { file, text, content: Buffer.from(await file.arrayBuffer()) }
}

type Keyed = { Params: { key: string } }
const UNSIGNED = { config: { unsigned: true } }

/** Pictures and files by storage key, down and up. */
export const fileRoutes: Feature = (cloud, estate) => {
  const send = (key: string, reply: FastifyReply) => {
    const file = storedFile(estate, key)
    return file ? reply.type(file.type).send(file.content) : reply.callNotFound()
  }
  const keep = (key: string, content: Buffer) => {
    if (!key || /[/\\]/.test(key)) throw refuse(400, 'This is no storage key.')
    estate.files.set(key, content)
  }

  // The object storage knows no sessions: whoever has the key has the file.
  cloud.get<Keyed>(
    `${STORAGE_PATH}:key`,
    { config: { unsigned: true, open: true } },
    ({ params }, reply) => send(params.key, reply),
  )
  for (const path of ['file/download', 'getobject']) {
    cloud.get<Keyed>(`/qoxapi/api/common/${path}/:key`, UNSIGNED, ({ params }, reply) =>
      send(params.key, reply),
    )
  }
  for (const path of ['/bff/zt/rest/document/get', '/kiba-bff/bff/ledger/rest/downloadFile']) {
    cloud.get<{ Querystring: { id?: string } }>(path, UNSIGNED, ({ query }, reply) =>
      send(query.id ?? '', reply),
    )
  }

  /** Attachments bring their key along. */
  cloud.post('/bff/zt/rest/zt/commonUploadFile', UNSIGNED, async request => {
    const { text: key, content } = await readUpload(request, 'key')
    keep(key, content)
    return answer(key)
  })

  /** Pictures of the ticket modules come as Base64 text, and get a key of their own. */
  cloud.post<{ Body: { content: string; name: string } }>(
    '/bff/zt/rest/document/upload',
    { schema: bodyOf({ content: { ...TEXT, minLength: 1 }, name: TEXT }) },
    ({ body }) => {
      const key = randomUUID() + extname(body.name)
      keep(key, Buffer.from(body.content, 'base64'))
      return answer({ key })
    },
  )

  /** Pictures are stored under the name of their file. */
  cloud.post('/kiba-bff/bff/zizu/rest/commonUploadFile', UNSIGNED, async request => {
    const { file, content } = await readUpload(request, 'fileType')
    keep(file.name, content)
    return answer(file.name)
  })

  /** Pictures that were added without a connection come under the key that they got there. */
  cloud.post<Keyed>('/qoxapi/api/images/upload/:key', UNSIGNED, async request => {
    const file = (await readForm(request)).get('filename')
    if (!(file instanceof File)) throw refuse(400, 'The form needs the field "filename".')
    keep(request.params.key, Buffer.from(await file.arrayBuffer()))
    return result(true)
  })

  /** A new picture of an asset gets a key of its own. */
  cloud.post('/kiba-bff/bff/:assetId/logo/upload', UNSIGNED, async request => {
    const { content } = await readUpload(request, 'fileType')
    const { assetId } = request.params as { assetId: string }
    needRight(request.user, 'edit')
    const { node } = findAsset(estate, request.user, assetId)
    const ImageKey = `asset-${node.id}-${randomUUID()}.jpg`
    keep(ImageKey, content)
    node.ledger = { ...node.ledger, LogoKey: ImageKey }
    return result({ ImageKey })
  })
}
