import { useEffect, useEffectEvent, useMemo } from 'react'
import { View } from 'react-native'
import { useSelector } from 'react-redux'
import type { ApiCallAction } from '@/app/core/common/actions'
import { useAppDispatch } from '@/app/core/common/store'
import { useLoad } from '@/app/core/common/useLoad'
import type { DepartmentTree } from '@/app/plantops/common/departmentLabels'
import { InventoryStatus, SpareRepertoryItemType } from '@/app/plantops/common/plantOpsEnums'
import * as actions from '@/app/plantops/stores/inventory/spareRepertoryActions'
import * as form from '@/app/plantops/stores/inventory/spareRepertoryDetailData'
import {
  SpareRepertoryItem,
  SpareRepertoryStatus,
} from '@/app/plantops/stores/inventory/SpareRepertoryItem'
import { selectSpareRepertory } from '@/app/plantops/stores/inventory/spareRepertoryReducer'
import { useOwnPlace } from '@/app/plantops/tasks/common/useOwnPlace'
import { useSend } from '@/app/plantops/tasks/common/useSend'
import { loadDepartmentCodes } from '@/app/plantops/tasks/workbench/workbenchActions'
import { selectWorkbench } from '@/app/plantops/tasks/workbench/workbenchReducer'
import { useFailureAlerts } from '@/app/shell/start/useFailureAlerts'
import { toast } from '@/app/ui/dialogs/toast'
import { useScene } from '@/app/ui/scene/scene'
import { AnswerView } from '@/app/ui/widgets/AnswerView'
import { BottomActionBar } from '@/app/ui/widgets/BottomActionBar'
import { ExpandHeader } from '@/app/ui/widgets/ExpandHeader'
import { LabelledRow } from '@/app/ui/widgets/LabelledRow'

const ID = 9101
const { initial, inventorying, inventoried } = InventoryStatus
const { editing, edit } = SpareRepertoryStatus
const STATUSES = new Map([
  ['EXECUTING', inventorying],
  ['FINISHED', inventoried],
])

const selectCount = (root: unknown) => selectSpareRepertory(root).spareRepertoryDetailReducer
const selectDepartments = (root: unknown) => selectWorkbench(root).departmentCodes as DepartmentTree

/** The form of the count in the store, filled again whenever the service has answered. */
function useCount() {
  const dispatch = useAppDispatch()
  useOwnPlace(actions.spareRepertoryDetailDestroyClear)
  const count = useSelector(selectCount)
  const departments = useSelector(selectDepartments)
  const { spareRepertoryDetail: detail, spareRepertoryDataInfo: sections } = count
  useLoad(useMemo(() => loadDepartmentCodes({}), []))
  const answer = useLoad(
    useMemo(() => actions.loadSpareRepertoryDetail({ inventoryId: ID }), []),
    detail.list && detail,
  )
  const change = (changed: typeof sections) =>
    void dispatch(actions.spareRepertoryDetailInfoDataSave(changed))

  const refill = useEffectEvent(() => {
    const status = STATUSES.get(detail.executionStatus ?? '') ?? initial
    dispatch(actions.updateInventoryStatus(status))
    change(form.configSpareRepertoryDataInfo(detail, sections, status))
  })
  const label = useEffectEvent(() =>
    change(form.updateSpareRepertoryDepartmentAndSystemCode(detail, departments, sections)),
  )
  useEffect(() => refill(), [detail])
  useEffect(() => label(), [detail, departments])
  return { ...count, answer, change }
}

/** Owns the card of the spare parts, as a screen would. */
export function StoreCount() {
  const dispatch = useAppDispatch()
  useFailureAlerts(useScene().navigation)
  const { send } = useSend()
  const { answer, change, ...count } = useCount()
  const { spareRepertoryDataInfo: sections, inventoryStatus } = count

  const write = async (call: ApiCallAction) => {
    if (await send(call)) await answer.reload()
  }
  const submit = () => {
    if (form.checkHasNoSaveRecords(sections)) return toast.showTip('请先保存正在编辑的备件')
    if (form.checkNoInventoryResults(sections)) return toast.showTip('还有备件未盘点')
    void write(actions.inventorySubmit(form.configSubmitParams(ID, sections)))
  }
  const fold = (section: (typeof sections)[number]) => () => {
    section.isExpand = !section.isExpand
    change([...sections])
  }

  const draw = (section: (typeof sections)[number]) =>
    section.sectionType === SpareRepertoryItemType.baseInfo ? (
      <ExpandHeader
        key={section.sectionType}
        {...section}
        expandCallBack={fold(section)}
        content={
          <View style={{ marginHorizontal: 15 }}>
            {section.dataObj.map(({ title, content }) => (
              <LabelledRow key={title} label={title} value={content as string} hasLine />
            ))}
          </View>
        }
      />
    ) : (
      <SpareRepertoryItem
        key={section.sectionType}
        {...section}
        inventoryIndex={count.inventoryIndex}
        onSwitchItem={({ extra }) => void dispatch(actions.saveInventoryIndex(extra.value))}
        expandCallBack={fold(section)}
        onPressStart={() => {
          if (inventoryStatus === initial) void write(actions.startExecute({ inventoryId: ID }))
        }}
        onResultTextChange={(text, id, isDone) =>
          change(form.changeInventoryResult(text, id, isDone, sections))
        }
        onPressSave={() => void write(actions.saveDraft(form.configSaveDraftParams(ID, sections)))}
        onPressEdit={(id, isDone) =>
          change(form.changeInventoryStatus(id, isDone, sections, editing))
        }
        onPressCancel={(id, isDone) => {
          const before = form.getCancelBeforeInventoryCount(count.spareRepertoryDetail, id)
          form.changeInventoryResult(String(before), id, isDone, sections)
          change(form.changeInventoryStatus(id, isDone, sections, edit))
        }}
      />
    )

  return (
    <AnswerView {...answer}>
      {() => (
        <>
          {sections.map(draw)}
          {inventoryStatus === inventorying && (
            <BottomActionBar
              actions={[{ title: '提交盘点', kind: 'primary', onPressCallBack: submit }]}
            />
          )}
        </>
      )}
    </AnswerView>
  )
}
