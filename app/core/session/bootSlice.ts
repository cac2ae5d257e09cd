import { reducerOf } from '@/app/core/common/reducerOf'
import type { Slice } from '@/app/core/common/slices'
import { clipboardRead, clipboardReset } from './clipboardActions'

/** The notice that the clipboard held: what it is about, and its text for the user. */
export type BootState = {
  readonly itemId: string | null
  readonly itemType: 'alarm' | 'ticket' | null
  readonly content: string | null
}

const NOTHING: BootState = { itemId: null, itemType: null, content: null }

const KINDS: Readonly<Record<string, Omit<BootState, 'itemId'>>> = {
  '2': { itemType: 'alarm', content: '您有报警，请查看!' },
  '4': { itemType: 'ticket', content: '您有工单，请查看!' },
  '6': { itemType: 'ticket', content: '工单已完成，请查看!' },
  '8': { itemType: 'ticket', content: '工单已提交，请查看!' },
  '9': { itemType: 'ticket', content: '您有工单被驳回，请查看!' },
}

/** A notice is copied with its code in parentheses: "01", a digit for the kind, and the id. */
export function clipboardNotice(text: string): BootState {
  const code = text.length < 6 ? '' : (/\(([0-9a-z]*)\)/i.exec(text)?.[1] ?? '')
  const kind = KINDS[code.charAt(2)]
  if (!kind || code.length < 5 || !code.startsWith('01')) return NOTHING
  return { ...kind, itemId: code.slice(3) }
}

export const bootSlice: Slice<BootState> = {
  reducer: reducerOf(NOTHING, on => [
    on(clipboardRead, (state, { content }) => (content ? clipboardNotice(content) : state)),
    on(clipboardReset, () => NOTHING),
  ]),
}

export const selectNotice = (root: { readonly boot: BootState }) => root.boot
