import dayjs from 'dayjs'
import { useSelector } from 'react-redux'
import { selectHierarchy, type HierarchyNode } from '@/app/core/session/commonSlice'
import { useAppDispatch } from '@/app/core/common/store'
import { FeedbackScreen } from '@/app/tickets/create/feedback/FeedbackScreen'
import { FilterResults } from '@/app/tickets/create/filter/FilterResults'
import type { FoundTicket } from '@/app/tickets/create/filter/resultRules'
import { openSystemClasses, openTaskText } from '@/app/tickets/create/openFormPages'
import { openSitePicker } from '@/app/tickets/create/openSitePicker'
import { openTicketForm } from '@/app/tickets/create/openTicketForm'
import { downloadTickets } from '@/app/tickets/data/actions/dayListActions'
import { setTicketFilterType } from '@/app/tickets/data/actions/filterActions'
import type { AlarmOfTicket, EditedTicket } from '@/app/tickets/data/formRecords'
import { openWorkOrder } from '@/app/tickets/detail/openWorkOrder'
import { openServiceTicket } from '@/app/tickets/service/detail/openServiceTicket'
import { toast } from '@/app/ui/dialogs/toast'
import { pushScene, useScene } from '@/app/ui/scene/scene'
import type { Entry, Section } from '../entry'
import { Open, Row, say } from '../samples'

const alarmAt = (device: HierarchyNode, site: HierarchyNode): AlarmOfTicket => ({
  name: 'Ua',
  typeName: '过压',
  alarmTime: Date.now() / 1000,
  level: 2,
  actualValue: 251.5,
  thresholdValue: 240,
  businessKey: 'A-7',
  hierarchyId: device.id,
  hierarchyName: device.name ?? '',
  hierarchyType: device.templateId,
  locationId: site.id,
  locationName: site.name ?? '',
  locationType: site.templateId,
})

const ticketAt = (device: HierarchyNode, site: HierarchyNode): EditedTicket => ({
  id: '1',
  ticketType: 4,
  ticketState: 10,
  objectId: site.id,
  title: say('Check the fan', '检查风机'),
  content: say('It runs hot.', '运行温度过高。'),
  startTime: '2026-03-05 08:00:00',
  assets: [{ assetId: device.id, assetName: device.name ?? '', locationId: site.id }],
  executors: [],
  extensionProperties: {
    duration: { unit: '2', value: 1.5 },
    attachments: [{ key: 'guide-transformer.pdf', name: '四号变电站倒闸操作票.pdf' }],
  },
})

const sayDone = () => toast.showInfo(say('The opener reloads.', '上一页刷新。'), undefined, 2)

/** The ways into the form. Log in on the app's own page first. */
function OpenForms() {
  const { navigation } = useScene()
  const nodes = useSelector(selectHierarchy)
  const site = nodes.find(({ labels }) => labels?.includes('site'))
  const device = nodes.find(({ type }) => type === 'sb')
  if (!site || !device) return null
  const plan = {
    Id: 1,
    AssetMaintains: [{ HierarchyId: device.id, HierarchyName: device.name ?? '' }],
  }
  const endings = { onSaved: sayDone, onDeleted: sayDone }
  const open = (subject: Parameters<typeof openTicketForm>[1]) => () =>
    openTicketForm(navigation, { ...subject, ...endings })
  return (
    <Row>
      <Open
        text={say('At a site', '选择位置')}
        onPress={() => openSitePicker(navigation, { callback: sayDone })}
      />
      <Open text={say('For an alarm', '报警')} onPress={open({ alarm: alarmAt(device, site) })} />
      <Open
        text={say('For a plan', '维护计划')}
        onPress={open({ plan, startTime: '2026-04-01 09:00:00' })}
      />
      <Open text={say('Edit one', '编辑工单')} onPress={open({ ticket: ticketAt(device, site) })} />
    </Row>
  )
}

function OpenFormPages() {
  const { navigation } = useScene()
  const show = (_: number, name: string) => toast.showInfo(name, undefined, 2)
  return (
    <Row>
      <Open
        text={say('Its system', '系统分类')}
        onPress={() => openSystemClasses(navigation, show)}
      />
      <Open
        text={say('Its task', '任务描述')}
        onPress={() => openTaskText(navigation, { content: '' })}
      />
    </Row>
  )
}

function OpenFilter() {
  const { navigation } = useScene()
  const dispatch = useAppDispatch()
  const openTicket = ({ Id }: FoundTicket, onPostingCallback: () => void) =>
    openWorkOrder(navigation, { ticketId: String(Id), onPostingCallback })
  const openLogbook = ({ Id }: FoundTicket, onRefresh: () => void) =>
    openServiceTicket(navigation, { ticketId: Id, onRefresh })
  const open = (isService: boolean) => () => {
    dispatch(setTicketFilterType(isService))
    pushScene(navigation, {
      id: 'ticket_filter_result',
      component: FilterResults,
      passProps: { openTicket: isService ? openLogbook : openTicket },
    })
  }
  /** For work without a connection. */
  const download = async () => {
    const day = { SearchDate: dayjs().format('YYYY-MM-DD') }
    if (await dispatch(downloadTickets(day, 'service', true)))
      toast.showInfo(say('They are on this phone now.', '服务工单已下载。'), undefined, 2)
  }
  return (
    <Row>
      <Open text={say('Work orders', '工单')} onPress={open(false)} />
      <Open text={say('Logbook tickets', '服务工单')} onPress={open(true)} />
      <Open
        text={say('Download today’s logbook tickets', '下载当天服务工单')}
        onPress={() => void download()}
      />
    </Row>
  )
}

function OpenFeedback() {
  const { navigation } = useScene()
  const open = () => pushScene(navigation, { id: 'feedback', component: FeedbackScreen })
  return (
    <Row>
      <Open text={say('Write to the provider', '用户反馈')} onPress={open} />
    </Row>
  )
}

const entries: readonly Entry[] = [
  {
    name: 'The form of a work order',
    about: 'Creates one at a site, for an alarm or for a plan, or edits one.',
    states: () => <OpenForms />,
  },
  {
    name: 'Pages of the form',
    about: 'No screen opens them yet.',
    states: () => <OpenFormPages />,
  },
  {
    name: 'Filter and results',
    about: 'No screen opens them yet. The filter slides in from the right.',
    states: () => <OpenFilter />,
  },
  {
    name: 'Feedback',
    about: 'No screen opens it yet.',
    states: () => <OpenFeedback />,
  },
]

export const workOrders: Section = {
  name: 'Work orders',
  folder: 'app/tickets/create',
  entries,
}
