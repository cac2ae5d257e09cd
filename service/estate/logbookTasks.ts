/**
 * Makes the tasks of a quick inspection, one per kind of equipment, and tells which of them are
 * still incomplete. KINDS drives the making: a kind with questions gets answers and findings, a
 * kind with null gets findings alone, and the protection settings have a form of their own. The
 * same shapes are read again by missingIn, which skips ignored tasks and names the rest that lack
 * something. Filled tasks share the constant objects below, so a change has to replace such an
 * object and not write into it.
 */
type Task = {
  IsIgnored: boolean
  HaveComments: boolean
  ItemInfo: Record<string, unknown>
}
export type Tasks = Record<string, Task>

/**
 * The order matters: isFilled takes the first two answers by position, so Frequency and
 * BackupItemRatio have to stay in front.
 */
const COMMON = ['Frequency', 'BackupItemRatio', 'MaintenanceTeam']

/** What is asked about each kind of equipment; without questions there are only findings. */
const KINDS: Readonly<Record<string, readonly string[] | null>> = {
  MiddleVoltagePanelInfo: [
    ...COMMON,
    'IsDoElectricalFixed',
    'IsDoBreakerOperationExperiment',
    'IsNoRust',
    'IsDoProtectExperiment',
    'IsDoPressureTest',
    'IsDoBreakerPropertiesExperiment',
    'IsHaveBreakerLubricationOperation',
  ],
  LowVoltagePanelInfo: [
    ...COMMON,
    'IsNoCleaned',
    'IsNoHealthyParts',
    'IsDoElectricalFixed',
    'IsDoBreakerOperationExperiment',
    'IsNoRust',
    'IsDoInsulatedTest',
    'IsDoTouchedTest',
    'IsDoBreakerPropertiesExperiment',
  ],
  TransformerInfo: [
    ...COMMON,
    'IsNoCleaned',
    'IsNoSensorInLocation',
    'IsNoException',
    'IsDoBlowerTest',
    'IsDoTemperatureTest',
    'IsDoResistanceTest',
    'IsDoInsulatedTest',
    'IsDoPressureTest',
  ],
  BusSystemInfo: COMMON,
  SensitiveAndImportantDeviceInfo: [
    ...COMMON,
    'IsNoCleaned',
    'IsNoHealthyParts',
    'IsDoPowerControllerTest',
    'IsHaveLeaveAppearance',
    'IsDoVolumeTest',
    'IsDoDeviceMaintenance',
  ],
  RunningEnvironmentInfo: null,
  CapacitorOffsetInfo: null,
  ConstantValueInfo: null,
  ControlSystemInfo: null,
}

/**
 * Pairs a value with room for a remark; the empty Comment is what REMARKED overrides.
 */
const noted = (Value: unknown) => ({ Value, Comment: '' })

const FINDING = {
  RiskDescription: noted('柜内积尘较多'),
  RiskHarm: noted('绝缘下降，可能引起爬电'),
  Suggestion: noted('停电时清扫并检查密封'),
  Location: noted('1#低压配电室-AA3 馈线柜'),
  Priority: noted(2),
  Images: noted(['photo-panel.png']),
  LocationId: '',
  IsCustom: true,
}
const SETTINGS = {
  IOvercurrent: noted(1),
  TOvercurrent: noted(0.5),
  OvercurrentCurve: noted(1),
  IQuickBreak: noted(8),
  TQuickBreak: noted(0),
  QuickBreakCurve: noted(1),
  Suggestion: noted('定值与上级保护配合良好。'),
}
/**
 * The remark belongs to the set of pictures as a whole, so the wrapper goes around the object and
 * not around each picture. A null is a place without a picture.
 */
const SETTING_PICTURES = noted({
  LowVoltageInImage: 'photo-breaker.png',
  LowVoltageOutImage: null,
  TransformerImage: 'photo-transformer.png',
  CtImage: null,
})

