/*
 * Walks from the overview to last year's station ranking, then to the energy dashboard, and on to
 * a single place. Screens are checked by their text, while the recorded request bodies prove which
 * year and which period were asked for. At the end the connection is dropped and restored to see
 * the offline notice come and go.
 */
import assert from 'node:assert/strict'
import { journey } from './support/journey'
import { answerTo, askedFor, logIn } from './support/roads'

const OFFLINE = '无网络，点击重试！'

journey(
  'the overview leads to the ranking of a year, and to the dashboards of a place',
  async app => {
    // Taken from the clock, because the tap on the previous year counts back from today.
    const lastYear = new Date().getFullYear() - 1
    await app.open()
    await logIn(app)
    await app.see('站点达标率')
    // While the year loads, the first ranking on the page is that of another card.
    const loaded = answerTo(app, '/show/compliancerate')
    await app.page.getByLabel('上一年').first().click()
    await loaded
    await app.see('站点达标率')
    await app.page.getByText('站点排名 >').first().click()
    await app.see('ranking.list')
    await app.see('动力中心')
    // The whole list is compared, so a second ranking request, even for the same year, would fail
    // here.
    assert.deepEqual(
      askedFor(app, '/show/rank').map(({ body }) => (body as { year: number }).year),
      [lastYear],
    )
    await app.tap('toolbar.nav')

    await app.tap('能源看板')
    await app.see('各站点用电量')
    const chart = app.page.getByTestId('chart.plot').first()
    await chart.click({ position: { x: 60, y: 120 } })
    assert.match((await chart.getAttribute('aria-valuetext'))!, /^\d\d-\d\d, [\d,.]+ kWh/)

    // The end is looked for from the start on, which is then the only day.
    await app.tap('period.to')
    await Promise.all([answerTo(app, '/customAnalysis'), app.tap('date.confirm')])
    const question = askedFor(app, '/customAnalysis').at(-1)!.body as Record<string, number>
    // Both times are in seconds: one whole day is 86400.
    assert.equal(question.endTime! - question.startTime!, 24 * 60 * 60)

    await app.tap('home.place')
    await app.tap('一号厂房')
    await app.see('空调与照明')
    assert.match(await app.find('home.place').innerText(), /^一号厂房/)

    await app.goOffline()
    await app.see(OFFLINE)
    await app.goOnline()
    await app.miss(OFFLINE)
  },
)
