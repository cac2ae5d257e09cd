/*
 * Takes a work bill from its order through the form, the signatures and the safety measures, with
 * two disturbances on the way: the answer to the create call is lost, and another person completes
 * a measure first. The app is driven by taps, while `askAs` plays that other person by calling the
 * service directly.
 */
import assert from 'node:assert/strict'
import { askAs } from '@/service/testClient'
import type { App } from './support/app'
import { journey } from './support/journey'
import { askedFor, logIn, sign } from './support/roads'

const WORK = '/ticketapi/v1/work'

/**
 * Opens a field by its label and taps the choices in the given order: for `变电所` it taps `变电所 请选择`,
 * then `一号厂房变电所`.
 */
async function choose(app: App, item: string, ...taps: readonly string[]) {
  await app.tap(`${item} 请选择`)
  for (const tap of taps) await app.tap(tap)
}

journey(
  'a work bill follows from its order, and several people put its safety measures in place',
  async app => {
    await app.open('/?type=command_bill&id=2001001')
    await logIn(app)
    await app.tap('生成工作票')
    await choose(app, '变电所', '一号厂房变电所')
    await app.type('bills.work.GZNR', '更换 温控器')
    await choose(app, '工作地点', '10kV高压配电室')
    await choose(app, '开始时间', 'date.confirm')
    await choose(app, '结束时间', 'date.confirm')
    await choose(app, '回路', '1#变压器回路(AH4)')
    await app.page.keyboard.press('Escape')
    await app.tap('添加')
    await app.tap('变压器检修安全措施')
    await sign(app, '工作票签发人签名 点击签名')

    // The answer gets lost after the service has made the bill.
    app.server.disturb({ address: '/work/create', lost: 'answer' })
    await app.tap('保存')
    await sign(app, '值班负责人收到工作票 点击签名')
    // A second create call could make a second bill, so the lost answer must not lead to one.
    assert.equal(askedFor(app, '/work/create').length, 1)

    await app.tap('执行')
    const ask = await askAs(app.server.address)
    const { id, safetyMeasure } = await ask(`${WORK}/info/2001003`)
    const [first] = safetyMeasure.safetyMeasureItems
    // Completes the first measure beside the app, whose next tap on group 0 then works from an
    // outdated bill and meets the notice.
    await ask(`${WORK}/completeTicketMeasure`, {
      id,
      safetyMeasure: { safetyMeasureItems: [first] },
    })
    await app.tap('bills.group.0.done')
    await app.see('此票已被他人更新，请核对后再操作。')
    await app.tap('好')
    await app.miss('bills.group.0.done')
    for (const group of [2, 3]) {
      await app.tap(`bills.group.${group}.done`)
      await app.miss(`bills.group.${group}.done`)
    }
    await sign(app, '工作许可人签名 点击签名')
    await sign(app, '值班负责人签名 点击签名')
    await app.see('编辑')
  },
  { size: [844, 390] },
)
