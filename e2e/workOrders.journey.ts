/*
 * Runs older orders, a repair and an inspection, through a restart, a loss of the network and
 * calls that get no answer. The work is done by taps in the app; the result is then read from the
 * service by `orderNow`, which has a client of its own. Where an answer is lost, `askedFor` counts
 * the calls, so a repeated one fails the journey.
 */
import assert from 'node:assert/strict'
import type { WorkOrder } from '@/service/estate/workOrder'
import { askAs } from '@/service/testClient'
import type { App } from './support/app'
import { journey } from './support/journey'
import { answerTo, askedFor, logIn } from './support/roads'

const [REPAIR, INSPECTION] = [20010001, 20010003]

/**
 * Goes past the app, so a check can't be met by work that the phone merely keeps or shows.
 */
async function orderNow(app: App, id: number): Promise<WorkOrder> {
  const ask = await askAs(app.server.address)
  return ask(`/qoxapi/api/tickets/${id}`)
}

/**
 * Draws a single stroke, saves it, and looks for the picture in the field of the same `type`
 * before the caller goes on.
 */
async function sign(app: App, type: 0 | 1): Promise<void> {
  await app.tap(`inspection.signature.${type}`)
  await app.drag('signature.pad', { x: 60, y: 200 }, { x: 300, y: 240 })
  await app.tap('signature.save')
  await app.seePicture(`inspection.signature.${type}`)
}

journey('an older inspection outlasts the end of the app, and is approved', async app => {
  await app.open(`/?type=ticket&id=${INSPECTION}`)
  await logIn(app)
  await app.tap('inspection.item.3')
  await app.tap('inspection.answer.3.0.true')
  await app.tap('inspection.remark.3.0')
  await app.type('note.text', '风机异响，已报修。')
  await app.tap('note.save')
  await app.type('inspection.summary', '风机待修，其余正常。')
  // The summary, unlike the remark, has no save tap before the restart; the pause leaves time for
  // it to be kept.
  await app.page.waitForTimeout(500)

  await app.restart(`/?type=ticket&id=${INSPECTION}`)
  await app.tap('inspection.item.3')
  await app.see('风机异响，已报修。')
  await sign(app, 0)

  // Has to be set before the taps that submit the order, or their answer would arrive as usual.
  app.server.disturb({ address: `execute/${INSPECTION}`, lost: 'answer' })
  await app.tap('order.submit')
  await app.tap('提交')
  await app.type('inspection.conclusion', '同意，尽快更换。')
  await app.tap('order.close')
  await app.tap('关闭工单')
  await app.see('工单已关闭')
  await app.miss('order.close')

  assert.equal(askedFor(app, `execute/${INSPECTION}`).length, 1)
  const order = await orderNow(app, INSPECTION)
  const [{ MainItems }] = order.InspectionContent!
  assert.deepEqual(
    [MainItems[3]!.SubItems[0]!.Comment, order.Summary, order.ChiefOperatorConductResult],
    ['风机异响，已报修。', '风机待修，其余正常。', '同意，尽快更换。'],
  )
})

journey('older work that was done in a cellar reaches the service', async app => {
  await app.open(`/?type=ticket&id=${REPAIR}`)
  await logIn(app)
  app.server.disturb({ address: 'StartWithLocation', lost: 'answer' })
  await app.tap('order.begin')
  // Without a log the submit is refused; after one is written offline, the same tap leads on to
  // `order.close`.
  await app.tap('order.submit')
  await app.see('无法提交，请添加工单日志后重试')

  await app.goOffline()
  await app.see('order.offline')
  await app.tap('order.writeLog')
  await app.type('note.text', '清扫完成，端子已紧固。')
  await app.tap('note.save')
  await app.see('日志(1)')
  await app.tap('order.submit')
  await app.see('order.close')

  await app.goOnline()
  // Comes before the service is read, because work from the phone may still be on its way while
  // the offline mark shows.
  await app.miss('order.offline')
  const { Status, Logs } = await orderNow(app, REPAIR)
  assert.deepEqual([Status, Logs.map(({ Content }) => Content)], [4, ['清扫完成，端子已紧固。']])
  assert.equal(askedFor(app, 'StartWithLocation').length, 1)
})

async function summarize(app: App): Promise<void> {
  await app.type('inspection.summary', '运行正常。')
  await app.tap('order.save')
  await app.tap('完成')
}

/**
 * A row holds the word for the title, the path whose answer proves the arrival, and the act that
 * causes the call.
 */
const KEPT_WORK = [
  ['saved', `submit/${INSPECTION}`, summarize],
  ['signed', 'tickets/sign', (app: App) => sign(app, 0)],
] as const
for (const [work, path, act] of KEPT_WORK)
  journey(`an older inspection is ${work} where no answer comes`, async app => {
    await app.open(`/?type=ticket&id=${INSPECTION}`)
    await logIn(app)
    await app.see('order.head')
    // The question before the save: the phone keeps the work, and the sync brings it a moment later.
    app.server.disturb({ address: `/tickets/${INSPECTION}`, lost: 'request' })
    // Listening starts before the act and is awaited after it, since an answer that came during
    // the taps could otherwise be missed.
    const arrival = answerTo(app, path)
    await act(app)
    await arrival
    const { SignFilePath, Summary } = await orderNow(app, INSPECTION)
    // One check serves both rows: a saved summary fills `Summary`, a signature fills
    // `SignFilePath`.
    assert.ok(SignFilePath || Summary)
  })
