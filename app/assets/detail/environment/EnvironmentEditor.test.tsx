import { act, fireEvent, screen } from '@testing-library/react-native'
import { Platform } from 'react-native'
import { loadPanelDetail, savePanelEnv } from '@/app/assets/data/actions/panelActions'
import { panelOf } from '@/app/assets/data/assetSlice'
import type { InfoRow } from '@/app/assets/data/infoRows'
import { PANEL_ENVIRONMENT } from '@/app/assets/data/slices/panelSlice'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import { testNavigation } from '@/app/ui/scene/testScene'
import { EnvironmentEditor } from './EnvironmentEditor'
import { openEnvironment } from './openEnvironment'

const DUST: InfoRow = { type: 'dust', title: '柜内粉尘浓度', rvalue: [null, 'mg/m³'] }
const PANEL = {
  fields: PANEL_ENVIRONMENT,
  heldOf: panelOf,
  load: loadPanelDetail,
  save: savePanelEnv,
}

function openEditor() {
  const navigation = testNavigation()
  openEnvironment(navigation, PANEL, 7, DUST)
  const { passProps } = navigation.push.mock.calls[0]![1]
  const app = renderWithStore(props => <EnvironmentEditor {...props} {...passProps} />)
  const save = () => fireEvent.press(screen.getByTestId('assets.value.save'))
  return { ...app, save }
}

test('a value that nobody has typed takes the place of no other one', async () => {
  const { save, waiting, scene } = openEditor()
  await act(async () => save())
  expect(scene.navigation.pop).toHaveBeenCalled()
  expect(waiting()).toEqual([])
})

test.each([
  ['ios', 'numbers-and-punctuation'],
  ['android', 'numeric'],
] as const)('a phone with %s shows its digits', (system, keyboard) => {
  jest.replaceProperty(Platform, 'OS', system)
  openEditor()
  expect(screen.getByTestId('assets.value')).toHaveProp('keyboardType', keyboard)
})

test('a typed value goes over the newest ones, and why it can’t is said', async () => {
  const { save, answer, fail, scene } = openEditor()
  fireEvent.changeText(screen.getByTestId('assets.value'), '0.3')
  save()
  await act(async () => fail(loadPanelDetail(7), { Error: '040000307009' }))
  screen.getByText('无查看资产权限，联系管理员')
  save()
  await act(async () => fail(loadPanelDetail(7), { httpStatus: 500 }))
  screen.getByText('Unknown Error')
  expect(scene.navigation.pop).not.toHaveBeenCalled()

  save()
  await act(async () =>
    answer(loadPanelDetail(7), { SubType: 10, EnvData: { InpanelHumidity: 61 } }),
  )
  const values = { InpanelTemperature: null, InpanelHumidity: 61, InpanelDustDegree: '0.3' }
  await act(async () => answer(savePanelEnv({ ...values, PanelId: 7 }), true))
  expect(scene.navigation.pop).toHaveBeenCalled()
})
