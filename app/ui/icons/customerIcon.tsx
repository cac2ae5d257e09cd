import { appTheme, tokenNamed } from '@/app/ui/theme/appTheme'
import { customerIconPaths } from './customerIconPaths'
import { SvgIcon, type SvgPath } from './SvgIcon'

type CardIcon = { readonly key?: string | null; readonly color?: string | null }

/** Cards name a colour as the web pages do, "--vh-primary-color", or write it out. */
function cardColor(color: string): string {
  const name = color.replace(/--([a-z]+(?:-[a-z]+)*)/g, (_, words: string) =>
    words.replace(/-([a-z])/g, (_dash, letter: string) => letter.toUpperCase()),
  )
  return tokenNamed(name) ?? color.match(/#[\da-f]{6}/i)?.[0] ?? appTheme.vhPrimaryColor
}

/** The drawing of a dashboard card's icon, in the colours of now: ask for it while drawing. */
export function getCustomerIcon(icon: CardIcon | null | undefined) {
  const key = icon?.key ?? ''
  const paths = Object.hasOwn(customerIconPaths, key) ? customerIconPaths[key] : undefined
  if (!paths) return null
  const color = cardColor(icon?.color ?? '')
  const paint = (path: SvgPath) => (path.fill === 'currentColor' ? { ...path, fill: color } : path)
  return <SvgIcon paths={paths.map(paint)} />
}
