/*
 * Shows a panel's ledger as a form and saves it over the newest state of the panel. The form
 * starts from the panel that the caller hands in, and the rows change it through `change`. Brand,
 * type and model depend on each other in that order, so a new choice clears what follows from it.
 * Saving loads the panel again, lays the edits over it, sends the whole record and only then
 * reports the name.
 */
import { useState } from 'react'
import { EditorScreen } from '@/app/assets/edit/EditorScreen'
import { ChoiceRow } from '@/app/assets/edit/ledger/ChoiceRow'
import { DayRow } from '@/app/assets/edit/ledger/DayRow'
import { openChoice } from '@/app/assets/edit/ledger/openChoice'
import type { NodeEdit } from '@/app/assets/edit/name/AssetNameEdit'
import { NameField } from '@/app/assets/edit/NameField'
import { useEdits } from '@/app/assets/edit/useEdits'
import { loadPanelDetail, updateLogbookPanel } from '@/app/assets/data/actions/panelActions'
import { panelOf } from '@/app/assets/data/assetSlice'
import { newestNode } from '@/app/assets/data/newestNode'
import type { PanelReply } from '@/app/assets/data/slices/panelSlice'
import type { Id } from '@/app/core/common/id'
import { useAppDispatch } from '@/app/core/common/store'
import { toast } from '@/app/ui/dialogs/toast'
import { TextField } from '@/app/ui/form/TextField'
import type { SceneProps } from '@/app/ui/scene/scene'
import {
  BRANDS,
  isComplete,
  isModelTyped,
  KIND_FIELDS,
  modelsFor,
  panelRecord,
  startValues,
  typesFor,
  withBrand,
} from './panelLedger'

export type PanelInputs = NodeEdit & {
  readonly id: Id
  /** As the service sent it. */
  readonly panel: PanelReply
}

const WARNING = '修改柜型将导致相关预防性维护计划发生错误，请及时到Amperio网页修改！'
const WARNING_SECONDS = 4

/** The ledger of a panel that somebody has entered by hand. */
export function PanelInfoEditor(props: SceneProps & PanelInputs) {
  const { title, name, onRenamed, checkName, id, panel, ...screen } = props
  const { navigation } = screen
  const dispatch = useAppDispatch()
  // Computed once, so the edits are measured against the same start even if a later render brings
  // another `panel`.
  const [start] = useState(() => startValues(name, panel))
  const { values, edits, change, isUnsaved, forget } = useEdits(
    `asset panel ${id}`,
    start,
    KIND_FIELDS,
  )
  const { brand, type, model } = values
  // Either false or the text to show: openChoice says a text as a tip instead of opening the list.
  const noBrand = brand === null && '请先选择品牌'

  const chooseBrand = () =>
    openChoice(navigation, {
      title: '品牌',
      dataList: BRANDS,
      // Choosing the same brand again must do nothing, since withBrand would clear type and model.
      // Codes count from 1: brand 2 is BRANDS[1]. With no brand, Number(null) - 1 is -1, which
      // finds nothing, so either choice counts as new.
      onSelect: choice => choice !== BRANDS[Number(brand) - 1] && change(withBrand(values, choice)),
    })
  const chooseType = () =>
    openChoice(
      navigation,
      {
        title: '选择类型',
        dataList: typesFor(values),
        // The models are listed by type, so another type drops the model; the same type again
        // keeps it.
        onSelect: choice => choice !== type && change({ type: choice, model: null }),
      },
      noBrand,
    )
  // The missing brand is named before the missing type, in the order in which the rows have to be
  // filled.
  const chooseModel = () =>
    openChoice(
      navigation,
      {
        title: '选择型号',
        dataList: modelsFor(values),
        onSelect: choice => change({ model: choice }),
      },
      noBrand || (!type && '请先选择类型'),
    )

  async function save(): Promise<boolean> {
    // Loaded anew because the record carries all property groups, and those in `panel` may have
    // changed since the form was opened.
    const node = await dispatch(newestNode(loadPanelDetail(id), root => panelOf(root, id)))
    if (!node) return false
    const { detail: newest } = node
    // Fields without an edit keep the values just loaded, not those that the form began with.
    const record = panelRecord({ ...startValues(name, newest), ...edits }, newest)
    const { ParentId, PanelType } = newest
    if (!(await dispatch(updateLogbookPanel({ ...record, Id: id, ParentId })))) return false
    onRenamed(record.Name)
    // PanelType holds the model. The warning appears only when a model already stored gives way to
    // a different one; entering the first model stays quiet.
    if (PanelType && PanelType !== record.PanelType) {
      toast.showTip(WARNING, undefined, WARNING_SECONDS)
    }
    return true
  }
  return (
    <EditorScreen
      {...screen}
      {...{ title, isUnsaved, save }}
      isComplete={isComplete(values)}
      objection={() => checkName?.(values.name.trim())}
      onOver={forget}
    >
      <NameField value={values.name} onChange={next => change({ name: next })} />
      <TextField
        testID="assets.edit.factory"
        label="生产厂家"
        placeholder="请输入"
        value={values.factory}
        onChangeText={factory => change({ factory })}
      />
      <DayRow
        label="生产日期"
        value={values.createDate}
        onChange={createDate => change({ createDate })}
      />
      <DayRow label="运行日期" value={values.runDate} onChange={runDate => change({ runDate })} />
      <ChoiceRow label="品牌" value={BRANDS[Number(brand) - 1]} onPress={chooseBrand} />
      <ChoiceRow label="类型" value={type} onPress={chooseType} />
      {isModelTyped(values) ? (
        <TextField
          testID="assets.edit.model"
          label="型号"
          placeholder="请输入"
          value={model ?? ''}
          onChangeText={next => change({ model: next })}
        />
      ) : (
        <ChoiceRow label="型号" value={model} onPress={chooseModel} />
      )}
    </EditorScreen>
  )
}
