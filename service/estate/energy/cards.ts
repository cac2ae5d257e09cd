/*
 * Maps a card's number to its fixed labels and settings and to a function that works out its
 * content. dashboards.ts takes that number from the last two digits of a card id, calls answer
 * with the sites, days and customer, and merges the result with the fixed part. Answers sum kWh
 * with energyOn, hand energyLine to trend, read a yearly target or return constants. Nothing is
 * kept between calls.
 */
import { growth, trend, energyLine, type Question } from './analysis'
import { daysOfYear } from './days'
import { indicatorOf, yearOf } from './indicators'
import { ALL_PURPOSES, energyOn } from './meters'

/**
 * analyse lays dataConfig over the card's own, so equal keys here win; the other fields land
 * beside cardInfo.
 */
type Answer = { readonly dataConfig?: object; readonly [field: string]: unknown }

export type Card = {
  readonly type: string
  readonly name: string
  /** One for each series. */
  readonly units: readonly string[]
  readonly dataConfig?: object
  /** What it says of these places and days. */
  readonly answer: (question: Question, customerId: number) => Answer
}

const icon = (key: string, color: string) => ({ cardIcon: { key, color } })
const value = (name: string, uomName: string, amount: number) => ({
  originalData: { name, value: amount, uomName },
})

/**
 * Serves as both axis and data of card 14, so the positions match. A year still ahead has no days
 * and sums to 0.
 */
const YEARS = [2023, 2024, 2025, 2026]

/** The cards that the dashboards are made of. */
export const CARDS: Readonly<Record<number, Card>> = {
  1: {
    type: 'card',
    name: '用电量',
    units: ['kWh'],
    dataConfig: { ...icon('icon1', '#3ba1ff'), advanceType: '1', advanceColor: '1' },
    // relativeData steps back by the number of days asked for: with 7 days, a start on the 8th
    // becomes the 1st.
    answer: question => ({
      ...value('用电量', 'kWh', energyOn(question.days, question.sites)),
      basisData: growth(question, start => start.subtract(1, 'year')),
      relativeData: growth(question, start => start.subtract(question.days.length, 'day')),
    }),
  },
  2: {
    type: 'card',
    name: '能效评分',
    units: ['分'],
    dataConfig: {
      ...icon('icon5', '#3dcd58'),
      cardType: '3',
      CriticalValue1: 60,
      CriticalValue2: '85',
    },
    answer: () => value('能效评分', '分', 78.4),
  },
  3: {
    type: 'target',
    name: '年度用电量',
    units: ['MWh'],
    // The last day decides the year, so 30 December to 2 January shows the new one. Without days
    // the year is 0, which lies before the first measured year, and both values come out null.
    answer: ({ days }, customerId) => {
      const year = days.at(-1)?.start.year() ?? 0
      const { realValue, targetValue } = yearOf(indicatorOf(11)!, customerId, year)
      return { dataConfig: { targetValue }, series: [{ name: '用电量', value: realValue }] }
    },
  },
  4: {
    type: 'line',
    name: '各站点用电量',
    units: ['kWh', 'kWh', 'kWh'],
    // The slice keeps to the three units listed above. Names are the keys, so two sites of one
    // name would share a series.
    answer: ({ sites, days }) =>
      trend(
        days,
        Object.fromEntries(sites.slice(0, 3).map(site => [site.name, energyLine([site])])),
      ),
  },
  5: {
    type: 'area',
    name: '用电量与气温',
    units: ['kWh', '℃'],
    // The temperature is that of the first day in the list handed over, which must therefore not
    // be empty.
    answer: ({ sites, days }) =>
      trend(days, { 用电量: energyLine(sites), 气温: ([day]) => day!.temperature }),
  },
  6: {
    type: 'column',
    name: '空调与照明',
    units: ['kWh', 'kWh'],
    answer: ({ sites, days }) =>
      trend(days, { 空调: energyLine(sites, ['空调']), 照明插座: energyLine(sites, ['照明插座']) }),
  },
  7: {
    type: 'cyclic',
    name: '分项用电',
    units: ALL_PURPOSES.map(() => 'kWh'),
    answer: ({ sites, days }) => ({
      series: ALL_PURPOSES.map(name => ({
        name,
        value: energyOn(days, sites, [name]),
        uomName: 'kWh',
      })),
    }),
  },
  8: {
    type: 'pie',
    name: '站点占比',
    units: [],
    answer: ({ sites, days }) => ({
      series: sites.map(site => ({
        name: site.name,
        value: energyOn(days, [site]),
        uomName: 'kWh',
      })),
    }),
  },
  9: {
    type: 'guage',
    name: '变压器负载率',
    units: ['%'],
    answer: () => ({ series: [{ name: '负载率', value: 63.5, uomName: '%' }] }),
  },
  10: {
    type: 'img',
    name: '配电室',
    units: [],
    dataConfig: { imgList: [{ key: 'photo-panel.png' }] },
    answer: () => ({}),
  },
  12: {
    type: 'area',
    name: '冷库用电与温度',
    units: ['kWh', '℃'],
    answer: ({ sites, days }) =>
      trend(days, {
        用电量: energyLine(sites, ['动力设备']),
        // Ten degrees outside move the store by one: 20 ℃ gives -19 ℃.
        冷库温度: ([day]) => day!.temperature / 10 - 21,
      }),
  },
  13: {
    type: 'column',
    name: '逐时用电量',
    units: ['kWh'],
    answer: ({ sites, days }) => trend(days, { 用电量: energyLine(sites) }, true),
  },
  14: {
    type: 'column',
    name: '历年用电量',
    units: ['MWh'],
    // Ignores the days asked for; dividing by 1000 turns kWh into MWh.
    answer: ({ sites }) => ({
      xAxis: YEARS.map(year => `${year}-01-01 00:00:00`),
      series: [
        { name: '用电量', data: YEARS.map(year => energyOn(daysOfYear(year), sites) / 1000) },
      ],
    }),
  },
  // Nobody has given it a meter yet.
  15: {
    type: 'line',
    name: '备用电源',
    units: ['kWh'],
    answer: () => ({ series: null, xAxis: null }),
  },
  11: { type: 'forecast', name: '用电预测', units: [], answer: () => ({}) },
}
