/*
 * Checks that a panel keeps its rows and shows a failure when the detail arrives but the
 * temperatures do not.
 */
import { act, screen } from '@testing-library/react-native'
import { getPanelSensorTemp, loadPanelDetail } from '@/app/assets/data/actions/panelActions'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import { PanelScreen } from './PanelScreen'

const POINT = { UniqueId: 'P1', Name: 'A', Unit: '℃' }
const PANEL = { SubType: 1, ThermalSensorInfo: [{ DeviceName: 'T', MonitorParameters: [POINT] }] }

test('a panel says that its temperatures are old when no new ones come', async () => {
  const { answer, fail } = renderWithStore(props => <PanelScreen {...props} node={{ Id: 7 }} />)
  await act(async () => answer(loadPanelDetail(7), PANEL))
  // The failed request must be the first poll: the one sensor P1, with the count at 1.
  await act(async () => fail(getPanelSensorTemp(7, ['P1'], 1)))
  expect(screen.getByText('T-A')).toBeVisible()
  expect(screen.getByText('Could not load')).toBeVisible()
})
