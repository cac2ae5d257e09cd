/*
 * Shows the items of a maintenance task under foldable projects, with fields and buttons that
 * follow the state of each item. It keeps no state of its own: values, statuses and folding come
 * in through the data, and each change goes out through a callback with the id it concerns. A
 * press on a button therefore changes nothing on screen until the owner passes new data. The right
 * to edit is checked before the status, so without it an item has neither text boxes nor buttons.
 */
import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Id } from '@/app/core/common/id'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { schemeColor } from '@/app/ui/theme/schemeColor'
import { textRoles } from '@/app/ui/theme/textRoles'
import { ExpandHeader } from '@/app/ui/widgets/ExpandHeader'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { RowButtons, type RowButton } from '../../common/RowButtons'
import { GroupBar } from '../common/GroupBar'
import { TextBox } from '../common/TextBox'
import type { MaintainItem, MaintainProject } from './maintainDetailData'
import { MaintainItemsStatus } from './maintainItemsStatus'

export { MaintainItemsStatus } from './maintainItemsStatus'

type Text = string | null | undefined

/**
 * Callbacks are optional and are called with ?., so a read-only owner can leave them out. Those
 * for text and buttons get the item id, while folding uses the project id.
 */
type Callbacks = {
  readonly resultsTextDidChange?: (text: string, id: Id) => void
  readonly tipsTextDidChange?: (text: string, id: Id) => void
  readonly saveCallBack?: (id: Id) => void
  /**
   * Gets the result and remark as they stand before editing, so the owner can start its input from
   * them.
   */
  readonly editCallBack?: (id: Id, result: Text, remark: Text) => void
  readonly cancelCallBack?: (id: Id) => void
}
/**
 * The content is left out of the accepted header props because this component builds it itself.
 */
type Props = Omit<ComponentProps<typeof ExpandHeader<number>>, 'content'> &
  Callbacks & {
    readonly canEdit?: boolean
    readonly data?: readonly MaintainProject[]
    readonly taskExpandCallBack?: (projectId: Id) => void
  }
type ItemProps = Callbacks & { readonly item: MaintainItem; readonly canEdit: boolean }

const { new: NEW, edit: EDIT, editing: EDITING, view: VIEW } = MaintainItemsStatus

/**
 * Picks the buttons by status. A new item can only be saved, a saved one only be opened for
 * editing, and one being edited can be cancelled or saved.
 */
function Steps({ item, saveCallBack, editCallBack, cancelCallBack }: ItemProps) {
  const { id, status, maintainResult, remark } = item
  const save: RowButton = { text: '保存', onPress: () => saveCallBack?.(id) }
  const edit = { text: '编辑', onPress: () => editCallBack?.(id, maintainResult, remark) }
  const cancel = { text: '取消', onPress: () => cancelCallBack?.(id) }
  // The map is partial: the view status has no entry and falls back to an empty list below. While
  // editing, the save button is copied with a fill to stand out from cancel, so both variants
  // share one handler.
  const buttons: Partial<Record<MaintainItemsStatus, readonly RowButton[]>> = {
    [NEW]: [save],
    [EDIT]: [edit],
    [EDITING]: [cancel, { ...save, isFilled: true }],
  }
  return <RowButtons buttons={buttons[status] ?? []} color={appTheme.vhBrandNomarl} />
}

type FieldProps = {
  readonly label: string
  readonly value: Text
  readonly isEditable: boolean
  readonly onChange: (text: string) => void
}

/**
 * The dash in the fixed text replaces only null and undefined, so an empty string shows as an
 * empty line. Input is limited to 100 characters.
 */
const Field = ({ label, value, isEditable, onChange }: FieldProps) => (
  <>
    <PlainText style={[styles.label, styles.above]}>{label}</PlainText>
    {isEditable ? (
      <TextBox label={label} value={value} maxLength={100} onChange={onChange} />
    ) : (
      <PlainText style={styles.fixed}>{value ?? '-'}</PlainText>
    )}
  </>
)

const Line = ({ label, value, isMain }: { label: string; value: Text; isMain?: boolean }) => (
  <View style={styles.line}>
    <PlainText style={[styles.label, isMain && styles.main]}>{label}</PlainText>
    <PlainText style={styles.value}>{value}</PlainText>
  </View>
)

function Item(props: ItemProps) {
  const { item, canEdit, resultsTextDidChange, tipsTextDidChange } = props
  const { id, status } = item
  // Leaves new and editing as the states with text boxes. A saved item (edit) shows fixed text
  // with its edit button until the owner moves it to editing.
  const isEditable = canEdit && status !== VIEW && status !== EDIT
  return (
    <>
      <Line label="保养项" value={item.maintainItem} isMain />
      <Line label="保养内容" value={item.maintainContent} />
      <Field
        label="保养结果"
        value={item.maintainResult}
        isEditable={isEditable}
        onChange={text => resultsTextDidChange?.(text, id)}
      />
      <Field
        label="说明"
        value={item.remark}
        isEditable={isEditable}
        onChange={text => tipsTextDidChange?.(text, id)}
      />
      {canEdit && status !== VIEW && <Steps {...props} />}
    </>
  )
}

/** The items of a maintenance, by project. Its owner moves them between their states. */
export function MaintainItems({ data, canEdit = false, taskExpandCallBack, ...props }: Props) {
  // The remaining props hold both the header props and the item callbacks, so they are spread
  // twice, into the header and into each item. The three props taken out are used here and must be
  // passed on by name where an item needs them, as canEdit is. Items of a folded project are not
  // rendered at all, and missing data leaves the header without content.
  return (
    <ExpandHeader
      {...props}
      content={data?.map(({ projectId, title = '', isExpand, maintainItems }) => (
        <View key={projectId} style={styles.project}>
          <GroupBar
            title={title}
            isExpand={isExpand}
            onToggle={() => taskExpandCallBack?.(projectId)}
          />
          {isExpand &&
            maintainItems.map((item, index) => (
              <View key={item.id} style={[styles.item, index > 0 && styles.next]}>
                <Item item={item} canEdit={canEdit} {...props} />
              </View>
            ))}
        </View>
      ))}
    />
  )
}

/**
 * The components above use these styles only while rendering, when the module has finished
 * loading, so the constant may stand below them.
 */
const styles = amStyleProxy(() => {
  const separator = schemeColor(appTheme.gray.primary, 'vhBorderSplit')
  const border = schemeColor(appTheme.border, 'vhBorderBase')
  return StyleSheet.create({
    project: { marginHorizontal: 15, marginBottom: 10 },
    item: { paddingHorizontal: 12, paddingBottom: 8 },
    next: { borderTopWidth: 1, borderTopColor: separator },
    line: {
      minHeight: 40,
      flexDirection: 'row',
      alignItems: 'center',
      borderBottomWidth: 1,
      borderBottomColor: separator,
    },
    label: { ...textRoles.body, width: 100, color: appTheme.vhTextSecondary },
    above: { marginTop: 8 },
    main: { color: appTheme.vhTextTitle },
    value: { ...textRoles.body, flex: 1, paddingVertical: 8, color: appTheme.vhTextTitle },
    fixed: {
      ...textRoles.body,
      paddingVertical: 6,
      borderBottomWidth: 1,
      borderBottomColor: border,
      color: appTheme.vhTextTitle,
    },
  })
})
