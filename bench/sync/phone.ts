import { closeDatabase } from '@/app/offline/offlineDatabase'
import { claimOfflineWork } from '@/app/offline/offlineWork'
import { createSync } from '@/modules/abnormal-ticket/sync/ticketSync'
import { createTicketWork } from '@/modules/abnormal-ticket/work/ticketWork'
import { watchNetwork } from '@/platform/network'
import { testDisk } from '@/platform/testDisk'
import { killApp, type createNetwork } from './network'

/** The time that it takes passes. */
export async function spend<T>(work: Promise<T>): Promise<T> {
  let isOver = false
  const end = () => void (isOver = true)
  work.then(end, end)
  while (!isOver) await jest.advanceTimersToNextTimerAsync()
  return work
}

/** The ticket tab, as it is when the app has just started. */
export function startTicketTab() {
  const sync = createSync()
  void sync.start()
  return { sync, workOn: createTicketWork(sync) }
}

/** A phone with the app on it, whose time passes only when somebody waits. */
export async function createPhone<App>(
  network: ReturnType<typeof createNetwork>,
  start: () => App,
) {
  async function startApp() {
    await spend(claimOfflineWork({ userId: 7, customerId: 3 }))
    return start()
  }
  const [report] = jest.mocked(watchNetwork).mock.calls[0]!
  await spend(closeDatabase())
  testDisk.insert()

  const phone = {
    app: await startApp(),
    connect(isConnected: boolean) {
      network.isConnected = isConnected
      report(isConnected)
    },
    wait: (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000),
    /** If the app was to be killed, and has come to the statement where that happens. */
    async restartKilledApp(): Promise<boolean> {
      if (testDisk.isAppKilled()) {
        killApp()
        // What it had begun in the store comes to nothing.
        await phone.wait(5)
      }
      if (!testDisk.restartApp()) return false
      await spend(closeDatabase())
      phone.app = await startApp()
      return true
    },
  }
  return phone
}
