/** The templates of every customer: type 1 for operation bills, 2 for work bills. */
type Template = { readonly templateId: number; readonly name: string }

/**
 * The circuit goes between the two parts, so 断开 and 真空断路器 become 断开1#变压器回路(AH4)真空断路器. Neither part
 * makes a full sentence alone.
 */
type Operation = Template & {
  /** Each step around the name of its circuit. */
  readonly steps: readonly (readonly [action: string, operationContent: string])[]
}

/**
 * `makeBills` chooses by position, 0 for power off and 1 for power on, so new templates belong at
 * the end. Its rows also count finished steps against these lists, 6 for the first and 5 for the
 * second.
 */
export const OPERATION_TEMPLATES: readonly Operation[] = [
  {
    templateId: 11,
    name: '10kV回路停电（转检修）',
    steps: [
      ['核对', '设备名称、编号及运行状态'],
      ['断开', '真空断路器，检查分闸指示正确'],
      ['将', '手车拉至试验位置'],
      ['验明', '出线侧三相确无电压'],
      ['合上', '接地刀闸，检查三相接触良好'],
      ['在', '断路器操作把手上悬挂“禁止合闸，有人工作”标示牌'],
    ],
  },
  {
    templateId: 12,
    name: '10kV回路送电（转运行）',
    steps: [
      ['检查', '工作票已全部收回，现场无遗留物'],
      ['拉开', '接地刀闸，检查三相确已断开'],
      ['将', '手车推至工作位置'],
      ['合上', '真空断路器，检查合闸指示正确'],
      ['检查', '三相电压、电流指示正常'],
    ],
  },
  {
    templateId: 13,
    name: '10kV回路停电（转热备用）',
    steps: [
      ['核对', '设备名称、编号及运行状态'],
      ['断开', '真空断路器，检查分闸指示正确'],
      ['检查', '三相电流指示为零'],
    ],
  },
]

/**
 * Measures of one group repeat its heading word for word.
 */
type Work = Template & {
  readonly measures: readonly (readonly [group: string, action: string, content: string])[]
}

/**
 * `makeWork` takes the first of these for its bill.
 */
export const WORK_TEMPLATES: readonly Work[] = [
  {
    templateId: 21,
    name: '变压器检修安全措施',
    measures: [
      ['应断开的断路器和隔离开关', '断开', '真空断路器'],
      ['应断开的断路器和隔离开关', '拉出', '断路器手车至检修位置'],
      ['应装设的接地线、应合接地刀闸', '合上', '出线侧接地刀闸'],
      ['应设的遮栏、应挂的标示牌', '悬挂', '“禁止合闸，有人工作”标示牌'],
      ['应设的遮栏、应挂的标示牌', '装设', '工作地点四周遮栏'],
    ],
  },
  {
    templateId: 22,
    name: '高压柜保养安全措施',
    measures: [
      ['应断开的断路器和隔离开关', '断开', '真空断路器'],
      ['应装设的接地线、应合接地刀闸', '合上', '接地刀闸'],
      ['应设的遮栏、应挂的标示牌', '悬挂', '“在此工作”标示牌'],
    ],
  },
]
