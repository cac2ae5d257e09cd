import { MainTabBar } from '@/app/shell/main/MainTabBar'
import { TABS } from '@/app/shell/main/tabs'
import { useScene, type HudKind } from '@/app/ui/scene/scene'
import type { Entry, Section } from '../entry'
import { Held, Open, Row } from '../samples'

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

const entries: readonly Entry[] = [
  {
    name: 'Hud',
    about: 'Lies over a screen while it is busy, or says that something is done.',
    states: () => ({ 'for 3 seconds, or until it hides itself': <HudButtons /> }),
  },
  {
    name: 'MainTabBar',
    about: 'The tabs at the bottom of the main frame.',
    states: () => {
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
]

export const frame: Section = { name: 'Frame', folder: 'app/shell', entries }
