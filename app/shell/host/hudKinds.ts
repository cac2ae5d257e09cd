import { localStr } from '@/app/core/texts/localization'
import type { HudKind } from '@/app/ui/scene/scene'

export type HudContent = {
  readonly icon: 'icon_sync' | 'icon_success'
  /** The other kinds turn their icon until somebody hides them. */
  readonly hidesItself: boolean
  readonly text?: string
}

const busy = (text?: string): HudContent => ({ icon: 'icon_sync', hidesItself: false, text })
const done = (text: string): HudContent => ({ icon: 'icon_success', hidesItself: true, text })

const KINDS: Readonly<Record<HudKind, HudContent>> = {
  posting: busy('提交中...'),
  detecting: busy('识别中...'),
  success: done('反馈提交成功!'),
  bindsuccess: done('绑定成功!'),
  regsuccess: done('注册成功!'),
  download_tickets: busy('正在下载'),
  download_tickets_ok: done('下载完成'),
}

export const hudContent = (kind?: HudKind): HudContent => (kind && KINDS[kind]) || busy()

/** The plain turning icon shows no text, but screen readers need one. */
export const spokenText = (content: HudContent): string =>
  content.text ?? localStr('lang_loading_waiting')
