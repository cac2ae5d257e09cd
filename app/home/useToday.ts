import dayjs from 'dayjs'
import { useContext, useEffect, useState } from 'react'
import { AppState } from 'react-native'
import { TimeFormatYMD } from '@/app/core/common/commonUtils'
import { PageIsShown } from '@/app/core/common/shownPage'

const today = () => dayjs().format(TimeFormatYMD)

/**
 * The present day. After midnight it changes when the tab is shown again, right before the figures load,
 * so that they are asked for once.
 */
export function useToday(): string {
  const isShown = useContext(PageIsShown)
  const [day, setDay] = useState(today)
  useEffect(() => {
    if (!isShown) return
    const turn = () => setDay(today())
    turn()
    const onFront = AppState.addEventListener('change', turn)
    return () => onFront.remove()
  }, [isShown])
  return day
}

/** The present year, also after New Year, unless the user has turned to another one. */
export function useYear() {
  const present = dayjs(useToday()).year()
  const [chosen, choose] = useState<number>()
  const turnTo = (year: number) => choose(year === present ? undefined : year)
  return [chosen ?? present, turnTo] as const
}
