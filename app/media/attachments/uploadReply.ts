import { isRecord, parseJson } from '@/app/core/common/json'

/** Where the service's families of answers write how it went. */
const CODES = ['code', 'Code', 'retCode', 'error', 'Error']

const isFailure = (code: unknown): boolean => Boolean(code) && ![0, 200].includes(Number(code))

/**
 * Whether a reply with status 200 says that the file is stored. The service refuses in that way, too,
 * and a guest network answers everything with its login page.
 */
export function isStored(text: string): boolean {
  const reply = parseJson(text)
  if (isRecord(reply)) return !CODES.some(field => isFailure(reply[field]))
  return text !== '' && !/^\s*</.test(text)
}

const TOO_LARGE = 413

/** The service does not want this file, so that another try changes nothing. */
export function isRefusal(status: number, text: string): boolean {
  const reply = parseJson(text)
  // Three digits are the status of something on the way, or of an ended session.
  const hasReason = (code: unknown) => isFailure(code) && String(code).length > 3
  return (
    status === TOO_LARGE ||
    (status === 200 && isRecord(reply) && CODES.some(field => hasReason(reply[field])))
  )
}
