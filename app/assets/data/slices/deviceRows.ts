/*
 * Turns a loaded device into the titled sections and rows of a detail view. Facts, parameters,
 * temperatures, warranty and parent are built in a fixed order, and sections that come out without
 * rows are dropped at the end. How the device came into the ledger, as wasScanned tells, decides
 * which product rows it gets and whether it can have a warranty. Tickets and the field log are
 * built apart from these, and the log row is added whatever the device holds.
 */
import { environmentRows, type EnvironmentField } from '@/app/assets/data/environment'
import {
  factRow,
  parentSection,
  ticketSections,
  type InfoRow,
  type InfoSection,
} from '@/app/assets/data/infoRows'
import {
  parametersOf,
  valuesOf,
  wasScanned,
  type DeviceDetail,
  type LedgerParameter,
} from './deviceRecord'

type Temperature = 'Temperature1' | 'Temperature2' | 'Temperature3'

/** A device is warm in several places. */
export const DEVICE_ENVIRONMENT: readonly EnvironmentField<Temperature>[] = [
  { type: 'temperature1', title: '位置1温度', field: 'Temperature1', kind: 'temperature' },
  { type: 'temperature2', title: '位置2温度', field: 'Temperature2', kind: 'temperature' },
  { type: 'temperature3', title: '位置3温度', field: 'Temperature3', kind: 'temperature' },
]

/** Breakers whose warranty lasts longer once they have been scanned. */
const WARRANTED = ['框架断路器及负荷开关', '塑壳断路器及负荷开关', '塔沃 TW 系列框架断路器']

function productRows({ detail }: DeviceDetail): readonly InfoRow[] {
  if (!wasScanned(detail)) return factRow('产品描述', detail.Description)
  return [
    { title: '产品描述', value: detail.ProductDescription },
    { title: '产品序列号(SN)', value: detail.SN },
    { title: '订货号(CR)', value: detail.CR },
    { title: '设备网址', value: detail.WebUrl, type: 'web', actionLabel: '访问' },
  ]
}

function parameterRow(parameter: LedgerParameter): InfoRow {
  const [title, values] = [parameter.Name, valuesOf(parameter)]
  // One value or none is plain text, with '' for none. From two values on, the row carries the
  // whole list and can be opened instead.
  if (values.length < 2) return { title, value: values[0] ?? '' }
  return { title, type: 'parameter', isNav: true, data: values }
}

/** What is known of a device. */
export function deviceSections(device: DeviceDetail, mayEdit: boolean): readonly InfoSection[] {
  const { detail, envObj } = device
  const hasWarranty = wasScanned(detail) && WARRANTED.includes(detail.Class ?? '')
  // A scanned device already shows ProductDescription among its facts, so only the others get it
  // here. Those have Description under the same title in their facts.
  const ownDescription = wasScanned(detail) ? [] : factRow('产品描述', detail.ProductDescription)
  const sections: readonly InfoSection[] = [
    {
      key: 'facts',
      data: [
        ...factRow('资产编号', detail.SerialNumber),
        ...factRow('设备厂家', detail.Factory),
        ...productRows(device),
        { title: '设备总称', value: detail.Class },
        { title: '设备类型', value: detail.DeviceType },
        ...factRow('设备型号', detail.Specification),
      ],
    },
    {
      key: 'parameters',
      title: '配置参数',
      data: [...ownDescription, ...parametersOf(detail).map(parameterRow)],
    },
    {
      key: 'environment',
      title: '设备温度',
      data: environmentRows(DEVICE_ENVIRONMENT, envObj, mayEdit),
    },
    { key: 'warranty', hasWarranty, data: [] },
    parentSection(device, ['room', 'panel', 'circuit']),
  ]
  // The warranty section has no rows of its own, so the length test alone would drop it; its flag
  // keeps it.
  return sections.filter(section => section.data.length > 0 || section.hasWarranty)
}

/** The work on a device, and what people have noted there. */
export const deviceLogSections = (device: DeviceDetail): readonly InfoSection[] => [
  ...ticketSections(device),
  { key: 'log', data: [{ title: '现场日志', value: device.logCount, isNav: true, type: 'log' }] },
]
