/*
 * Maps the service's failure codes, for each step of the registration, to an alert text or to a
 * number that the step's screen shows. The tables are found by the type of the failed action.
 */
import { failureTable, lastFive, type FailureTable } from '@/app/core/common/failureTable'

/**
 * The common ground of the three tables. Each spreads it and then overrides single codes, so the
 * overrides have to come after the spread.
 */
const TEXTS = {
  '12111': { alert: '手机号码已存在' },
  '10026': { alert: '手机号码已存在' },
  '11002': { alert: '角色错误' },
  '10025': { alert: '用户名已存在' },
  '12601': { alert: '验证码错误' },
  '12600': { alert: '验证码已过期，请重新获取' },
  '10028': { alert: '密码强度不足' },
}

/** What each step of the registration makes of a failure; what its screen shows needs no alert. */
export const regFailures: Readonly<Record<string, FailureTable<4 | 5 | 6>>> = {
  REG_AUTHCODE_FAILURE: failureTable<4 | 5 | 6>(
    { ...TEXTS, '12111': { screen: 4 }, '10026': { screen: 4 } },
    lastFive,
  ),
  VALIDE_REG_AUTHCODE_FAILURE: failureTable<4 | 5 | 6>(
    {
      ...TEXTS,
      '12111': { screen: 4 },
      '10026': { screen: 4 },
      '12601': { screen: 5 },
      '12600': { screen: 6 },
    },
    lastFive,
  ),
  REG_FAILURE: failureTable<4 | 5 | 6>(
    {
      ...TEXTS,
      '11002': { screen: 5 },
      '10025': { screen: 5 },
      '12600': { ...TEXTS['12600'], screen: 4 },
      '10028': { screen: 6 },
    },
    lastFive,
  ),
}
