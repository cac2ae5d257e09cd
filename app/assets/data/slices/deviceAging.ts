import type { Id } from '@/app/core/common/id'
import type { Entered } from '@/app/assets/data/nodeRecords'

export type AgingReply = { readonly State?: Id | null; readonly Aging?: Entered }

/** How far a breaker has aged. */
export type Aging = {
  /** 1 is the end of its life; null where it could not be calculated. */
  readonly value: number | null
  readonly errStr?: string
}

const REASONS: Readonly<Record<string, string>> = {
  '-1': '该型号的断路器不支持老化参数计算',
  '-2': '环境参数配置不全，请检查断路器所在配电柜信息的【环境参数】',
  '-4': '断路器负载率运行时间为无效值，请检查断路器的【维护参数】',
  '-5': '断路器老化参数计算初始化异常',
  '-6': '断路器老化参数计算出现异常',
  '-8': '断路器触头磨损率为无效值，请检查断路器的【维护参数】',
}

/** The device is none that ages, or its calculation has not begun. */
const NOT_SHOWN = ['0', '-3', '-7']

export function toAging(reply: AgingReply | null | undefined): Aging | undefined {
  if (!reply || NOT_SHOWN.includes(String(reply.State))) return undefined
  const value = parseFloat(String(reply.Aging))
  return { value: Number.isNaN(value) ? null : value, errStr: REASONS[String(reply.State)] }
}
