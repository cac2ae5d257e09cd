import { testRun } from '@/app/core/testing/testRun'
import {
  changeImage,
  changeImageComplete,
  loadTicketingList,
} from '@/app/assets/data/actions/nodeActions'
import { getPanelSensorTemp, loadPanelDetail } from '@/app/assets/data/actions/panelActions'
import { loadRoomDetail, saveRoomEnv } from '@/app/assets/data/actions/roomActions'
import type { InfoSection } from '@/app/assets/data/infoRows'
import { heldTickets } from './nodeTicketsSlice'
import { heldPanel, panelDetailData, panelSections } from './panelSlice'
import { heldRoom, roomDetailData, roomSections } from './roomSlice'

/** "title: value" of each row, by the section's key. */
const textsOf = (sections: readonly InfoSection[]) =>
  Object.fromEntries(
    sections.map(({ key, data }) => [key, data.map(row => `${row.title}: ${row.value}`)]),
  )

const AIR = { IndoorTemperature: 23.5, IndoorHumidity: null, IndoorDustDegree: 0.25 }

test('a room shows rounded values, and says what nobody has entered', () => {
  const { ask, state } = testRun(roomDetailData)
  const energy = (Value: number) => ({ Key: '能耗统计', Value, Unit: 'kWh' })
  ask(loadRoomDetail(1)).answer({
    Level: 2,
    EnvData: AIR,
    StatisticData: { BasicStatistic: [energy(12.345), energy(3.456), energy(7)] },
    SingleLineDiagrams: null,
  })
  expect(textsOf(roomSections(heldRoom.of(state(), 1).record!, true))).toMatchObject({
    facts: ['配电室等级: 二级'],
    documents: ['资产文档: 0'],
    statistics: ['能耗统计: 12.3kWh', '能耗统计: 3.46kWh', '能耗统计: 7kWh'],
    environment: ['室内温度: 24℃', '室内湿度: 请填写', '室内粉尘浓度: 0.3mg/m³'],
  })
})

test('what was saved or photographed at one node changes no other one', () => {
  const { ask, send, state } = testRun(roomDetailData)
  const save = ask(saveRoomEnv({ ...AIR, RoomId: 1, IndoorHumidity: '60' }))
  ask(loadRoomDetail(2)).answer({ EnvData: AIR, LogoKey: 'old' })
  save.answer({ ...AIR, IndoorHumidity: 60 })
  send(changeImageComplete('room', 1, 'new'))
  send(changeImageComplete('panel', 2, 'new'))
  const room = () => heldRoom.of(state(), 2).record!
  expect(room()).toMatchObject({ envObj: { ...AIR, RoomId: 2 }, photo: { value: 'old' } })

  send(changeImage('room', 2, [{ uri: 'file:///photo' }]))
  expect(room().photo).toMatchObject({ value: 'old', pendingImageUri: 'file:///photo' })
  // The app has come to the front, and loads again.
  ask(loadRoomDetail(2)).answer({ LogoKey: 'old' })
  expect(room().photo).toMatchObject({ value: 'old', pendingImageUri: 'file:///photo' })
  send(changeImageComplete('room', 2))
  expect(room().photo).toEqual({ value: 'old' })
  send(changeImageComplete('room', 2, 'new'))
  expect(room().photo).toEqual({ value: 'new' })
})

test('a panel whose bus bar has sensors shows their readings in place of an entered one', () => {
  const { ask, state } = testRun(panelDetailData)
  const shown = () => textsOf(panelSections(heldPanel.of(state(), 5).record!, true))
  const sensor = { Name: 'A相', EdgeFormula: 'Max', Unit: '℃', UniqueId: 'T1' }
  ask(loadPanelDetail(5)).answer({
    ThermalSensorInfo: [
      { DeviceName: '母排', MonitorParameters: [sensor] },
      { DeviceName: '柜门' },
    ],
  })
  expect(shown()).toMatchObject({
    bus: ['母排-A相(最大值): --℃'],
    environment: ['柜内温度: 请填写', '柜内湿度: 请填写', '柜内粉尘浓度: 请填写'],
  })
  ask(getPanelSensorTemp(5, ['T1'], 1)).answer([{ Id: 'T1', Val: 25.3 }])
  ask(getPanelSensorTemp(6, ['T1'], 1)).answer([{ Id: 'T1', Val: 99 }])
  expect(shown().bus).toEqual(['母排-A相(最大值): 25.3℃'])
  expect(ask(getPanelSensorTemp(5, ['T1'], 2)).fail({ Error: '500' })).toBeNull()

  ask(loadPanelDetail(5)).answer({ EnvData: { BusLineTemperature: 0 } })
  expect(shown().environment?.[0]).toBe('母排温度: 0℃')
  ask(loadPanelDetail(5)).answer({ SubType: 30 })
  expect(shown().environment).toHaveLength(3)
})

test('pages of work orders stay in their order, whatever fails or comes late', () => {
  const { ask, state } = testRun(heldTickets.slice)
  const closed = { TicketStatus: [3], ItemsPerPage: 20, Sort: {} }
  const page = (CurrentPage: number, hierarchyId = 1, size = 20) =>
    ask(
      loadTicketingList({
        ...closed,
        CurrentPage,
        ItemsPerPage: size,
        hierarchyId,
        AssetId: hierarchyId,
      }),
    )
  const reply = (Id: number) => ({ Items: [{ Id }], PageCount: 3 })
  const shown = () => heldTickets.of(state(), '1 3').record?.tickets.map(({ Id }) => Id)

  page(1).answer(reply(1))
  page(2).fail({ Error: '500' })
  page(2).answer(reply(2))
  expect(shown()).toEqual([1, 2])
  const late = page(3)
  page(1).answer(reply(7))
  late.answer(reply(3))
  expect(shown()).toEqual([7])
  // A refresh brings as many rows as are shown.
  page(1, 1, 60).answer({ Items: [null, { Id: 8 }], PageCount: 2 })
  expect(heldTickets.of(state(), '1 3').record).toEqual({
    tickets: [{ Id: 8 }],
    pages: 3,
    hasMore: true,
  })
  page(1, 2).answer(null)
  expect(shown()).toBeUndefined()
})
