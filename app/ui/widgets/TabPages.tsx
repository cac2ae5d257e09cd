import { useContext, useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react'
import { useWindowDimensions, type ScrollView } from 'react-native'
import { PageIsShown } from '@/app/core/common/shownPage'
import { appTheme } from '@/app/ui/theme/appTheme'
import { MaintainContainerView } from '@/app/ui/widgets/MaintainContainerView'
import { TabSwitchBar } from '@/app/ui/widgets/TabSwitchBar'

type Tab = {
  readonly title: string
  readonly draw: (isShown: boolean) => ReactNode
}

type Props = {
  readonly tabs: readonly Tab[]
  /** The tabs go on where a bar of the brand colour ends. */
  readonly isUnderBar?: boolean
  /** The user has turned to another page. */
  readonly onTurn?: (title: string) => void
}

/** Longer than the pages take to glide along. */
const GLIDING = 600

/** Pages under the tabs that lead to them. Each is made when it is first shown, and then kept. */
export function TabPages({ tabs, isUnderBar, onTurn }: Props) {
  const { width } = useWindowDimensions()
  const isShown = useContext(PageIsShown)
  const pager = useRef<ScrollView>(null)
  const [shown, show] = useState(0)
  const [made, setMade] = useState<ReadonlySet<number>>(new Set([shown]))
  const { vhBrandNomarl, vhTextInverse, vhTextTitle, vhBgContainer } = appTheme
  const look = isUnderBar
    ? { backgroundColor: vhBrandNomarl, normalCol: vhTextInverse, selectedCol: vhTextInverse }
    : { backgroundColor: vhBgContainer, normalCol: vhTextTitle, selectedCol: vhBrandNomarl }

  const goTo = (index: number, animated: boolean) =>
    pager.current?.scrollTo({ x: index * width, animated })
  const select = (index: number) => {
    if (index !== shown) onTurn?.(tabs[index]!.title)
    show(index)
    setMade(new Set([...made, index]))
    goTo(index, true)
  }
  // A turned phone has pages of another width, and the old offset would show another one.
  const stay = useEffectEvent(() => goTo(shown, false))
  useEffect(() => stay(), [width])
  // A browser ends the glide, on the old page, when it brings something else into view meanwhile.
  useEffect(() => {
    const timer = setTimeout(() => stay(), GLIDING)
    return () => clearTimeout(timer)
  }, [shown])
  return (
    <>
      <TabSwitchBar
        {...look}
        titles={tabs}
        selectedIndex={shown}
        showMoveLine
        scrollEnable={!isUnderBar}
        onSwitchItem={({ extra }) => select(tabs.indexOf(extra))}
      />
      <MaintainContainerView scrollViewRef={pager} shown={shown}>
        {tabs.map(
          ({ draw }, index) =>
            made.has(index) && (
              <PageIsShown key={index} value={isShown && index === shown}>
                {draw(index === shown)}
              </PageIsShown>
            ),
        )}
      </MaintainContainerView>
    </>
  )
}
