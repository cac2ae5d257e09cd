/** `unknown` stands for every other code. */
export const textOf = (texts: ReadonlyMap<unknown, string>, unknown: string) => (code: unknown) =>
  texts.get(code) ?? unknown

/** The types come as numbers, the levels as texts. */
export const getBusinessType = textOf(
  new Map([
    [1, '报修'],
    [2, '投诉'],
    [3, '报警'],
  ]),
  '',
)
export const getAlarmLevelString = textOf(
  new Map([
    ['1', '高级'],
    ['2', '中级'],
    ['3', '低级'],
  ]),
  '-',
)
/** What can be done with an order in a state, by the name of the state. */
export const getActionTitle = textOf(
  new Map([
    ['pending', '接单'],
    ['processing', '编辑'],
    ['solved', '查看'],
  ]),
  '',
)
