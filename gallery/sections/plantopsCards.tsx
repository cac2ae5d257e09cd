/*
 * Runs the cards of an inspection round and of a maintenance on fixed data, with no server behind
 * them. The raw samples go through the app's own converters to become sections, which `useForm`
 * keeps in state. Callbacks of the cards find a row by its id, change it in place and then have
 * the list drawn again. So the cards can be edited, saved and folded as in the app, and everything
 * is lost on unmounting.
 */
import { useState } from 'react'
import type { Id } from '@/app/core/common/id'
import {
  InspectionDetailItemType,
  MaintainDetailItemType,
} from '@/app/plantops/common/plantOpsEnums'
import {
  convertInspectionRange,
  convertInspectionTask,
  InitialDetailInfo,
} from '@/app/plantops/tasks/inspection/inspectionDetailData'
import { InspectionRangeItem } from '@/app/plantops/tasks/inspection/InspectionRangeItem'
import type { InspectionSection } from '@/app/plantops/tasks/inspection/inspectionRecords'
import {
  InspectionTaskItem,
  InspectionTaskStatus,
} from '@/app/plantops/tasks/inspection/InspectionTaskItem'
import {
  convertBasicMessage,
  InitialBasicMsg,
  type MaintainSection,
} from '@/app/plantops/tasks/maintenance/maintainDetailData'
import { MaintainItems, MaintainItemsStatus } from '@/app/plantops/tasks/maintenance/MaintainItems'
import { toast } from '@/app/ui/dialogs/toast'
import type { Entry } from '../entry'
import { Page } from '../samples'

/**
 * The same id is put among the executors and passed to the converters as the user, so in both
 * samples the user is one of those doing the work.
 */
const USER = 5001
const RANGE = {
  scenes: [
    { taskId: 1, name: '化学间', code: 'HXJ-01', sceneId: 31, status: 0 },
    { taskId: 1, name: '废水站', code: 'FSZ-01', sceneId: 32, status: 1, executorType: 2 },
    { taskId: 1, name: '气瓶间', code: 'QPJ-01', sceneId: 33, status: 1, executorType: 1 },
  ],
  devices: [{ deviceName: 'P-101 加药泵', deviceCode: 'P-101', deviceId: 7201, status: 0 }],
}
/**
 * The fields shared by the sample items; each spreads them and adds what its own kind needs.
 */
const item = (id: number, name: string) => ({ id, name, taskId: 1, taskProjectId: 4 })
const GROUPS = [
  {
    id: 41,
    name: '外观',
    sceneId: 31,
    deviceId: 7201,
    projectItems: [{ ...item(411, '机械密封'), content: '有无渗漏', inspectResult: '无渗漏' }],
  },
  {
    id: 42,
    name: '抄表',
    type: '抄表类',
    sceneId: 31,
    deviceId: 7201,
    projectItems: [
      {
        ...item(421, '出口压力'),
        minValue: 0.2,
        maxValue: 0.6,
        unit: 'MPa',
        tagAbbreviation: 'P_OUT',
        tagName: '出口压力变送器',
      },
    ],
  },
]

const makeRound = (): InspectionSection[] => {
  // Only the second of the initial sections is used. Its icon serves the task section too.
  const [, range] = InitialDetailInfo()
  // Starts with no data: `GROUPS` comes in through `convertInspectionTask` below.
  const tasks: InspectionSection = {
    title: '巡检项',
    icon: range!.icon,
    isExpand: true,
    data: [],
    sectionType: InspectionDetailItemType.task,
  }
  const basic = { executeStatus: '1', executorIds: [USER] }
  // The ranges are converted first, because the task conversion takes the resulting sections as
  // its input.
  const sections = convertInspectionRange(RANGE, [range!, tasks])
  return convertInspectionTask(GROUPS, RANGE, basic, sections, USER)
}

/** A list with forms, whose rows change in place. */
function useForm<S>(make: () => S[]) {
  // `make` is passed without being called, so React runs it for the first render only and later
  // edits are not overwritten.
  const [sections, setSections] = useState(make)
  const change = (act: (sections: readonly S[]) => void) => {
    act(sections)
    // `act` has changed the rows in place, and React skips an update that brings the same array,
    // so a new one is needed. The copy is shallow: sections and rows stay the same objects, and a
    // child comparing them by reference would see no change.
    setSections([...sections])
  }
  return [sections, change] as const
}

