import { useDeferredValue, type ReactNode } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import { useSingleTaps, useSteady } from '@/app/core/common/useSteady'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { colors } from '@/app/ui/theme/colors'
import { textRoles } from '@/app/ui/theme/textRoles'
import { Button } from '@/app/ui/widgets/Button'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { useEdges } from '@/platform/edges'
import { KeyboardScrollView } from '@/platform/keyboardScrollView'
import { openOperationsOf, stepsOf } from '../safetyMeasures'
import { LeftBlock } from './LeftBlock'
import { Heading, Label } from './lines'
import { RightColumn } from './RightColumn'
import { TableSignatures } from './TableSignatures'
import type { StepDeed } from './TaskCell'
import { TaskTable } from './TaskTable'
import { WorkItem, type Paper } from './WorkItem'

type Props = Paper & {
  readonly onTemplate: () => void
  readonly onStep: (deed: StepDeed, place: number) => void
  readonly onComplete: (from: number) => void
}

/** A small phone on its side. A window that is narrower, as in a browser, scrolls sideways. */
const LEAST_WIDTH = 740

function Sideways({ children }: { readonly children: ReactNode }) {
  const { width } = useWindowDimensions()
  const { left, right } = useEdges()
  if (width - left - right >= LEAST_WIDTH) return children
  return (
    <ScrollView horizontal contentContainerStyle={styles.wide}>
      {children}
    </ScrollView>
  )
}

/** The work bill as it is printed: a wide sheet. */
export function WorkSheet({ onTemplate, onStep, onComplete, ...paper }: Props) {
  const { bill, state } = paper
  const steps = stepsOf(bill)
  const isBlocked = state === 'SAFE_DOING' && openOperationsOf(bill).length > 0
  const doing = isBlocked ? 'blocked' : 'doing'
  const mode = state === 'EDIT' ? 'edit' : state === 'SAFE_DOING' ? doing : 'read'
  const onDeed = useSingleTaps(onStep)
  const onDone = useSteady(onComplete)
  // What a phone on its side shows comes first; a long bill has hundreds of things below that.
  const isWhole = useDeferredValue(true, false)

  return (
    <Sideways>
      <View style={styles.page}>
        <View style={styles.title}>
          <Label>厂（公司）：{bill.customerName}</Label>
          <View style={styles.place}>
            <Label>变电所 ：</Label>
            <WorkItem {...paper} name="BDS" label="变电所" width={240} />
          </View>
          <Label>编号：{bill.code ?? ' '.repeat(10)}</Label>
        </View>
        <KeyboardScrollView testID="bills.work" contentContainerStyle={styles.sheet}>
          <View style={styles.left}>
            <LeftBlock {...paper} />
            <Heading text="5.回路" />
            <View style={styles.circuits}>
              <WorkItem {...paper} name="ASSETS" label="回路" />
            </View>
            <Heading text="6.安全措施">
              {isBlocked && (
                <PlainText style={styles.hint}>
                  (请先完成与工作票关联的所有操作票后再点击“完成”按钮)
                </PlainText>
              )}
              {state === 'EDIT' && (
                <Button
                  kind="quiet"
                  text={steps.length > 0 ? '重新添加' : '添加'}
                  onClick={onTemplate}
                  textStyle={textRoles.body}
                />
              )}
            </Heading>
            {isWhole && (
              <>
                <TaskTable steps={steps} mode={mode} onDeed={onDeed} onComplete={onDone} />
                <TableSignatures {...paper} />
              </>
            )}
          </View>
          <RightColumn {...paper} isWhole={isWhole} />
        </KeyboardScrollView>
      </View>
    </Sideways>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    wide: { width: LEAST_WIDTH },
    page: { flex: 1, backgroundColor: appTheme.vhBgContainer },
    title: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: 16,
      minHeight: 48,
      marginHorizontal: 16,
      borderBottomWidth: 1,
      borderBottomColor: '#999',
    },
    place: { flexDirection: 'row', alignItems: 'center', minWidth: 220, flexShrink: 1 },
    sheet: { flexDirection: 'row', gap: 24, padding: 16 },
    left: { flex: 9 },
    circuits: { minHeight: 58, paddingLeft: 16 },
    hint: { ...textRoles.body, flexShrink: 1, color: colors.ALARM_HIGH },
  }),
)