/** What the reviewer says of a ticket that was sent back. */
const REMARKED = {
  HighVoltageConstantValueInfo: SETTINGS,
  LowVoltageConstantValueInfo: {
    ...SETTINGS,
    Suggestion: { ...SETTINGS.Suggestion, Comment: '请说明依据哪一份选择性分析报告。' },
    Images: { ...SETTING_PICTURES, Comment: '变压器铭牌不清晰，请重新拍照。' },
  },
}

/** Sends the settings back to whoever recorded them. */
export const withRemarks = (tasks: Tasks): Tasks => ({
  ...tasks,
  ConstantValueInfo: { IsIgnored: false, HaveComments: true, ItemInfo: REMARKED },
})

/**
 * An unfilled task keeps its full shape, with null for each answer and an empty list of findings,
 * so missingIn can find the gaps. Filled answers are all 1.
 */
function makeTask(kind: string, isFilled: boolean): Task {
  const task = { IsIgnored: false, HaveComments: false }
  if (kind === 'ConstantValueInfo') {
    const ItemInfo = {
      HighVoltageConstantValueInfo: isFilled ? SETTINGS : null,
      LowVoltageConstantValueInfo: isFilled ? { ...SETTINGS, Images: SETTING_PICTURES } : null,
    }
    return { ...task, ItemInfo }
  }
  const questions = KINDS[kind]
  // For a kind without questions this stays undefined, and the spread below then adds no
  // MaintenanceInfo at all.
  const answers = questions?.map(question => [question, isFilled ? 1 : null])
  const ItemInfo = {
    ...(answers && { MaintenanceInfo: Object.fromEntries(answers) }),
    InspectionInfoList: isFilled ? [FINDING] : [],
  }
  return { ...task, ItemInfo }
}

/** One task of every kind. */
export const makeTasks = (isFilled: boolean): Tasks =>
  Object.fromEntries(Object.keys(KINDS).map(kind => [kind, makeTask(kind, isFilled)]))

const TITLES: Readonly<Record<string, string>> = {
  MiddleVoltagePanelInfo: '中压柜',
  LowVoltagePanelInfo: '低压柜',
  TransformerInfo: '变压器',
  BusSystemInfo: '母线系统',
  SensitiveAndImportantDeviceInfo: '敏感及重要设备',
  RunningEnvironmentInfo: '系统运行环境与工况',
  CapacitorOffsetInfo: '电容补偿柜状态',
  ConstantValueInfo: '保护定值',
  ControlSystemInfo: '配电监控系统',
}

/**
 * Only null and undefined are gaps; 0, false and an empty text count as answers.
 */
const isPresent = (value: unknown) => value !== null && value !== undefined

/** Whoever never maintains something has no more to say about it. */
function isFilled(kind: string, { ItemInfo }: Task): boolean {
  const { HighVoltageConstantValueInfo: high, LowVoltageConstantValueInfo: low } = ItemInfo
  if (kind === 'ConstantValueInfo') return isPresent(high) && isPresent(low)
  // An empty list of findings makes any kind but the settings incomplete, whatever its answers
  // are. A list that is absent altogether passes.
  if ((ItemInfo.InspectionInfoList as unknown[] | undefined)?.length === 0) return false
  const answers = (ItemInfo.MaintenanceInfo ?? {}) as Record<string, number | null>
  const asked = Object.values(answers)
  // With Frequency 4 only the first two answers count: a transformer task then needs 2 of its 11.
  // With no questions the list is empty and every() is true, so the findings alone decide.
  return asked.slice(0, answers.Frequency === 4 ? 2 : asked.length).every(isPresent)
}

/** What still has to be filled in before the ticket may be submitted. */
export const missingIn = (tasks: Tasks) =>
  Object.entries(tasks)
    .filter(([kind, task]) => !task.IsIgnored && !isFilled(kind, task))
    .map(([kind]) => ({ Key: TITLES[kind] ?? kind, Value: '未填写完整' }))
