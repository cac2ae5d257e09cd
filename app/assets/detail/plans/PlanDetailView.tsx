/*
 * Lays out a maintenance plan as scrolling cards: its scope, content, documents, creator and
 * tasks. It keeps no state and loads nothing; a press on a task goes up through onOpen. Content,
 * documents and tasks are left out when there are none.
 */
import { ScrollView, StyleSheet } from 'react-native'
import type { MaintainTask, MaintenancePlan } from '@/app/assets/data/slices/planSlice'
import { TicketDocumentList } from '@/app/tickets/detail/documents/TicketDocumentList'
import { shownTime } from '@/app/ui/format/shownTime'
import type { IconName } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { Card } from '@/app/ui/widgets/Card'
import { FoldedText } from '@/app/ui/widgets/FoldedText'
import { IconTextList } from '@/app/ui/widgets/IconTextList'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { useRoomBelow } from '@/platform/edges'
import { validityOf } from './planRules'
import { TaskRow } from './TaskRow'

type Props = {
  /**
   * Its tasks already carry the work orders that were found for them.
   */
  readonly plan: MaintenancePlan
  /**
   * Also false while it is not yet known which work orders exist.
   */
  readonly mayCreate: boolean
  readonly onOpen: (task: MaintainTask) => void
}

type LineProps = { readonly icon: IconName; readonly text: string }
/**
 * An empty text becomes an empty list, not a list with one blank entry.
 */
const Line = ({ icon, text }: LineProps) => (
  <IconTextList assets={text ? [text] : []} assetIcons={[icon]} />
)

export function PlanDetailView({ plan, mayCreate, onOpen }: Props) {
  // The names, documents and tasks are used without a check, so they must be arrays, if only empty
  // ones.
  const { AssetNames, SysClass, BuildingNames, Content, Documents, MaintainTasks } = plan
  const { CreateDateTime, CreateUserName, PlanType } = plan
  // The padding belongs to the content, not to the scroll view, so the last card can be scrolled
  // clear of the bottom edge. With a room of 34 below, it is 44.
  const paddingBottom = useRoomBelow() + 10
  return (
    <ScrollView testID="assets.plan" contentContainerStyle={{ paddingBottom }}>
      <Card title="资产范围">
        <FoldedText text={AssetNames.join('、')} lines={3} />
        <Line icon="icon_date" text={validityOf(plan)} />
        <Line icon="icon_administration" text={SysClass} />
        <Line icon="arrow_location" text={BuildingNames.join('、')} />
      </Card>
      {!!Content && (
        <Card title="维护内容">
          <FoldedText text={Content} lines={5} />
        </Card>
      )}
      {Documents.length > 0 && <TicketDocumentList documents={Documents} />}
      <PlainText style={styles.creator}>
        {`${shownTime(CreateDateTime, 'second')}  ${CreateUserName ?? ''}创建的${PlanType}`}
      </PlainText>
      {MaintainTasks.length > 0 && (
        <Card title="维护任务">
          {MaintainTasks.map(task => (
            <TaskRow key={task.Id} task={task} mayCreate={mayCreate} onOpen={onOpen} />
          ))}
        </Card>
      )}
    </ScrollView>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    creator: {
      ...textRoles.note,
      marginTop: 10,
      marginHorizontal: 26,
      color: appTheme.vhTextSecondary,
    },
  }),
)
