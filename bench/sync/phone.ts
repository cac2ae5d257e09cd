import { closeDatabase } from '@/app/tickets/data/offline/offlineDatabase'
import { claimOfflineWork } from '@/app/tickets/data/offline/offlineWork'
import { createSync } from '@/modules/abnormal-ticket/sync/ticketSync'
import { createTicketWork } from '@/modules/abnormal-ticket/work/ticketWork'
import { watchNetwork } from '@/platform/network'
import { testDisk } from '@/platform/testDisk'
import { killApp, type createNetwork } from './network'

async function startApp() {
  await claimOfflineWork({ userId: 7, customerId: 3 })
  const sync = createSync()
  void sync.start()
  return { sync, workOn: createTicketWork(sync) }
}

/** A phone with the app on it, whose time passes only when somebody waits. */
export async function createPhone(network: ReturnType<typeof createNetwork>) {
  const [report] = jest.mocked(watchNetwork).mock.calls[0]!
  await closeDatabase()
  testDisk.insert()

  const phone = {
    app: await startApp(),
    connect(isConnected: boolean) {
      network.isConnected = isConnected
      report(isConnected)
    },
    async wait(seconds: number) {
      for (let second = 0; second < seconds; second += 1) {
        await jest.advanceTimersByTimeAsync(1000)
        network.tick()
      }
      await jest.advanceTimersByTimeAsync(0)
    },
    /** If the app was to be killed, and has come to the statement where that happens. */
    async restartKilledApp(): Promise<boolean> {
      if (!testDisk.restartApp()) return false
      killApp()
      await phone.wait(0)
      await closeDatabase()
      phone.app = await startApp()
      return true
    },
  }
  return phone
}
