import { GUIDE } from '../estate/users'
import { startServer, type Server } from '../server'
import { createClient } from '../testClient'

let server: Server
beforeAll(async () => {
  server = await startServer({ port: 0, isTest: true })
})
afterAll(() => server.close())

const HOST = 'https://cloud.amperio.example'
const ATTACHMENTS = '/bff/zt/rest/zt/commonUploadFile'
const PICTURES = '/kiba-bff/bff/zizu/rest/commonUploadFile'

async function loggedIn() {
  const client = createClient(server.address)
  const login = await client.logIn(GUIDE.name, GUIDE.password)
  const headers = { 'x-relay-cookie': login.headers.get('x-relay-set-cookie') ?? '' }
  return {
    upload(path: string, fields: Readonly<Record<string, string>>, name: string, text: string) {
      const body = new FormData()
      for (const [field, value] of Object.entries(fields)) body.append(field, value)
      body.append('file', new File([text], name))
      return client.send(HOST + path, { method: 'POST', headers, body })
    },
    download: (path: string) => client.send(HOST + path, { headers }),
  }
}

test('what was uploaded can be downloaded by its key', async () => {
  const { upload, download } = await loggedIn()
  expect((await upload(ATTACHMENTS, { key: 'file-1' }, '说明.pdf', 'first')).status).toBe(200)
  expect((await upload(PICTURES, { fileType: '0' }, 'image-2', 'second')).status).toBe(200)
  expect(await (await download('/qoxapi/api/common/file/download/file-1')).text()).toBe('first')
  expect(await (await download('/ceph/amperio/image-2')).text()).toBe('second')
  expect((await download('/ceph/amperio/none')).status).toBe(404)

  const logo = (id: string) =>
    upload(`/kiba-bff/bff/${id}/logo/upload`, { fileType: '0' }, id, 'x').then(reply =>
      reply.json(),
    )
  const { ImageKey } = (await logo('200100001')).Result
  expect((await download(`/ceph/amperio/${ImageKey}`)).status).toBe(200)
  expect((await logo('200199999')).Error).toBe('404')
})

test('an upload needs a session, a file and a key that is none of a path', async () => {
  const { upload } = await loggedIn()
  expect((await upload(ATTACHMENTS, { key: '../estate' }, 'a.txt', 'x')).status).toBe(400)
  expect((await upload(ATTACHMENTS, {}, 'a.txt', 'x')).status).toBe(400)
  server.expireSessions()
  expect((await upload(ATTACHMENTS, { key: 'file-3' }, 'a.txt', 'x')).status).toBe(401)
})
