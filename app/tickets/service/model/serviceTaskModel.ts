export type TaskOption = { readonly title: string; readonly value: number }
export type SubTask = { readonly title: string; readonly options: readonly TaskOption[] }

/** One of the things that a logbook ticket can ask to inspect. */
export type TaskKind = {
  readonly title: string
  /** The category of its known risks. */
  readonly subTitle?: string
  readonly subTasks?: Readonly<Record<string, SubTask>>
}

const numbered = (...titles: readonly string[]): readonly TaskOption[] =>
  titles.map((title, index) => ({ title, value: index + 1 }))

const MAINTENANCE = {
  Frequency: { title: '维护频率', options: numbered('半年', '一年', '其他', '从不') },
  BackupItemRatio: { title: '备件比例', options: numbered('≤10%', '>10%', '无备件') },
  MaintenanceTeam: { title: '维护团队', options: numbered('内部', '外包', '原厂') },
}
const NO_OR_YES: readonly TaskOption[] = [
  { title: '否', value: 0 },
  { title: '是', value: 1 },
]

/** The questions about maintenance, and those that are answered with yes or no. */
const asking = (checks: Readonly<Record<string, string>>): TaskKind['subTasks'] => ({
  ...MAINTENANCE,
  ...Object.fromEntries(
    Object.entries(checks).map(([key, title]) => [key, { title, options: NO_OR_YES }]),
  ),
})

const IS_FIXED = { IsDoElectricalFixed: '是否做过电气紧固' }
const IS_OPERATED = { IsDoBreakerOperationExperiment: '是否做过断路器操作试验' }
const NO_RUST = { IsNoRust: '柜体机构无锈蚀现象' }
const PRESSURE = { IsDoPressureTest: '是否做过耐压测试' }
const BREAKER = { IsDoBreakerPropertiesExperiment: '是否做过断路器特性试验' }
const CLEAN = { IsNoCleaned: '柜内无积尘、异物' }
const HEALTHY = { IsNoHealthyParts: '柜内无“带病”运行元器件' }

const kinds = {
  MiddleVoltagePanelInfo: {
    title: '中压柜',
    subTitle: '中高压柜快速巡检',
    subTasks: asking({
      ...IS_FIXED,
      ...IS_OPERATED,
      ...NO_RUST,
      IsDoProtectExperiment: '是否做过保护传跳试验',
      ...PRESSURE,
      ...BREAKER,
      IsHaveBreakerLubricationOperation: '是否有断路器机构润滑操作',
    }),
  },
  LowVoltagePanelInfo: {
    title: '低压柜',
    subTitle: '低压柜快速巡检',
    subTasks: asking({
      ...CLEAN,
      ...HEALTHY,
      ...IS_FIXED,
      ...IS_OPERATED,
      ...NO_RUST,
      IsDoInsulatedTest: '是否做过绝缘测试',
      IsDoTouchedTest: '是否做过触头接触电阻测试项目',
      ...BREAKER,
    }),
  },
  TransformerInfo: {
    title: '变压器',
    subTitle: '变压器快速巡检',
    subTasks: asking({
      ...CLEAN,
      IsNoSensorInLocation: '无温度传感器未放到位的现象',
      IsNoException: '无绝缘子异常现象',
      IsDoBlowerTest: '是否做过风机测试',
      IsDoTemperatureTest: '是否做过温控器测试',
      IsDoResistanceTest: '是否做过绕组直阻测量',
      IsDoInsulatedTest: '是否做过绕组绝缘测试',
      ...PRESSURE,
    }),
  },
  BusSystemInfo: {
    title: '母线系统',
    subTitle: '母线系统',
    subTasks: {
      ...MAINTENANCE,
      Frequency: { title: '维护频率', options: numbered('半年', '一年', '偶尔', '从不') },
      BackupItemRatio: { title: '备件比例', options: numbered('备件不足', '备件充足', '无备件') },
    },
  },
  SensitiveAndImportantDeviceInfo: {
    title: '敏感及重要设备',
    subTasks: asking({
      ...CLEAN,
      ...HEALTHY,
      IsDoPowerControllerTest: '是否做过功率因素控制器功能测试',
      IsHaveLeaveAppearance: '电容是否有鼓包漏液现象',
      IsDoVolumeTest: '是否做过电容容值测量',
      IsDoDeviceMaintenance: '是否做过电容柜的通风系统及滤尘装置维护',
    }),
  },
  RunningEnvironmentInfo: { title: '系统运行环境与工况', subTitle: '系统运行环境与工况' },
  CapacitorOffsetInfo: { title: '电容补偿柜状态', subTitle: '电容补偿柜状态' },
  ConstantValueInfo: { title: '保护定值' },
  ControlSystemInfo: { title: '配电监控系统', subTitle: '配电监控系统' },
} satisfies Readonly<Record<string, TaskKind>>

/** By the task's key in the content of a ticket, whose order is the one that counts. */
export const serviceTaskModel: Readonly<Record<string, TaskKind>> = kinds

/** The one task that has settings in the place of findings. */
export const PROTECTION: keyof typeof kinds = 'ConstantValueInfo'

/** The service may ask for a kind that this app does not know yet. */
export const kindOf = (key: string): TaskKind => serviceTaskModel[key] ?? { title: key }
