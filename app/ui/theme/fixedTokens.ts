/**
 * Holds the colours that do not depend on the scheme, gathered into one table. `appTheme` spreads
 * that table in as it loads. The copy is shallow, so `appTheme.text` is the very object made here,
 * and a write to it would reach both.
 */
const red = { primary: '#EB4741', sub: '#EF6B67', light: '' }
const blue = { primary: '#3491FA', sub: '#4D89DE', light: '' }
const green = { primary: '#3DCD58', sub: '#19C1A2', light: '#D7FAD9' }
const yellow = { primary: '#F78500', sub: '#FD7537', light: '' }

/**
 * The names here belong to this group alone: `text.red` is the named colour 'red', while the group
 * `red` starts from '#EB4741'. In '#33333380' the last two digits are the opacity, 128 of 255,
 * about half.
 */
const text = {
  primary: '#333',
  sub: '#666',
  light: '#999',
  red: 'red',
  blue: 'blue',
  green: 'green',
  white: 'white',
  gray: 'gray',
  orange: 'orange',
  iconFill: '#3dcd58',
  suffix: '#888',
  toolbar_action_icon_disable: 'rgba(0, 0, 0, .12)',
  toolbar_action_text_disable: '#33333380',
  toolbar_border_color: '#e6e6e6',
  toolbar_tintColor: '#fff',
  toolbar_tintColor_white: '#fff',
}

/**
 * `click` is the colour of `theme` at 60%: '#3dcd58' is 61, 205, 88.
 */
const background = {
  primary: '#f7f7f7',
  sub: '#f3f3f3',
  light: '#efefef',
  fill: '#f8f8f8',
  white: 'white',
  red: 'red',
  divider: '#f0f0f0',
  click: 'rgba(61,205,88,0.6)',
}

/** Older tokens, the same in both schemes. */
export const fixedTokens = {
  theme: '#3dcd58',
  themes: {
    normal: '#10357E',
    hover: '#5871A4',
    disable: '#B7C2D8',
    listSelect: '#EDF4FF',
    background: '#F6F8FD',
  },
  red,
  blue,
  green,
  yellow,
  text,
  gray: { primary: '#e4eaf3', sub: '#f5f5f5', light: '#f0f0f0' },
  background,
  border: '#ebf1fc',
  border2: '#ddd',
  border3: '#BBBCC2',
  border4: '#C9D5FA',
  disable: 'rgba(0, 0, 0, 0.45)',
  white: '#fff',
  black: '#000',
  warningBg: '#fff',
  workbench_lg_start: '#3dcd5899',
  workbench_lg_end: 'rgba(61,205,88,0.25)',
  transparent: 'transparent',
  device_status_1_text_color: '#52C41A',
  device_status_1_bg_color: '#F0FFF0',
  device_status_2_text_color: '#FA8C16',
  device_status_2_bg_color: '#FFF7E6',
  device_status_3_text_color: '#1890FF',
  device_status_3_bg_color: '#E6F7FF',
  device_status_4_text_color: '#FF4D4D',
  device_status_4_bg_color: '#f9898988',
  device_status_5_text_color: '#00000088',
  device_status_5_bg_color: '#FAFAFA',
  alarmHigh: '#F53F3F',
  alarmMiddle: '#FAAD14',
  alarmLow: '#3491FA',
  alarmRemove: '#BFBFBF',
}
