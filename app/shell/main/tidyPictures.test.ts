import { closeDatabase, executeSql } from '@/app/offline/offlineDatabase'
import { deleteCompressedPictures } from '@/platform/compressPictures'
import { pathIn, writeText } from '@/platform/files'
import { tidyPictures } from './tidyPictures'

jest.mock('@/platform/compressPictures', () => ({ deleteCompressedPictures: jest.fn() }))

test('copies of photos go only when neither unsent work nor a draft may need them', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {})
  await executeSql('drop table ticket_operation')
  await tidyPictures()
  await closeDatabase() // The next one is new.
  await executeSql("insert into ticket_operation (ticket_id) values ('7')")
  await tidyPictures()
  await executeSql('delete from ticket_operation')
  const draft = pathIn('drafts', 'log')
  await writeText(draft, '{"pictures":[{"uri":"file:///smaller-pictures/1"}]}')
  await tidyPictures()
  expect(deleteCompressedPictures).not.toHaveBeenCalled()

  // Such a draft may stay for good.
  await writeText(draft, '{}')
  await tidyPictures()
  expect(deleteCompressedPictures).toHaveBeenCalledTimes(1)
  warn.mockRestore()
})
