/*
 * Lets the user enter the protection settings of one side and hands the finished record to onDone.
 * The record is turned into form values once, useKeptForm holds them under the draft's name, and
 * each field writes back only its own part through change. On finishing, the readings are checked,
 * the draft is forgotten and toLog builds the record from the form and the earlier one.
 */
import { Fragment, useState } from 'react'
import { Keyboard } from 'react-native'
import type { Id } from '@/app/core/common/id'
import { say } from '@/app/tickets/detail/actions/sayTexts'
import { useKeptForm } from '@/app/tickets/service/log/useKeptForm'
import type { ProtectionSettingLog } from '@/app/tickets/service/model/serviceRecords'
import { TextField } from '@/app/ui/form/TextField'
import { ValueRow } from '@/app/ui/form/ValueRow'
import { AssetInfoSingleSelect } from '@/app/ui/lists/AssetInfoSingleSelect'
import { pushScene, type SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { useHandOver } from '@/app/ui/scene/useHandOver'
import { useLeaveQuestion } from '@/app/ui/scene/useLeaveQuestion'
import { appTheme } from '@/app/ui/theme/appTheme'
import { LoadingView } from '@/app/ui/widgets/LoadingView'
import { SectionHeaderText } from '@/app/ui/widgets/SectionHeaderText'
import { useRoomBelow } from '@/platform/edges'
import { KeyboardScrollView } from '@/platform/keyboardScrollView'
import {
  CURVES,
  curveText,
  isComplete,
  SECTIONS,
  toForm,
  toLog,
  unitOf,
  wrongReading,
} from './settingForm'
import { SettingPictures } from './SettingPictures'

/**
 * What the opener passes in. The other props belong to the scene and go on to Screen unchanged.
 */
export type ProtectionInputs = {
  readonly ticketId: Id
  /** The side of the high voltage, which has no pictures. */
  readonly isHigh: boolean
  /** Without one, a new record is written. */
  readonly log: ProtectionSettingLog | null
  /** The phone keeps under it what is not handed over yet. */
  readonly draftName: string
  /**
   * Gets a whole record, not only the fields that changed; what was noted beside the values of the
   * earlier record is still in it.
   */
  readonly onDone: (log: ProtectionSettingLog) => void
}

/** Records how the protection of one side is set. */
export function ProtectionValueEditor(props: SceneProps & ProtectionInputs) {
  const { ticketId, isHigh, log, draftName, onDone, ...screen } = props
  const { navigation } = screen
  // Worked out on the first render only, so a later render does not replace the starting values
  // under the user's hands. For a null log, toForm proposes a suggestion text.
  const [start] = useState(() => toForm(log, isHigh))
  const { form, isChanged, isRead, change, forget } = useKeptForm(draftName, start)
  // False while SettingPictures reports that its pictures are not complete, which disables the
  // done button. It starts as true because the high-voltage side has no pictures and would never
  // report anything.
  const [isStored, setStored] = useState(true)
  const leave = useLeaveQuestion(isChanged, forget)
  const handOver = useHandOver()
  const roomBelow = useRoomBelow()

  // The form is read here before the scene is left. toLog also needs the earlier log, since the
  // remarks are not part of the form.
  const finish = handOver(() => {
    forget()
    onDone(toLog(form, log, isHigh))
  })
  function submit(): void {
    Keyboard.dismiss()
    // The button is enabled once nothing is blank, but that does not make a reading a number:
    // "1,5" gets this far and is stopped here, with its label in the message.
    const wrong = wrongReading(form, isHigh)
    if (wrong) say(`${wrong}仅支持≥0的数字`)
    else finish()
  }
  // Called while rendering with the key of a curve, it returns the handler for the press, so both
  // sections share one selection list.
  const chooseCurve = (key: 'OvercurrentCurve' | 'QuickBreakCurve') => () =>
    pushScene(navigation, {
      id: 'AssetInfoSingleSelect',
      component: AssetInfoSingleSelect,
      passProps: {
        title: '保护曲线',
        dataList: CURVES,
        // A curve is stored as its place in CURVES counted from 1, so the second text gives 2. A
        // text outside the list would give 0, which curveText shows as empty.
        onSelect: (text: string) => change({ [key]: CURVES.findIndex(each => each === text) + 1 }),
      },
    })
  // Readings stay text while they are entered, so a half-typed "8." is not lost; toLog makes
  // numbers of them. The keyboard type is only a hint, as other text can still be pasted.
  const reading = (
    label: string,
    key: 'IOvercurrent' | 'TOvercurrent' | 'IQuickBreak' | 'TQuickBreak',
  ) => (
    <TextField
      testID={`setting.${key}`}
      label={label}
      keyboardType="decimal-pad"
      placeholder="请输入"
      value={form[key]}
      onChangeText={text => change({ [key]: text })}
    />
  )

  // The fields wait for isRead, so that SettingPictures, which takes form.pictures as its start,
  // is not set up before the kept draft has been read.
  return (
    <Screen
      {...screen}
      title="巡检日志"
      onBack={leave}
      actions={[
        {
          label: '完成',
          testID: 'setting.done',
          isDisabled: !isStored || !isComplete(form),
          onPress: submit,
        },
      ]}
    >
      {isRead ? (
        <KeyboardScrollView contentContainerStyle={{ paddingBottom: 24 + roomBelow }}>
          {SECTIONS.map(section => (
            <Fragment key={section.title}>
              <SectionHeaderText text={section.title} bkgColor={appTheme.vhBgLayout} />
              {reading(`I${section.title}(${unitOf(section, isHigh)})`, section.current)}
              {reading(`t${section.title}(s)`, section.time)}
              <ValueRow
                testID={`setting.${section.curve}`}
                label="保护曲线"
                value={curveText(form[section.curve])}
                placeholder={form[section.curve] === null ? '请选择' : ''}
                onPress={chooseCurve(section.curve)}
              />
            </Fragment>
          ))}
          <SectionHeaderText text="建议" bkgColor={appTheme.vhBgLayout} />
          <TextField
            testID="setting.suggestion"
            multiline
            accessibilityLabel="建议"
            placeholder="请输入"
            value={form.suggestion}
            onChangeText={suggestion => change({ suggestion })}
          />
          {!isHigh && (
            <>
              <SectionHeaderText text="图片（选填）" bkgColor={appTheme.vhBgLayout} />
              <SettingPictures
                ticketId={ticketId}
                start={form.pictures}
                onChange={(pictures, isAll) => {
                  // The two belong together: the form takes the pictures there are, and isAll
                  // decides whether the record may be finished with them.
                  change({ pictures })
                  setStored(isAll)
                }}
              />
            </>
          )}
        </KeyboardScrollView>
      ) : (
        <LoadingView />
      )}
    </Screen>
  )
}
