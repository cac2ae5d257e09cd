import { useEffect, useState } from 'react'
import type { ImageURISource } from 'react-native'
import { relay } from './http.web'

/** A picture that was loaded, as an address inside this page. */
type Held = { users: number; readonly address: Promise<string> }

/** By address and session: nobody sees what was loaded for somebody else. */
const pictures = new Map<string, Held>()

/** Pictures out of sight that stay, so that scrolling back loads nothing again. */
const SPARE = 60

async function load(uri: string, cookie: string): Promise<string> {
  const reply = await relay({ url: uri, method: 'GET', headers: { cookie } })
  if (!reply.ok) throw new Error(`The picture was refused with status ${reply.status}.`)
  return URL.createObjectURL(await reply.blob())
}

function drop(key: string, { address }: Held): void {
  pictures.delete(key)
  address.then(URL.revokeObjectURL, () => {})
}

function hold(key: string, uri: string, cookie: string): Held {
  const held = pictures.get(key) ?? { users: 0, address: load(uri, cookie) }
  held.users += 1
  // The one used last stands last.
  pictures.delete(key)
  pictures.set(key, held)
  return held
}

function release(held: Held): void {
  held.users -= 1
  const unused = [...pictures].filter(([, { users }]) => users === 0)
  unused.slice(0, -SPARE).forEach(([key, picture]) => drop(key, picture))
}

/** A page may not send a cookie, so the picture is loaded first and then shown. */
export function usePicture(uri: string, cookie: string): ImageURISource | undefined {
  const key = `${uri} ${cookie}`
  const [shown, setShown] = useState({ key: '', address: '' })

  useEffect(() => {
    if (!uri) return
    const held = hold(key, uri, cookie)
    held.address.then(
      address => setShown({ key, address }),
      error => {
        console.warn('A picture did not load.', error)
        if (pictures.get(key) === held) drop(key, held)
      },
    )
    return () => release(held)
  }, [key, uri, cookie])

  return shown.key === key ? { uri: shown.address } : undefined
}
