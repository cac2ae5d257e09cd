import { createContext, useContext, type ComponentType } from 'react'

export type HudKind =
  | 'posting'
  | 'detecting'
  | 'success'
  | 'bindsuccess'
  | 'regsuccess'
  | 'download_tickets'
  | 'download_tickets_ok'

/** A screen to show, as it is pushed. */
export type SceneRecord = {
  /** In snake case, for example "ticket_detail"; the screen registers itself under it. */
  readonly id?: string
  // eslint-disable-next-line @typescript-eslint/no-explicit-any -- each screen has inputs of its own
  readonly component: ComponentType<any>
  readonly passProps?: Readonly<Record<string, unknown>>
  readonly direction?: 'forFadeScaleFromRightBottom' | 'forVertical'
}

/** What the app uses of the stack navigator. */
export type Navigation = {
  readonly push: (route: 'PageWarpper', scene: SceneRecord) => void
  /** Shows the scene in the place of this screen. */
  readonly replace: (route: 'PageWarpper', scene: SceneRecord) => void
  /** Closes this screen, once, and no other one, also while it lies below another. */
  readonly pop: () => void
  readonly popToTop: () => void
  readonly canGoBack: () => boolean
  readonly reset: (state: { index: number; routes: { name: string }[] }) => void
  readonly getState?: () => { readonly routes: readonly { readonly params?: object }[] }
  /** Whether a swipe from the edge leads back from this screen. */
  readonly setOptions?: (options: { readonly gestureEnabled: boolean }) => void
  /** Whether this screen is on top. */
  readonly isFocused?: () => boolean
  /** Answers what ends the listening. */
  readonly addListener?: (event: 'focus' | 'blur', listener: () => void) => () => void
}

/** What every hosted screen gets beside its own inputs. */
export type SceneProps = {
  readonly navigation: Navigation
  readonly route: { readonly id: string }
}

/** What a screen, and everything in it, can reach of its host. */
export type Scene = {
  readonly showSpinner: (kind?: HudKind) => void
  readonly hideHud: () => void
  readonly navigation: Navigation
}

export const SceneContext = createContext<Scene | null>(null)

export function useScene(): Scene {
  const scene = useContext(SceneContext)
  if (!scene) throw new Error('This screen is not inside a scene host.')
  return scene
}

const REPEATED_TAP = 500
let lastPush = 0

/** What a screen takes beside the standard inputs; it can be left out where nothing is needed. */
type WithInputs<P> =
  object extends Omit<P, keyof SceneProps>
    ? { readonly passProps?: Omit<P, keyof SceneProps> }
    : { readonly passProps: Omit<P, keyof SceneProps> }
export type SceneOf<P> = Pick<SceneRecord, 'id' | 'direction'> & {
  readonly component: ComponentType<P>
} & WithInputs<P>

/** A second tap, taken while the phone is still busy with the first, opens no second screen. */
export function pushScene<P>(navigation: Navigation, scene: SceneOf<P>): void {
  const now = Date.now()
  const top = navigation.getState?.().routes.at(-1)?.params as Partial<SceneRecord> | undefined
  if (top?.component === scene.component && now - lastPush < REPEATED_TAP) return
  lastPush = now
  navigation.push('PageWarpper', scene as SceneRecord)
}

/** For a screen whose work goes on in another one: the way back leads past it. */
export const replaceScene = <P>(navigation: Navigation, scene: SceneOf<P>): void =>
  navigation.replace('PageWarpper', scene as SceneRecord)
