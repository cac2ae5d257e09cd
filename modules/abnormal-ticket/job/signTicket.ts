import dayjs from 'dayjs'
import type { SignInfo } from '@/app/offline/records/jobRecords'
import type { AbnormalTicket } from '@/app/offline/records/abnormalTicketRecords'
import { session } from '@/modules/abnormal-ticket/service/session'
import { ticketService } from '@/modules/abnormal-ticket/service/ticketService'
import { sureChange } from '@/modules/abnormal-ticket/work/sureChange'
import { sayWhyNot, succeeds } from '@/modules/ticket-kit/dialogs/succeeds'
import { resultInTime } from '@/modules/ticket-kit/service/restClient'

/** Stores the customer's signature, a JPEG as Base64 text. Without an answer, the user knows why. */
export async function signTicket(
  { id, ticketCode }: AbnormalTicket,
  picture: string,
): Promise<SignInfo | undefined> {
  const name = `${ticketCode}-${dayjs().format('YYYYMMDDHHmmss')}.jpg`
  const upload = await resultInTime(ticketService.upload(picture, name))
  const signFilePath = upload.data?.key
  if (!signFilePath) return void sayWhyNot(upload)

  const { userId, userName } = session.current()
  const signature: SignInfo = {
    ticketId: id,
    signFilePath,
    signTime: dayjs().format('YYYY-MM-DD HH:mm:ss'),
    signUserId: userId,
    signUserName: userName,
  }
  const signing = sureChange(
    id,
    'sign',
    () => ticketService.sign(signature),
    now => now.extensionProperties?.signInfo?.signFilePath === signFilePath,
  )
  return (await succeeds(signing)) ? signature : undefined
}
