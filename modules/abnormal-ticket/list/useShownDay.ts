import dayjs from 'dayjs'
import { useCallback, useState } from 'react'
import { DAY } from './week/weeks'

const now = () => dayjs().format(DAY)

/** The day ("YYYY-MM-DD") that the user has chosen, or today, also when the app stays open overnight. */
export function useShownDay() {
  const [today, setToday] = useState(now)
  const [chosen, setChosen] = useState<string | null>(null)
  return {
    day: chosen ?? today,
    showDay: useCallback((day: string) => {
      setToday(now())
      setChosen(day === now() ? null : day)
    }, []),
    followToday: useCallback(() => setToday(now()), []),
  }
}
