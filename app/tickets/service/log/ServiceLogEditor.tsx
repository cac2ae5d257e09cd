import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Id } from '@/app/core/common/id'
import { TrackingService } from '@/app/core/common/TrackingService'
import { openServiceAssetTree } from '@/app/tickets/service/location/openServiceAssetTree'
import type { InspectionLog } from '@/app/tickets/service/model/serviceRecords'
import { TextField } from '@/app/ui/form/TextField'
import { ValueRow } from '@/app/ui/form/ValueRow'
import { AssetInfoSingleSelect } from '@/app/ui/lists/AssetInfoSingleSelect'
import { pushScene, type SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { useHandOver } from '@/app/ui/scene/useHandOver'
import { useLeaveQuestion } from '@/app/ui/scene/useLeaveQuestion'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { Button } from '@/app/ui/widgets/Button'
import { LoadingView } from '@/app/ui/widgets/LoadingView'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { useRoomBelow } from '@/platform/edges'
import { KeyboardScrollView } from '@/platform/keyboardScrollView'
import { isComplete, isHarmless, ofRisk, PRIORITIES, priorityText, toForm, toLog } from './logForm'
import { LogPhotos } from './LogPhotos'
import { risksOf } from './riskSuggestionCatalog'
import { useKeptForm } from './useKeptForm'

export type LogEditorInputs = {
  readonly ticketId: Id
  /** In whose building the place is chosen. */
  readonly assetId?: Id
  /** The category of the known risks. */
  readonly taskType?: string
  /** Without one, a new log is written. */
  readonly log?: InspectionLog
  /** The phone keeps under it what is not handed over yet. */
  readonly draftName: string
  readonly onDone: (log: InspectionLog) => void
}

const track = (ticket_operation: string) =>
  TrackingService.onTrackEvent('App_LogbookTicket', { ticket_operation })

/** Writes down what was found at one place: a known risk, or one in the user's own words. */
export function ServiceLogEditor(props: SceneProps & LogEditorInputs) {
  const { ticketId, assetId, taskType, log, draftName, onDone, ...screen } = props
  const { navigation } = screen
  const risks = risksOf(taskType).map(({ 风险描述 }) => 风险描述)
  // Where no risks are known, there is nothing to choose from.
  const [start] = useState(() => toForm(log ?? { IsCustom: risks.length === 0 }))
  const { form, isChanged, isRead, change, forget } = useKeptForm(draftName, start)
  const [isStored, setStored] = useState(true)
  const leave = useLeaveQuestion(isChanged, forget)
  const handOver = useHandOver()
  const roomBelow = useRoomBelow()
  const { isCustom } = form

  const submit = handOver(() => {
    track('添加日志')
    if (isCustom) track('自定义编辑')
    forget()
    onDone(toLog(form, log))
  })
  const choose = (title: string, dataList: readonly string[], onSelect: (text: string) => void) =>
    pushScene(navigation, {
      id: 'AssetInfoSingleSelect',
      component: AssetInfoSingleSelect,
      passProps: { title, dataList, onSelect },
    })
  const chooseRisk = () =>
    choose('风险描述', risks, risk => {
      if (risk !== form.risk) change(ofRisk(taskType, risk))
    })
  const choosePriority = () =>
    choose('优先级', Object.keys(PRIORITIES), text => change({ priority: PRIORITIES[text] }))
  const chooseLocation = () =>
    openServiceAssetTree(navigation, {
      ticketId,
      assetId,
      onChosen: (names, locationId) => change({ location: names.join('-'), locationId }),
    })

  const field = (label: string, key: 'risk' | 'harm' | 'suggestion', onPress?: () => void) =>
    isCustom ? (
      <TextField
        testID={`log.${key}`}
        label={label}
        multiline
        placeholder="请输入"
        value={form[key]}
        onChangeText={text => change({ [key]: text })}
      />
    ) : (
      <ValueRow testID={`log.${key}`} label={label} value={form[key]} onPress={onPress} />
    )

  return (
    <Screen
      {...screen}
      title="巡检日志"
      onBack={leave}
      actions={[
        {
          label: '完成',
          testID: 'log.done',
          isDisabled: !isStored || !isComplete(form),
          onPress: submit,
        },
      ]}
    >
      {isRead ? (
        <KeyboardScrollView contentContainerStyle={{ paddingBottom: 24 + roomBelow }}>
          <View style={styles.header}>
            <PlainText style={styles.title}>风险&建议</PlainText>
            {!isCustom && (
              <Button
                testID="log.custom"
                kind="quiet"
                text="自定义编辑"
                textStyle={textRoles.body}
                style={styles.custom}
                onClick={() => change({ isCustom: true })}
              />
            )}
          </View>
          {field('风险描述', 'risk', chooseRisk)}
          {!isHarmless(form) && field('风险危害', 'harm')}
          {field('建议', 'suggestion')}
          <View style={styles.gap} />
          <ValueRow
            testID="log.location"
            label="发现位置"
            value={form.location}
            onPress={chooseLocation}
          />
          {!isHarmless(form) && (
            <ValueRow
              testID="log.priority"
              label="优先级"
              value={priorityText(form.priority)}
              onPress={choosePriority}
            />
          )}
          <View style={styles.header}>
            <PlainText style={styles.title}>图片</PlainText>
          </View>
          <LogPhotos
            ticketId={ticketId}
            start={form.pictures}
            onChange={(pictures, isAll) => {
              change({ pictures })
              setStored(isAll)
            }}
          />
        </KeyboardScrollView>
      ) : (
        <LoadingView />
      )}
    </Screen>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    header: {
      minHeight: 44,
      flexDirection: 'row',
      alignItems: 'center',
      paddingHorizontal: 16,
    },
    title: { ...textRoles.body, flex: 1, color: appTheme.vhTextSecondary },
    custom: { marginRight: -16 },
    gap: { height: 10 },
  }),
)
