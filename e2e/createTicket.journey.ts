import assert from 'node:assert/strict'
import { estatePicture } from '@/service/estate/pictures'
import { createApp, USUAL_LOOK, type App } from './support/app'
import { journey } from './support/journey'
import { answerTo, askedFor, logIn } from './support/roads'

const [CREATE, UPDATE] = ['/ticket/create', '/ticket/update']

async function writeOrder(app: App): Promise<void> {
  await app.open()
  await logIn(app)
  await app.tap('main.tab.ticket')
  await app.tap('tickets.create')
  await app.tap('一号厂房')
  await app.tap('ticketForm.assets')
  await app.tap('AH4 电力仪表')
  await app.tap('assets.submit')
  await app.tap('ticketForm.executors')
  await app.tap('林悦')
  await app.tap('executors.done')
  await app.type('ticketForm.title', '更换电力仪表')
  await app.type('ticketForm.content', '显示屏不亮。')
  await app.type('ticketForm.estimate', '1.5')
}

/** The order arrives, and neither its answer nor the look for it comes back. */
async function saveInDoubt(app: App) {
  await writeOrder(app)
  app.server.disturb({ address: CREATE, lost: 'answer' })
  app.server.disturb({ address: '/ticket/pageList', lost: 'request' })
  await app.tap('ticketForm.save')
  await app.see('连接已中断，操作可能已经完成，请先查看再重试。')
}

journey('a new order is made once, though its words change between two tries', async app => {
  await saveInDoubt(app)
  await app.tap('好')
  await app.type('ticketForm.title', '更换两块电力仪表')
  await app.tap('ticketForm.save')
  await app.notice('工单创建成功')
  await app.see('更换两块电力仪表')
  await app.miss('更换电力仪表')
  assert.deepEqual(
    [CREATE, UPDATE].map(path => askedFor(app, path).length),
    [1, 1],
  )
})

journey(
  'the next order does not replace the one whose saving the app did not survive',
  async app => {
    await saveInDoubt(app)
    await app.restart()
    await app.tap('main.tab.ticket')
    await app.see('更换电力仪表')
    await app.tap('tickets.create')
    await app.tap('一号厂房')
    await app.see('ticketForm.title')
    await app.miss('显示屏不亮。')
  },
)

journey('two people change one work order, and both changes stay', async app => {
  await writeOrder(app)
  await app.tap('ticketForm.save')
  await app.tap('更换电力仪表')
  await app.tap('ticket.edit')
  await app.type('ticketForm.title', '更换两块电力仪表')

  const colleague = await createApp(app.page.context().browser()!, app.server, USUAL_LOOK)
  await colleague.open()
  await logIn(colleague)
  await colleague.tap('main.tab.ticket')
  await colleague.tap('更换电力仪表')
  await colleague.tap('ticket.edit')
  await colleague.type('ticketForm.content', '显示屏不亮。注意带电部位！')
  await colleague.tap('ticketForm.save')
  await colleague.miss('ticketForm.save')
  await colleague.close()

  await app.tap('ticketForm.save')
  await app.miss('ticketForm.save')
  await app.see('更换两块电力仪表')
  await app.see('显示屏不亮。注意带电部位！')
})

journey('a work order is created in spite of failures, edited and deleted', async app => {
  const remove = '/ticket/delete'
  const UPLOAD = '/zt/commonUploadFile'
  await app.open()
  await logIn(app)
  await app.tap('main.tab.ticket')
  await app.tap('tickets.create')
  await app.tap('一号厂房')

  await app.tap('ticketForm.executors')
  await app.see('请选择资产范围')
  await app.tap('好')
  await app.tap('ticketForm.assets')
  await app.type('搜索资产', 'ah4')
  await app.miss('AH1 电力仪表')
  await app.tap('AH4 电力仪表')
  await app.tap('assets.submit')

  await app.tap('ticketForm.executors')
  await app.type('搜索', '林')
  await app.miss('陈杰')
  await app.tap('林悦')
  await app.tap('executors.done')

  await app.type('ticketForm.title', '更换电力仪表')
  await app.type('ticketForm.content', '显示屏不亮。')
  await app.type('ticketForm.estimate', '1.5')

  await app.tap('添加')
  const choice = app.page.waitForEvent('filechooser')
  await app.tap('picker.choose')
  const buffer = estatePicture('photo-panel.png')!
  await (await choice).setFiles([{ name: '仪表.png', mimeType: 'image/png', buffer }])
  await app.tap('仪表.png')
  app.server.disturb({ address: UPLOAD, status: 500 })
  await app.tap('picker.done')
  await app.see('重试')
  await app.tap('ticketForm.save')
  await app.see('附件未上传完成或者上传失败！')
  assert.equal(askedFor(app, CREATE).length, 0)
  await Promise.all([answerTo(app, UPLOAD), app.tap('重试')])
  await app.miss('重试')

  app.server.disturb({ address: CREATE, status: 500 })
  await app.tap('ticketForm.save')
  await app.tap('好')
  await app.see('显示屏不亮。')
  app.server.disturb({ address: CREATE, lost: 'answer' })
  await app.tap('ticketForm.save')
  await app.notice('工单创建成功')
  assert.equal(askedFor(app, CREATE).length, 2)

  await app.tap('更换电力仪表')
  await app.tap('ticket.edit')
  await app.see('仪表.png')
  await app.type('ticketForm.title', '更换两块电力仪表')
  await app.tap('ticketForm.save')
  await app.see('更换两块电力仪表')

  const deleteIt = async () => {
    await app.tap('ticketForm.delete')
    await app.see('确定要删除工单吗?')
    await app.tap('确定')
  }
  await app.tap('ticket.edit')
  app.server.disturb({ address: remove, status: 500 })
  await deleteIt()
  await app.tap('好')
  app.server.disturb({ address: remove, lost: 'answer' })
  await deleteIt()
  await app.see('tickets.list')
  await app.miss('更换两块电力仪表')
  assert.equal(askedFor(app, remove).length, 2)
})
