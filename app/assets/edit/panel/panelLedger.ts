import { dayIn } from '@/app/assets/edit/ledger/days'
import type {
  PanelLedgerRecord,
  PanelProperty,
  PropertyGroup,
} from '@/app/assets/data/ledgerRecords'
import { NODE_TYPE } from '@/app/assets/data/nodeRecords'
import type { PanelReply } from '@/app/assets/data/slices/panelSlice'
import { recordsIn } from '@/app/core/common/actions'
import { PANEL_MODELS } from './panelModels'

/** Their codes are their places, from 1. */
export const BRANDS = ['塔沃电气', '非塔沃电气'] as const
const OWN = 1
const OTHER = 2
const OTHER_TYPES = ['中压柜', '低压柜', '电容柜']

const INSTALLATION = '安装信息'
const MADE = '生产日期'
const RUNS_SINCE = '运行日期'

/** They say what the panel is, and mean nothing without each other. */
export const KIND_FIELDS = ['brand', 'type', 'model'] as const

/** What the form of a panel holds; null where nothing is entered. */
export type PanelValues = {
  readonly name: string
  readonly factory: string
  readonly createDate: string | null
  readonly runDate: string | null
  /** The code of a brand. */
  readonly brand: number | null
  readonly type: string | null
  readonly model: string | null
}

const installationOf = (panel: PanelReply) =>
  recordsIn(panel, 'PropertyGroups').find(({ Name }) => Name === INSTALLATION)

/** `name` is what its screen calls it. */
export function startValues(name: string, panel: PanelReply): PanelValues {
  const properties = recordsIn(installationOf(panel), 'Properties')
  const dayNamed = (name: string) => dayIn(properties.find(({ Name }) => Name === name)?.Value)
  return {
    name: panel.Name ?? name,
    factory: panel.Factory ?? '',
    createDate: dayNamed(MADE),
    runDate: dayNamed(RUNS_SINCE),
    brand: panel.FactoryType ? Number(panel.FactoryType) : null,
    type: panel.PanelClass ?? null,
    model: panel.PanelType ?? null,
  }
}

/** Another brand has other types and models. Who only adds the maker's own brand keeps them. */
export function withBrand({ brand: before }: PanelValues, name: string): Partial<PanelValues> {
  const brand = BRANDS.findIndex(each => each === name) + 1
  return before === null && brand === OWN ? { brand } : { brand, type: null, model: null }
}

export const typesFor = ({ brand }: PanelValues): readonly string[] =>
  brand === OWN ? Object.keys(PANEL_MODELS) : OTHER_TYPES

export const modelsFor = ({ type }: PanelValues): readonly string[] =>
  Object.entries(PANEL_MODELS)
    .filter(([name]) => name === type)
    .flatMap(([, models]) => models.map(({ key }) => key))

/** Only the maker's own models can be listed. */
export const isModelTyped = ({ brand }: PanelValues): boolean => brand === OTHER

export function isComplete({ model, ...values }: PanelValues): boolean {
  const needed = values.brand === OWN ? [...Object.values(values), model] : Object.values(values)
  return needed.every(value => String(value ?? '').trim() !== '')
}

function datesIn(values: PanelValues): readonly PanelProperty[] {
  const dates = [
    [MADE, values.createDate],
    [RUNS_SINCE, values.runDate],
  ] as const
  return dates.map(([Name, day], index) => ({
    Id: '',
    GroupId: 1,
    Order: index + 1,
    Name,
    Value: day ?? '',
    HintText: '请选择',
  }))
}

/** The panel's groups with the two dates in their place; all else goes back as it came. */
function groupsWith(values: PanelValues, panel: PanelReply): readonly PropertyGroup[] {
  const dates = datesIn(values)
  const groups = recordsIn(panel, 'PropertyGroups')
  const held = installationOf(panel)
  if (!held) {
    const group = { Id: 1, HierarchyId: '', Order: 1, Name: INSTALLATION, Properties: dates }
    return [...groups, group]
  }
  const properties = recordsIn(held, 'Properties')
  const dated = properties.map(property => {
    const date = dates.find(({ Name }) => Name === property.Name)
    return date ? { ...property, Value: date.Value } : property
  })
  const missing = dates.filter(date => !properties.some(({ Name }) => Name === date.Name))
  const whole = { ...held, Properties: [...dated, ...missing] }
  return groups.map(group => (group === held ? whole : group))
}

/** What is saved of a complete form. */
export const panelRecord = (values: PanelValues, panel: PanelReply): PanelLedgerRecord => ({
  FactoryType: values.brand ?? OTHER,
  Factory: values.factory.trim(),
  Name: values.name.trim(),
  SubType: 0,
  Type: NODE_TYPE.panel,
  PanelClass: values.type ?? '',
  PanelType: (values.model ?? '').trim(),
  PropertyGroups: groupsWith(values, panel),
})
