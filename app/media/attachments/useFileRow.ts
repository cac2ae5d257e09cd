import { useEffect, useRef, useState } from 'react'
import { localStr } from '@/app/core/texts/localization'
import { toast } from '@/app/ui/dialogs/toast'
import { openFile } from './fileOpener'
import { download, isKept, type KeptFile } from './keptFiles'

/** What a row shows after the name of its file. */
type Status = { readonly text: string; readonly hasFailed: boolean }

const IDLE: Status = { text: '', hasFailed: false }
const NOTICE_SECONDS = 2
const MEGABYTE = 2 ** 20

/** How much has come: in percent, or in megabytes while nobody knows the length. */
export const progressText = (written: number, total: number): string =>
  total > 0 ? `${Math.floor((100 * written) / total)}%` : `${(written / MEGABYTE).toFixed(2)}Mb`

/** One for all rows of the app: a weak connection brings one file sooner than two. */
let running: AbortController | null = null

/** Ends the running download, if there is one: its row says that the file did not load. */
export const stopDownloadTest = (): void => running?.abort()

/**
 * A row that brings its file onto this phone when it is tapped, and opens it. A file that comes
 * while `isStopped`, or after the row has left, waits for the next tap.
 */
export function useFileRow(isStopped = false) {
  const [status, setStatus] = useState(IDLE)
  const isBusy = useRef(false)
  const mayOpen = useRef(true)
  useEffect(() => {
    mayOpen.current = !isStopped
    return () => {
      mayOpen.current = false
    }
  }, [isStopped])

  const show = (text: string) => setStatus({ text, hasFailed: false })

  /** Answers whether there is something to open. */
  async function bring(file: KeptFile): Promise<boolean> {
    if (await isKept(file)) return true
    if (running) {
      toast.showInfo(localStr('app_one_download'), undefined, NOTICE_SECONDS)
      return false
    }
    running = new AbortController()
    try {
      show('1%')
      const report = (written: number, total: number) => show(progressText(written, total))
      await download(file, report, running.signal)
      show('')
      return mayOpen.current
    } finally {
      running = null
    }
  }

  async function open(file: KeptFile, extension: string): Promise<void> {
    if (isBusy.current) return
    isBusy.current = true
    try {
      if (await bring(file)) await openFile(file.path, extension)
    } catch (error) {
      console.warn('A file did not load.', error)
      setStatus({ text: localStr('app_load_failed'), hasFailed: true })
    } finally {
      isBusy.current = false
    }
  }

  return { status, open }
}
