import { openLink } from '@/platform/links'

/** Hands a number to the phone's dialler. */
export function callPhone(number: string): void {
  openLink(`tel:${number}`).catch(error => console.warn('No number can be dialled here.', error))
}
