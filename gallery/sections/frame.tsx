/*
 * Builds the gallery's samples of the app's frame: a pushed screen, the HUD and the main tab bar,
 * followed by the entries of spareEntries. The screen and the HUD work through useScene, so their
 * samples are components and not plain elements. A press on OpenScreen pushes SampleScreen with
 * its passProps, and a press on a HUD button shows one kind and sets a timer to hide it. The tab
 * bar is drawn in place, with its selection kept in a Held.
 */
import { MainTabBar } from '@/app/shell/main/MainTabBar'
import { TABS } from '@/app/shell/main/tabs'
import { toast } from '@/app/ui/dialogs/toast'
import { pushScene, useScene, type HudKind, type SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { EmptyView } from '@/app/ui/widgets/EmptyView'
import type { Entry, Section } from '../entry'
import { Held, Open, Row, say } from '../samples'
import { spareEntries } from './spareEntries'

/**
 * The type checks that each name is a HudKind, but not that the list is complete: a new kind has
 * to be added here by hand.
 */
const HUD_KINDS: readonly HudKind[] = [
  'posting',
  'detecting',
  'success',
  'bindsuccess',
  'regsuccess',
  'download_tickets',
  'download_tickets_ok',
]

type Marks = Pick<Parameters<typeof MainTabBar>[0], 'unReadAlarmCount' | 'needUpdate'>

/** A HUD stays until its screen hides it, and takes the touches meanwhile. */
function HudButtons() {
  const { showSpinner, hideHud } = useScene()
  const show = (kind?: HudKind) => {
    showSpinner(kind)
    // No work runs behind this HUD that could end it, so a timer does.
    setTimeout(hideHud, 3000)
  }
  return (
    <Row>
      <Open text="(none)" onPress={() => show()} />
      {HUD_KINDS.map(kind => (
        <Open key={kind} text={kind} onPress={() => show(kind)} />
      ))}
    </Row>
  )
}

/**
 * mayEdit comes from passProps and is taken out here, so that only the scene's own props are
 * spread onto Screen.
 */
function SampleScreen({ mayEdit, ...screen }: SceneProps & { readonly mayEdit: boolean }) {
  // Both actions just show their label for a second. Only edit is given isShown, from mayEdit;
  // share goes without it in either sample.
  const action = (icon: 'edit' | 'share', label: string) => ({
    icon,
    label,
    onPress: () => toast.showSuccess(label, undefined, 1),
  })
  return (
    <Screen
      {...screen}
      title={say('Panel 4', '四号柜')}
      actions={[
        { ...action('edit', say('Edit', '编辑')), isShown: mayEdit },
        action('share', say('Share', '分享')),
      ]}
    >
      <EmptyView />
    </Screen>
  )
}

function OpenScreen({ text, mayEdit }: { readonly text: string; readonly mayEdit: boolean }) {
  const { navigation } = useScene()
  const scene = { id: 'gallery_screen', component: SampleScreen, passProps: { mayEdit } }
  return <Open text={text} onPress={() => pushScene(navigation, scene)} />
}

const entries: readonly Entry[] = [
  {
    name: 'Screen',
    about: 'The frame of a pushed screen: its bar, its background and the way back.',
    states: () => (
      <Row>
        <OpenScreen text="may edit" mayEdit />
        <OpenScreen text="may only share" mayEdit={false} />
      </Row>
    ),
  },
  {
    name: 'Hud',
    about: 'Lies over a screen while it is busy, or says that something is done.',
    states: () => ({ 'for 3 seconds, or until it hides itself': <HudButtons /> }),
  },
  {
    name: 'MainTabBar',
    about: 'The tabs at the bottom of the main frame.',
    states: () => {
      // Each bar has its own selection, starting at index 0 of the tabs it is given. For
      // TABS.slice(-2) that is the last tab but one of the full list. A count of 100 is the lowest
      // above 99.
      const bar = (tabs: typeof TABS, marks: Marks) => (
        <Held start={0}>
          {(selected, hold) => (
            <MainTabBar
              arrTabConfig={tabs}
              selectedIndex={selected}
              onSelectedChanged={hold}
              {...marks}
            />
          )}
        </Held>
      )
      return {
        'all tabs': bar(TABS, {}),
        'badge and update dot': bar(TABS, { unReadAlarmCount: 7, needUpdate: true }),
        'more than 99 alarms': bar(TABS, { unReadAlarmCount: 100 }),
        'few tabs': bar(TABS.slice(-2), { unReadAlarmCount: 100 }),
      }
    },
  },
  ...spareEntries,
]

export const frame: Section = { name: 'Frame', folder: 'app/shell', entries }
