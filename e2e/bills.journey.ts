import assert from 'node:assert/strict'
import { createApp, USUAL_LOOK, type App } from './support/app'
import { galleryJourney, journey } from './support/journey'
import { askedFor, logIn, openGallery, sign, userNamed } from './support/roads'

const STEPS = 5

journey('an order is carried out step by step, and gets its result', async app => {
  await app.open('/?type=command_bill&id=2001003')
  await logIn(app)
  await app.see('送电申请票')
  await app.tap('查看操作票')
  await app.tap('开始操作')

  // The answer to the first tick gets lost after the service has taken it.
  await app.see('bills.step.0.done')
  app.server.disturb({ address: '/operationticket/save', lost: 'answer' })
  for (let step = 0; step < STEPS; step += 1) {
    await app.tap(`bills.step.${step}.done`)
    await app.miss(`bills.step.${step}.done`)
  }
  assert.equal(askedFor(app, '/operationticket/save').length, 1 + STEPS)

  await app.tap('结束操作')
  await app.tap('前往')
  await app.see('正常')
  await app.tap('补全命令票')
  await app.tap('检查电工姓名 请选择')
  await app.tap('陆文斌')
  await app.tap('是否挂接地线 请选择')
  await app.tap('闭合接地刀闸')
  await app.tap('完成')
  await app.miss('完成')
  await app.see('闭合接地刀闸')
})

const OUTDATED = '此票已被他人更新，请核对后再操作。'

async function openOperation(app: App, account?: Parameters<typeof logIn>[1]) {
  await app.open('/?type=command_bill&id=2001003')
  await logIn(app, account)
  await app.tap('查看操作票')
  await app.see('开始操作')
}

async function signAll(app: App) {
  for (const who of ['operator', 'guardian', 'personInCharge']) await sign(app, `bills.sign.${who}`)
}

journey('nobody signs for steps that a colleague has changed', async app => {
  const browser = app.page.context().browser()!
  const colleague = await createApp(browser, app.server, USUAL_LOOK)
  await openOperation(app)
  await openOperation(colleague, userNamed('wu.admin'))

  await app.tap('编辑')
  await signAll(app)
  await colleague.tap('编辑')
  await colleague.tap('bills.step.1.remove')
  await signAll(colleague)
  await colleague.tap('保存')
  await colleague.see('编辑')

  await app.tap('保存')
  await app.tap(OUTDATED)
  await app.tap('好')
  assert.equal(askedFor(app, '/operationticket/save').length, 1)
  await app.miss(`bills.step.${STEPS - 1}`)
  await signAll(app)
  await app.tap('保存')

  // Two people write a remark: neither overwrites the other's unseen.
  await app.tap('开始操作')
  await app.see('结束操作')
  await colleague.tap('开始操作')
  await colleague.tap('好')
  await app.type('bills.comment', '天气潮湿')
  await colleague.type('bills.comment', '验电器指示异常，先停')
  await colleague.tap('bills.step.0.done')
  await colleague.miss('bills.step.0.done')
  await app.tap('bills.step.0.done')
  await app.tap('两者都保留')
  await app.tap('好')
  await app.tap('bills.step.1.done')
  await app.miss('bills.step.1.done')
  const { comment } = askedFor(app, '/operationticket/save').at(-1)!.body as { comment?: string }
  assert.equal(comment, '验电器指示异常，先停；天气潮湿')

  app.failures.push(...colleague.failures)
  await colleague.close()
})

/** Chooses the value of a field that is still empty. */
async function choose(app: App, field: string, ...taps: readonly string[]) {
  await app.tap(`${field} 请选择`)
  for (const tap of taps) await app.tap(tap)
}

galleryJourney('a new order belongs to the substation that was chosen', async app => {
  await openGallery(app, 'Bills')
  await app.tap('停电命令')
  await app.tap('前往设置')
  await app.tap('二号厂房变电所')

  await choose(app, '命令者', '沈国华')
  await choose(app, '受令者', '手动输入')
  await app.type('dialogs.input.text', '王值班')
  await app.tap('完成')
  await choose(app, '命令时间', 'date.confirm')
  await choose(app, '受令时间', 'date.confirm')
  await choose(app, '停电回路', '1#变压器回路(AH4)')
  await choose(app, '停电原因', '检修')
  // The answer gets lost after the service has made the bill.
  app.server.disturb({ address: '/commandticket/save', lost: 'answer' })
  await app.tap('保存')
  await app.see('编辑')

  const [saved, ...others] = askedFor(app, '/commandticket/save')
  assert.deepEqual(others, [])
  const { organization, commandReceiver } = saved!.body as Record<string, unknown>
  assert.deepEqual([organization, commandReceiver], ['二号厂房变电所', '王值班'])
})
