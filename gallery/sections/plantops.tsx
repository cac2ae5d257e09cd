/*
 * Opens two plant-work screens from the gallery and adds the cards of `plantopsCards` below them.
 * The bucket list is pushed without props of its own. The inspection task gets a fixed task id and
 * either a room or a pump, so one screen is seen with both kinds of object.
 */
import { useFailureAlerts } from '@/app/shell/start/useFailureAlerts'
import { AcidBucketListScreen } from '@/app/plantops/tasks/acidBucket/AcidBucketListScreen'
import { InspectionTaskScreen } from '@/app/plantops/tasks/inspection/InspectionTaskScreen'
import { toast } from '@/app/ui/dialogs/toast'
import { pushScene, useScene } from '@/app/ui/scene/scene'
import type { Entry, Section } from '../entry'
import { Open, Row, say } from '../samples'
import { plantopsCards } from './plantopsCards'

function OpenBuckets() {
  const { navigation } = useScene()
  useFailureAlerts(navigation)
  const open = () =>
    pushScene(navigation, { id: 'acid_bucket_list', component: AcidBucketListScreen })
  return (
    <Row>
      <Open text={say('Acid buckets', '酸桶更换')} onPress={open} />
    </Row>
  )
}

const SCENE = { sceneId: 31, code: 'HXJ-01' }
const DEVICE = { deviceId: 7201, deviceCode: 'P-101' }

function OpenPatrol() {
  const { navigation } = useScene()
  // Returns the press handler instead of opening at once, so it can be called while rendering. The
  // object is either a scene or a device, each with its own id and code fields.
  const open = (title: string, taskObj: typeof SCENE | typeof DEVICE) => () =>
    pushScene(navigation, {
      id: 'inspection_task',
      component: InspectionTaskScreen,
      passProps: {
        taskId: 6101,
        taskObj,
        title,
        // Stands in for the page that would have opened the task: the toast shows that the screen
        // called back, and nothing is reloaded.
        refreshCallBack: () => toast.showInfo(say('The opener reloads.', '上一页刷新。')),
      },
    })
  return (
    <Row>
      <Open text={say('A room', '化学间')} onPress={open('化学间', SCENE)} />
      <Open text={say('A pump', '加药泵')} onPress={open('P-101 加药泵', DEVICE)} />
    </Row>
  )
}

const entries: readonly Entry[] = [
  {
    name: 'Changes of acid buckets',
    about: 'From the list to the new bucket. Log in on the app’s own page first.',
    states: () => <OpenBuckets />,
  },
  {
    name: 'Results of a round',
    about: 'What is judged, and what is read from meters.',
    states: () => <OpenPatrol />,
  },
  ...plantopsCards,
]

export const plantops: Section = { name: 'Plant work', folder: 'app/plantops/tasks', entries }
