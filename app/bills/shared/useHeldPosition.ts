import { useEffect } from 'react'
import { useScene } from '@/app/ui/scene/scene'
import { holdOrientation, releaseOrientation } from '@/platform/orientation'

type Position = Parameters<typeof holdOrientation>[0]

/** What the open bills want; the one that the user came to last decides. */
const wanted = new Map<object, Position>()

function turn(): void {
  const last = [...wanted.values()].at(-1)
  void (last ? holdOrientation(last) : releaseOrientation())
}

/** Holds the phone upright or sideways while this screen is on top. */
export function useHeldPosition(position: Position): void {
  const { navigation } = useScene()
  useEffect(() => {
    const screen = {}
    const hold = () => {
      wanted.delete(screen)
      wanted.set(screen, position)
      turn()
    }
    const release = () => {
      if (wanted.delete(screen)) turn()
    }
    hold()
    const ends = [
      navigation.addListener?.('focus', hold),
      navigation.addListener?.('blur', release),
    ]
    return () => {
      ends.forEach(end => end?.())
      release()
    }
  }, [navigation, position])
}
