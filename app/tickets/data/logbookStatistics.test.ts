import { loadStatistics, statisticsSlice } from './logbookStatistics'
import { testRun } from '@/app/core/testing/testRun'

test('records come, and go when the right to them has gone', () => {
  const { ask, state } = testRun(statisticsSlice)
  const load = loadStatistics({ deviceId: 7 })
  const records = [{ Id: 1 }]
  expect(ask(load).answer({ Result: records })).toEqual({ isFetching: false, data: records })

  const again = ask(load)
  expect(state().isFetching).toBe(true)
  expect(again.fail({ Error: '050001251501' })).toBe('抱歉，您没有查看该报警权限')
  expect(state()).toEqual({ isFetching: false, data: null })
  expect(ask(load).fail({ Error: '500' })).toEqual({ Error: '500' })
})
