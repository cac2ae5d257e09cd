import { TEMPLATES, type HierarchyNode } from '../hierarchy'
import type { DeviceDraft } from './assetCheck'

type Value = {
  readonly ValueName: string
  /** 0 is typed, 1 takes several of the texts, 2 one of them. */
  readonly InputType: 0 | 1 | 2
  readonly ValueText: readonly string[]
}
type Model = { readonly Specification: string; readonly Values?: readonly Value[] }
type Types = Readonly<Record<string, readonly Model[]>>

const typed = (ValueName: string): Value => ({ ValueName, InputType: 0, ValueText: [] })
const oneOf = (ValueName: string, ...ValueText: string[]): Value => ({
  ValueName,
  InputType: 2,
  ValueText,
})

const PURCHASE = [
  oneOf('生产厂商', '科能电气', '华岳开关', '北辰自动化'),
  ...['采购日期', '安装日期', '采购金额', '产品描述'].map(typed),
]
const breaker = (Specification: string, ...currents: string[]): Model => ({
  Specification,
  Values: [
    oneOf('额定电流', ...currents),
    oneOf('极数', '3P', '4P'),
    {
      ValueName: '附件',
      InputType: 1,
      ValueText: ['分励脱扣', '欠压脱扣', '辅助触头', '报警触头'],
    },
    ...PURCHASE,
  ],
})
const transformer = (Specification: string): Model => ({
  Specification,
  Values: [typed('额定容量(kVA)'), oneOf('冷却方式', 'AN', 'AN/AF'), ...PURCHASE],
})

// prettier-ignore
const CLASSES: Readonly<Record<string, Types>> = {
  断路器: {
    塑壳断路器: [breaker('KM2-125', '63A', '100A', '125A'), breaker('KM2-250', '160A', '250A'), breaker('KM2-630', '400A', '630A')],
    框架断路器: [breaker('KW5-1600', '1000A', '1250A', '1600A'), breaker('KW5-3200', '2000A', '3200A')],
  },
  变压器: { 干式变压器: [transformer('HT10-1000'), transformer('HT10-1600')] },
  仪表与传感器: {
    // One model without a name: its parameters show at once.
    电力仪表: [{ Specification: '', Values: [oneOf('通讯方式', 'RS-485', '以太网'), typed('通讯地址'), ...PURCHASE] }],
    // A model may have no parameters.
    温度传感器: [{ Specification: 'TS-W1' }, { Specification: 'TS-W2', Values: PURCHASE }],
  },
  // Neither have all types a model.
  辅助设备: { 灭火器: [], 绝缘垫: [], 安全工具柜: [] },
}

/** The classes of devices, their types and models, and what the ledger asks about each model. */
export const parameterTree = Object.entries(CLASSES).map(([Class, types]) => ({
  Class,
  Children: Object.entries(types).map(([Type, Children]) => ({
    Type,
    ...(Children.length > 0 && { Children }),
  })),
}))

/** What the nodes of a hierarchy can be. */
export const hierarchyTemplates = TEMPLATES.map(({ templateId, templateType, iconKey }) => ({
  id: templateId,
  name: templateType,
  icon: iconKey,
}))

/** The fields of a node of this kind. */
export const fieldsOf = (templateId: number) =>
  ['name', 'code', 'logo'].map((code, index) => ({ id: templateId * 100 + index + 1, code }))

/** A found device as the app's form describes it. */
export function exampleDraft(site: HierarchyNode, code: string, photo: string): DeviceDraft {
  const { id: templateId, icon: iconKey } = hierarchyTemplates.at(-1)!
  const name = '备用塑壳断路器'
  const [model] = CLASSES.断路器!.塑壳断路器!
  const values = { name, code, logo: photo }
  const fields = fieldsOf(templateId).map(field => ({
    fieldTemplateId: field.id,
    code: field.code,
    value: values[field.code as keyof typeof values],
  }))
  const draft = {
    name,
    code,
    iconKey,
    templateId,
    parentId: String(site.id),
    treeType: 'fmhc',
    nodeType: '设备',
    objectType: 'device',
    isNew: true,
    children: [],
    numberOfLevel: 5,
    fieldGroupEntityList: [{ fieldGroupId: templateId, fieldValueEntityList: fields }],
    paramsDetail: {
      Class: '断路器',
      Type: '塑壳断路器',
      Specification: model!.Specification,
      LedgerParameters: (model!.Values ?? []).map(value => ({
        ...value,
        ValueText: value.ValueText.slice(0, 1),
        Unit: '',
      })),
    },
  }
  return draft
}
