/*
 * Leads one ticket into a conflict and out again. The app downloads the day's tickets, loses the
 * network and starts one of them; the colleague's change reaches the service before the app is
 * back, so the sync fails and the user gives the local work up. The order matters: the download
 * comes before the first loss of the network, and the colleague acts before its return.
 */
import type { Ticket } from '@/service/estate/tickets/ticket'
import { timeText } from '@/service/estate/workOrder'
import { askAs } from '@/service/testClient'
import { journey } from './support/journey'
import { logIn } from './support/roads'

journey(
  'work that others have overtaken waits for the user, and then the ticket stays',
  async app => {
    await app.open()
    await logIn(app)
    await app.tap('main.tab.ticket')
    const ask = await askAs(app.server.address)
    const day = { searchDate: timeText().slice(0, 10), ticketTypes: [4] }
    const tickets: readonly Ticket[] = await ask('/bff/zt/rest/ticket/ticketList', day)
    // The `!` relies on a ticket in state 10 for today; without one, the destructuring throws
    // here.
    const { id } = tickets.find(({ ticketState }) => ticketState === 10)!
    await app.tap('tickets.download')
    await app.see('工单下载完成\n需联网执行的巡检、保养工单：6个')
    await app.tap('好')

    await app.goOffline()
    await app.see('tickets.banner')
    await app.tap(`tickets.row.${id}`)
    await app.tap('ticket.start')
    await app.see('ticket.submit')
    app.server.colleague({ ticket: id, does: 'ignore' })
    await app.goOnline()

    // The line on the ticket's own page leads to what can be done.
    await app.see('1个工单同步失败，请查看处理')
    await app.tap('ticket.offline')
    await app.see('该工单已被其他用户关闭，将获取云端最新数据。')
    await app.tap(`sync.give_up.${id}`)
    await app.miss('sync.list')
    await app.miss('ticket.offline')
    await app.miss('ticket.submit')

    // Offline once more, so the list has to show the ignored ticket from what the phone holds.
    await app.goOffline()
    await app.tap('返回')
    await app.see('已忽略  (2)')
  },
)
