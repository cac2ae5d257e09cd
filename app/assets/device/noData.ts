/**
 * Gives pages such as LivePage one text for missing data.
 */
export const NO_DATA = '无数据可显示，请在网页端进行配置'
