import { downloadFile, pathIn, readText } from '@/platform/files'
import { storagePath } from '@/app/core/common/helpers'
import { downloadDocs, downloadImages } from './ticketDocuments'

test('documents are kept one by one, whatever their ids and names hold', async () => {
  jest.spyOn(console, 'warn').mockImplementation()
  jest.mocked(downloadFile).mockRejectedValueOnce(new Error('The connection was lost.'))
  const documents = [
    { DocumentName: 'lost.pdf', DocumentId: 1 },
    { DocumentName: 'plan.PDF', DocumentId: '2?x=1#' },
    { DocumentName: 'guide.docx', OssKey: 'guide 1', DocumentId: 3 },
    { DocumentName: 'evil./../../session', DocumentId: 4 },
    { DocumentName: 'evil.pdf', OssKey: '../../session' },
    { DocumentName: 'evil.pdf', OssKey: '..' },
    { DocumentName: 'nothing.pdf' },
  ]
  await downloadDocs(documents)
  const kept = (name: string) => readText(pathIn('media', name))
  expect(await kept('1.pdf')).toBeNull()
  expect(await kept('2?x=1#.PDF')).toMatch(/\/tickets\/docs\/2%3Fx%3D1%23\.PDF$/)
  expect(await kept('guide 1.docx')).toMatch(/\/file\/download\/guide%201$/)
  expect(downloadFile).toHaveBeenCalledTimes(3)

  await downloadDocs(documents.slice(1))
  expect(downloadFile).toHaveBeenCalledTimes(3)
})

test('pictures lie where they are drawn from, and one that fails holds up nothing', async () => {
  jest.spyOn(console, 'warn').mockImplementation()
  storagePath.set('/stored/')
  jest.mocked(downloadFile).mockRejectedValueOnce(new Error('The connection was lost.'))
  const pictures = ['lost', 'log 1', 'file:///here.jpg', '../session'].map(pid => ({ pid }))
  await downloadImages(pictures, [{ DocumentName: 'last.pdf', DocumentId: 9 }])
  const kept = (name: string) => readText(pathIn('media', name))
  expect(await kept('log 1')).toMatch(/\/stored\/log 1$/)
  expect(await kept('lost')).toBeNull()
  expect(await kept('9.pdf')).not.toBeNull()
})
