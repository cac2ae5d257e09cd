import { answerAlert, openAlerts } from '@/app/ui/dialogs/modalAlert'
import { testNavigation } from '@/app/ui/scene/testScene'
import { checkSubstation } from './checkSubstation'

const navigation = testNavigation()

test('a user without a substation is asked once, and led to the list', () => {
  checkSubstation(navigation, { id: 5, name: 'North' })
  expect(openAlerts.get()).toEqual([])
  checkSubstation(navigation)
  checkSubstation(navigation, null)
  const [alert, ...others] = openAlerts.get()
  expect(others).toEqual([])
  answerAlert(alert!.id, 0)
  const scene = navigation.push.mock.calls.flat()[1]
  expect(scene.id).toBe('substation_list')
})
