import { randomUUID } from 'node:crypto'
import { CUSTOMERS, LARGE_CUSTOMER } from './customers'
import type { User } from './users'

/** The rights to tickets, and those to tickets about the ledger. */
export const MAY = { read: '10050', execute: '10052', manage: '10049' } as const
export const MAY_LEDGER = { read: '10054', execute: '10056', manage: '10053' } as const

const SURNAMES =
  '王李张刘陈杨黄赵吴周徐孙马朱胡郭何林高罗郑梁谢宋唐许邓韩冯曹彭曾肖田董潘袁蔡蒋余于杜叶程魏苏吕丁任沈'
const GIVEN = [
  '建国',
  '志强',
  '伟民',
  '海涛',
  '晓东',
  '文斌',
  '立军',
  '国庆',
  '永康',
  '德明',
  '丽华',
  '秀英',
  '玉兰',
  '雪梅',
  '晓燕',
  '静怡',
  '春霞',
  '佳慧',
  '思远',
  '嘉豪',
  '俊杰',
  '浩然',
  '子轩',
  '宇航',
  '明辉',
  '振华',
  '金龙',
  '学文',
  '光远',
  '少峰',
  '婷婷',
  '敏',
  '磊',
  '洋',
  '勇',
  '艳',
  '杰',
  '娟',
  '涛',
  '超',
]
const TEAM = 8
const LARGE_TEAM = 2000

/** Nobody knows their passwords: they are there to be chosen as executors. */
const PASSWORD = randomUUID()

/** Who works for the customers besides the users that one can log in as. */
export const makeColleagues = (): User[] =>
  CUSTOMERS.flatMap(({ id: customerId }) =>
    Array.from({ length: customerId === LARGE_CUSTOMER ? LARGE_TEAM : TEAM }, (_, index) => {
      const id = customerId * 10_000 + index + 1
      const place = customerId * 7 + index
      const surname = SURNAMES[place % SURNAMES.length]!
      const given = GIVEN[Math.floor(place / SURNAMES.length + index * 3) % GIVEN.length]!
      return {
        id,
        name: `colleague.${id}`,
        password: PASSWORD,
        realName: surname + given,
        phone: `139${id}`,
        email: `colleague.${id}@amperio.example`,
        customers: [customerId],
        privileges: [MAY.read, MAY.execute, '2133', MAY_LEDGER.read, MAY_LEDGER.execute],
      }
    }),
  )

/** Who works for a customer with this right; without one, who may execute its tickets. */
export const executorsAt = (
  users: readonly User[],
  customerId: number,
  right: string = MAY.execute,
) => users.filter(user => user.customers.includes(customerId) && user.privileges.includes(right))

/** Makes the work that the others do. */
export const managerAmong = (people: readonly User[]): User =>
  people.filter(({ privileges }) => privileges.includes(MAY.manage)).at(-1)!
