/** The maker's panels, by their type: each model with its code in the catalogue. */
export const PANEL_MODELS = {
  中压一次AIS柜: [
    { key: '塔沃 TM12 中压柜', value: 'TM12' },
    { key: '塔沃 TM12S 智能中压柜', value: 'TM12S' },
    { key: '塔沃 TM12C 窄型中压柜', value: 'TM12C' },
    { key: '塔沃 TM24 中压柜', value: 'TM24' },
    { key: '塔沃 TM40 中压柜', value: 'TM40' },
  ],
  中压一次GIS柜: [
    { key: '塔沃 TG12 充气柜', value: 'TG12' },
    { key: '塔沃 TG24 充气柜', value: 'TG24' },
    { key: '塔沃 TG40 充气柜', value: 'TG40' },
  ],
  中压二次柜: [
    { key: '塔沃 TR12 环网柜', value: 'TR12' },
    { key: '塔沃 TR12F 负荷开关柜', value: 'TR12F' },
    { key: '塔沃 TR12V 断路器柜', value: 'TR12V' },
    { key: '塔沃 TR12M 计量柜', value: 'TR12M' },
    { key: '塔沃 TR12E 环保气体柜', value: 'TR12E' },
    { key: '塔沃 TR24 环网柜', value: 'TR24' },
    { key: '塔沃 TR24E 环保气体柜', value: 'TR24E' },
  ],
  塔沃低压柜: [
    { key: '塔沃 TL100 配电柜', value: 'TL100' },
    { key: '塔沃 TL200 配电柜', value: 'TL200' },
    { key: '塔沃 TL300 抽屉柜', value: 'TL300' },
    { key: '塔沃 TL300S 智能抽屉柜', value: 'TL300S' },
    { key: '塔沃 TL400 进线柜', value: 'TL400' },
    { key: '塔沃 TL500 电动机控制柜', value: 'TL500' },
    { key: '塔沃 TL600 电容补偿柜', value: 'TL600' },
    { key: '塔沃 TL700 有源滤波柜', value: 'TL700' },
    { key: '塔沃 TL800 双电源柜', value: 'TL800' },
  ],
  其它柜型: [
    { key: '其它低压电气柜', value: '无' },
    { key: '其它中压电气柜', value: '无' },
    { key: '其它', value: '无' },
  ],
} as const
