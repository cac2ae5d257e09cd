import { useEffect, useEffectEvent, useState } from 'react'
import { Keyboard } from 'react-native'
import { afterInteractions } from '@/platform/afterInteractions'
import { addBackListener } from '@/platform/back'

/**
 * The text that narrows a list, and the props of the `SearchBar` where it is typed. The phone's back
 * button empties it before it leaves the screen.
 */
export function useSearchText() {
  const [search, setSearch] = useState('')
  const [keyboardShown, setKeyboardShown] = useState(false)

  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardDidShow', () => setKeyboardShown(true)),
      Keyboard.addListener('keyboardDidHide', () => setKeyboardShown(false)),
    ]
    return () => {
      listeners.forEach(listener => listener.remove())
      Keyboard.dismiss()
    }
  }, [])

  const emptyOnBack = useEffectEvent(() => {
    if (search === '') return false
    setSearch('')
    return true
  })
  // The screen's own handler pops it, so this one has to come later: the newest is asked first.
  useEffect(() => {
    let stop = () => {}
    let left = false
    afterInteractions(() => {
      if (!left) stop = addBackListener(() => emptyOnBack())
    })
    return () => {
      left = true
      stop()
    }
  }, [])

  const searchBar = {
    value: search,
    onChangeText: setSearch,
    onClear: () => setSearch(''),
    showCancel: keyboardShown || search !== '',
    onCancel() {
      setSearch('')
      Keyboard.dismiss()
    },
  }
  return { search, searchBar }
}
