import { useState } from 'react'
import { NODE_TYPE, type LogbookHierarchyNode } from '@/app/assets/data/nodeRecords'
import type { Id } from '@/app/core/common/id'
import { localStr } from '@/app/core/texts/localization'
import { AlertDialog } from '@/app/ui/dialogs/AlertDialog'
import { InputDialog } from '@/app/ui/dialogs/InputDialog'
import { useMenu } from '@/app/ui/dialogs/useMenu'
import { appTheme } from '@/app/ui/theme/appTheme'
import { Toolbar } from '@/app/ui/widgets/Toolbar'

type Props = {
  readonly node: LogbookHierarchyNode
  readonly name: string
  readonly onBack: () => void
  /** The user may rename the node, and delete it. */
  readonly logbookPermission?: boolean
  readonly onRename?: (id: Id, name: string) => void
  readonly onRemove?: (id: Id) => void
}

/** The place of the button that removes, behind the one that does not. */
const REMOVE = 1

/** The bar over an `InfoList` that no `NodeFrame` surrounds. What it asks for is its owner's to do. */
export function InfoToolbar({ node, name, onBack, logbookPermission, ...owner }: Props) {
  const [sheet, openMenu] = useMenu()
  const [asked, ask] = useState<'name' | 'removal'>()
  const kind = node.Type === NODE_TYPE.room ? '配电室' : '配电柜'
  const title = `编辑${kind}名称`
  const menu = [
    { title, onPress: () => ask('name') },
    { title: '删除', onPress: () => ask('removal') },
  ]
  const more = { label: localStr('app_more'), icon: 'icon_more', testID: 'assets.menu' } as const

  function rename(entered: string): void {
    ask(undefined)
    if (entered !== name) owner.onRename?.(node.Id, entered)
  }
  function answer(button: number): void {
    ask(undefined)
    if (button === REMOVE) owner.onRemove?.(node.Id)
  }
  return (
    <>
      <Toolbar
        title={name}
        navIcon="back"
        onIconClicked={onBack}
        actions={[{ ...more, isShown: logbookPermission === true, onPress: () => openMenu(menu) }]}
      />
      {sheet}
      <InputDialog
        modalShow={asked === 'name'}
        title={title}
        hint={`请输入${kind}名称`}
        inputText={name}
        onCancel={() => ask(undefined)}
        onClick={rename}
      />
      <AlertDialog
        modalShow={asked === 'removal'}
        title={`删除当前${kind}？`}
        buttons={[{ text: '取消' }, { text: '删除', textColor: appTheme.vhErrorNormal }]}
        onClick={answer}
      />
    </>
  )
}
