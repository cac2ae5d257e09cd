/*
 * Builds what the ledger shows of a node from fixed tables: groups of labelled fields for a node
 * of any type, and a list of parameters for a device. The fields come from those tables and the
 * node itself, while the parameters give way to what the estate holds in ledgerValues under the
 * device's id. Nothing is written here, so a change to that map shows at the next call.
 */
import type { Estate } from '../estate'
import { kindOf, type DeviceKind, type HierarchyNode } from '../hierarchy'
import { pictureText } from '../stocktaking/assetCheck'

type Field = readonly [label: string, code: string, value: string]
type Parameter = { readonly valueName: string; readonly valueText: readonly string[] }

const PICTURES: Partial<Record<DeviceKind, string>> = {
  真空断路器: 'photo-breaker.png',
  框架断路器: 'photo-breaker.png',
  塑壳断路器: 'photo-breaker.png',
  干式变压器: 'photo-transformer.png',
}
const DOCUMENTS = JSON.stringify([
  { key: 'guide-transformer.pdf', name: '检修指导书.pdf' },
  { key: 'checklist-transformer.txt', name: '停电检查表.txt' },
  { key: 'photo-panel.png', name: '安装照片.png' },
])

const PLACE_FIELDS: Readonly<Record<HierarchyNode['type'], readonly Field[]>> = {
  qy: [
    ['联系电话', 'phone', '021-60000000'],
    ['行业', 'industry', '制造业'],
  ],
  jz: [
    ['建筑面积', 'area', '12600㎡'],
    ['负责人', 'manager', '周建国'],
    ['竣工日期', 'built', '2019-06-30'],
  ],
  pds: [
    ['电压等级', 'voltage', '0.4kV'],
    ['值班电话', 'phone', ''],
  ],
  pdg: [
    ['柜型', 'type', 'GX-3'],
    ['额定电流', 'current', '1600A'],
  ],
  sb: [],
}

/** The groups of fields that the ledger shows of any node. */
export function fieldGroups(node: HierarchyNode) {
  // The gateway stands in for a device of no kind. It has no entry in PICTURES, so the lookup
  // gives undefined and the logo field below becomes an empty text.
  const photo = node.type === 'sb' ? PICTURES[kindOf(node) ?? '智能网关'] : 'photo-panel.png'
  const basics: readonly Field[] = [
    ['名称', 'name', node.name],
    ['编码', 'code', node.code],
    ['图片', 'logo', photo ? pictureText({ key: photo, name: '外观.png' }) : ''],
    ['标签', 'tag', ''],
    ...PLACE_FIELDS[node.type],
  ]
  const groups: readonly (readonly [name: string, fields: readonly Field[]])[] = [
    ['资产文档', [['文档', 'DOC', DOCUMENTS]]],
    ['基本信息', basics],
  ]
  // The order counts down, so the first group gets the highest number: of two groups, 资产文档 gets 2
  // and 基本信息 gets 1.
  return groups.map(([fieldGroupName, fields], index) => ({
    fieldGroupName,
    order: groups.length - index,
    fieldValueEntityList: fields.map(([label, code, value]) => ({
      name: label,
      fieldTemplateLabel: label,
      code,
      value,
    })),
  }))
}

const PURCHASE: Readonly<Record<string, string>> = {
  采购日期: '2021-03-15',
  安装日期: '2021-06-01',
  采购金额: '3680',
}
const MODELS: Readonly<Record<DeviceKind, readonly [model: string, maker: string]>> = {
  真空断路器: ['KZ9-12/630', '华岳开关'],
  框架断路器: ['KW5-1600', '科能电气'],
  塑壳断路器: ['KM2-250', '科能电气'],
  微机保护装置: ['BP-310', '北辰自动化'],
  电力仪表: ['PM-72', '北辰自动化'],
  温度传感器: ['TS-W1', '北辰自动化'],
  干式变压器: ['HT10-1000', '华岳开关'],
  电容补偿控制器: ['CP-12', '科能电气'],
  智能网关: ['GW-8', '北辰自动化'],
}

/** What the ledger knows about a device: its own entries, or what a user has entered. */
export function parametersOf({ ledgerValues }: Estate, device: HierarchyNode): Parameter[] {
  // An empty list counts as entered too: such a device shows no parameters rather than the
  // defaults below.
  const entered = ledgerValues.get(device.id)
  if (entered) {
    return entered.map(({ ValueName, ValueText }) => ({
      valueName: ValueName,
      valueText: ValueText,
    }))
  }
  const kind = kindOf(device)
  if (!kind) return []
  const [model, maker] = MODELS[kind]
  const values = {
    设备型号: model,
    生产厂商: maker,
    ...PURCHASE,
    额定电压: '400V',
    防护等级: 'IP30',
  }
  // Each text is wrapped in a list of one, the shape that entered values have.
  return Object.entries(values).map(([valueName, text]) => ({ valueName, valueText: [text] }))
}
