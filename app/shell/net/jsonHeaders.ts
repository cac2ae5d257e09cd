import { getLanguage } from '@/app/shell/texts/localization'

/** The headers of every request whose body and answer are JSON. */
export const jsonHeaders = (): Record<string, string> => ({
  'Content-Type': 'application/json',
  Accept: 'application/json',
  'Cache-Control': 'no-store',
  'Accept-Language': getLanguage() === 'en' ? 'en-US' : 'zh-CN',
})