function Round() {
  const [sections, change] = useForm(makeRound)
  // Only sections of the task type hold groups with rows; others add an empty list. The `!` relies
  // on ids coming from rows on show, since an unknown one would make the caller's assignment
  // throw.
  const rowOf = (all: readonly InspectionSection[], id: Id) =>
    all
      .flatMap(section =>
        section.sectionType === InspectionDetailItemType.task ? section.data : [],
      )
      .flatMap(({ inspectionTasks }) => inspectionTasks)
      .find(row => row.id === id)!
  // Returns a callback for one status. `void` drops the value of the assignment, as `change`
  // expects no result.
  const moveTo = (status: InspectionTaskStatus) => (id: Id) =>
    change(all => void (rowOf(all, id).status = status))
  // `section` is the very object held in state, so the handlers below may change it directly and
  // ignore the list `change` passes them. The type serves as key, which holds while each type
  // occurs once.
  return sections.map(section => {
    const { sectionType } = section
    if (sectionType === InspectionDetailItemType.range) {
      return (
        <InspectionRangeItem
          key={sectionType}
          {...section}
          onSwitchItem={({ value }) => change(() => void (section.rangeIndex = value))}
          onPressWaitItem={({ name }) => toast.showInfo(name ?? '')}
          expandCallBack={() => change(() => void (section.isExpand = !section.isExpand))}
        />
      )
    }
    // Sections of any other type are not drawn. This check also narrows the type for the props
    // below.
    if (sectionType !== InspectionDetailItemType.task) return null
    return (
      <InspectionTaskItem
        key={sectionType}
        {...section}
        canEdit
        resultsTextDidChange={(text, id) => change(all => void (rowOf(all, id).results = text))}
        valueTextChange={(text, id) => change(all => void (rowOf(all, id).value = text))}
        saveCallBack={moveTo(InspectionTaskStatus.editInit)}
        editCallBack={moveTo(InspectionTaskStatus.editing)}
        cancelCallBack={moveTo(InspectionTaskStatus.editInit)}
        expandCallBack={() => change(() => void (section.isExpand = !section.isExpand))}
        taskExpandCallBack={id =>
          change(() => {
            // Here the id is that of a group, not of a row inside it, so `rowOf` would look in the
            // wrong place.
            const group = section.data.find(each => each.id === id)!
            group.isExpand = !group.isExpand
          })
        }
      />
    )
  })
}

const PROJECTS = [
  {
    projectId: 1,
    projectName: '润滑',
    items: [
      { id: 11, itemName: '轴承', itemContent: '加注润滑脂 20 g' },
      { id: 12, itemName: '联轴器', itemContent: '检查弹性块', executeResult: '完好' },
    ],
  },
]
const makeMaintenance = () =>
  convertBasicMessage({ executorIds: [USER] }, PROJECTS, InitialBasicMsg(), '陈杰', USER)

/**
 * The converter returns several kinds of section, but `Maintenance` draws this one alone. It has
 * to exist, as its fields are spread straight into the card.
 */
const itemsSection = (sections: readonly MaintainSection[]) =>
  sections.find(section => section.sectionType === MaintainDetailItemType.maintainItems)!

function Maintenance() {
  const [sections, change] = useForm(makeMaintenance)
  const section = itemsSection(sections)
  // Looks through the items of all projects, so an item's id must be unique across them, not just
  // within its own.
  const itemOf = (all: readonly MaintainSection[], id: Id) =>
    itemsSection(all)
      .data.flatMap(({ maintainItems }) => maintainItems)
      .find(each => each.id === id)!
  // Editing moves an item to `editing`; saving and cancelling both bring it back to `edit`.
  const moveTo = (status: MaintainItemsStatus) => (id: Id) =>
    change(all => void (itemOf(all, id).status = status))
  return (
    <MaintainItems
      {...section}
      resultsTextDidChange={(text, id) =>
        change(all => void (itemOf(all, id).maintainResult = text))
      }
      tipsTextDidChange={(text, id) => change(all => void (itemOf(all, id).remark = text))}
      saveCallBack={moveTo(MaintainItemsStatus.edit)}
      editCallBack={moveTo(MaintainItemsStatus.editing)}
      cancelCallBack={moveTo(MaintainItemsStatus.edit)}
      expandCallBack={() => change(all => void (itemsSection(all).isExpand = !section.isExpand))}
      taskExpandCallBack={() =>
        change(all => {
          // Takes the first project whatever was pressed, which fits because `PROJECTS` lists just
          // one.
          const [project] = itemsSection(all).data
          project!.isExpand = !project!.isExpand
        })
      }
    />
  )
}

export const plantopsCards: readonly Entry[] = [
  {
    name: 'Sections of a round',
    about: 'Where it leads, and its items, each with its own steps.',
    states: () => (
      <Page>
        <Round />
      </Page>
    ),
  },
  {
    name: 'MaintainItems',
    about: 'What is done in a maintenance.',
    states: () => (
      <Page>
        <Maintenance />
      </Page>
    ),
  },
]
