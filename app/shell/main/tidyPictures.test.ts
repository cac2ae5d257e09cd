import { closeDatabase, executeSql } from '@/app/offline/offlineDatabase'
import { deleteCompressedPictures } from '@/platform/compressPictures'
import { tidyPictures } from './tidyPictures'

jest.mock('@/platform/compressPictures', () => ({ deleteCompressedPictures: jest.fn() }))

test('copies of photos go only when no unsent work may need them', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {})
  await executeSql('drop table ticket_operation')
  await tidyPictures()
  await closeDatabase() // The next one is new.
  await executeSql("insert into ticket_operation (ticket_id) values ('7')")
  await tidyPictures()
  expect(deleteCompressedPictures).not.toHaveBeenCalled()

  await executeSql('delete from ticket_operation')
  await tidyPictures()
  expect(deleteCompressedPictures).toHaveBeenCalledTimes(1)
  warn.mockRestore()
})
