import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import { autoCaoBiao, loadInspectionTask, taskUpdateProject } from './inspectionActions'
import { InspectionTaskScreen } from './InspectionTaskScreen'

const ITEMS = [
  {
    id: 1,
    name: '抄表',
    type: '抄表类',
    deviceId: 7,
    projectItems: [
      { id: 11, name: '电压', taskId: 3, tagId: 901 },
      { id: 12, name: '流量', taskId: 3 },
    ],
  },
]
const QUERY = { deviceId: 7, abbreviationList: [], tagIdList: [901] }

test('meters are read by themselves, the rest is typed, and all of it is sent', async () => {
  const { answer, ask, waiting } = renderWithStore(
    props => (
      <InspectionTaskScreen
        {...props}
        taskId={3}
        taskObj={{ deviceId: 7, deviceCode: 'P-1' }}
        title="P-1"
      />
    ),
    { user: { Id: 5, Name: 'chen' } },
  )
  await act(async () => answer(loadInspectionTask(3), ITEMS))
  await waitFor(() => expect(waiting()).toHaveLength(1))
  await act(async () => answer(autoCaoBiao(QUERY), [{ TagId: 901, Value: 230 }]))
  expect(screen.getByDisplayValue('230')).toBeVisible()

  fireEvent.press(screen.getByText('确认提交'))
  expect(screen.getByText('请完成所有的巡检项再提交!')).toBeVisible()
  fireEvent.changeText(screen.getByLabelText('流量'), '12')
  // The results of the place before, which the user has left, are taken only now.
  ask(taskUpdateProject([]))
  await act(async () => answer(taskUpdateProject([]), true))
  fireEvent.press(screen.getByText('确认提交'))
  fireEvent.press(screen.getByText('确认提交'))
  expect(waiting()).toEqual(['/kiba-bff/bff/ledger/rest/inspectionTask/updateProject'])
})
