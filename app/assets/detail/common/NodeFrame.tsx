import { useEffect, useEffectEvent, useState, type ReactNode } from 'react'
import type { LogbookHierarchyNode } from '@/app/assets/data/nodeRecords'
import type { NodeEdit } from '@/app/assets/edit/name/AssetNameEdit'
import type { ApiCallAction } from '@/app/core/common/actions'
import { emitAppEvent } from '@/app/core/common/appEvents'
import type { Id } from '@/app/core/common/id'
import { useAppDispatch } from '@/app/core/common/store'
import { TrackingService } from '@/app/core/common/TrackingService'
import { useFirstSight } from '@/app/core/common/useFirstSight'
import { localStr } from '@/app/core/texts/localization'
import { AlertDialog } from '@/app/ui/dialogs/AlertDialog'
import { useMenu } from '@/app/ui/dialogs/useMenu'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { useSaveAndClose } from '@/app/ui/scene/useSaveAndClose'
import { appTheme } from '@/app/ui/theme/appTheme'
import { NoticePage } from '@/app/ui/widgets/NoticePage'
import { TabPages } from '@/app/ui/widgets/TabPages'
import { placeOfNode } from './placeOfNode'
import { mayChangeNodes } from './rights'

/** How the screen of a node is opened. */
export type NodeInputs = {
  readonly node: LogbookHierarchyNode
  /** Known where an alarm has led here. */
  readonly customerId?: Id
  readonly customerName?: string | null
}

export type NodeTab = {
  readonly title: string
  readonly draw: (isShown: boolean) => ReactNode
}

type Props = SceneProps &
  NodeInputs & {
    /** What the node is, such as "配电室". */
    readonly kind: string
    /** As the service has it, once that is known. */
    readonly name?: string
    /** Stands in place of the tabs. */
    readonly failure?: string
    /** The node was entered by hand, and can be deleted by hand. */
    readonly isLogbook?: boolean
    readonly remove: (id: Id) => ApiCallAction
    /** Opens the editor of the node. */
    readonly onEdit: (edit: NodeEdit) => void
    readonly tabs: readonly NodeTab[]
    /** Tabs that are reported as pages, by their titles. */
    readonly pageNames?: Readonly<Record<string, string>>
  }

/** Kinds whose own name is reported, too. */
const PLACES = ['配电室', '楼层', '配电箱']

/** The place of the button that removes, behind the one that does not. */
const REMOVE = 1

/** The screen of a node of any kind: its name, its menu and its tabs. */
export function NodeFrame(props: Props) {
  const { node, kind, failure, isLogbook, remove, onEdit, tabs, pageNames } = props
  const { navigation, route } = props
  const dispatch = useAppDispatch()
  const saveAndClose = useSaveAndClose()
  const [sheet, openMenu] = useMenu()
  const [isAsking, setAsking] = useState(false)
  const held = props.name ?? node.Name ?? ''
  // A name that was entered on this phone shows until the service sends another one.
  const [shown, setShown] = useState({ held, name: held })
  if (shown.held !== held) setShown({ held, name: held })
  const { name } = shown
  const onRenamed = (news: string) => setShown(before => ({ ...before, name: news }))
  const title = `编辑${kind}`
  const menu = [
    { title, onPress: () => onEdit({ title, name, onRenamed }) },
    { title: '删除', onPress: () => setAsking(true) },
  ]

  async function removeNode(): Promise<boolean> {
    const isGone = await dispatch(remove(node.Id))
    if (isGone) emitAppEvent('dataChanged')
    return isGone
  }
  function answerQuestion(button: number): void {
    setAsking(false)
    if (button === REMOVE) void saveAndClose(removeNode)
  }

  const place = placeOfNode(props)
  const trackTab = (asset_tab_name: string) =>
    TrackingService.onTrackEvent('App_ViewAssetDetailTab', {
      asset_type: kind,
      asset_tab_name,
      ...place,
      ...(PLACES.includes(kind) && { switching_room_name: name }),
    })
  useFirstSight(node, () => trackTab(`${kind}信息`))
  const beginPage = (title: string) => {
    const page = pageNames?.[title]
    if (page) TrackingService.onPageBegin(page, place.customer_id, place.customer_name)
  }
  const pages = tabs.map(({ title, draw }) => ({
    title,
    draw: (isShown: boolean) => (
      <Seen isShown={isShown} onSeen={() => beginPage(title)}>
        {draw(isShown)}
      </Seen>
    ),
  }))

  return (
    <Screen
      navigation={navigation}
      route={route}
      title={name}
      actions={[
        {
          label: localStr('app_more'),
          icon: 'icon_more',
          testID: 'assets.menu',
          isShown: isLogbook === true && !failure && mayChangeNodes(),
          onPress: () => openMenu(menu),
        },
      ]}
    >
      {failure ? (
        <NoticePage text={failure} />
      ) : pages.length > 1 ? (
        <TabPages tabs={pages} onTurn={trackTab} />
      ) : (
        pages[0]?.draw(true)
      )}
      {sheet}
      <AlertDialog
        modalShow={isAsking}
        title={`删除当前${kind}？`}
        buttons={[{ text: '取消' }, { text: '删除', textColor: appTheme.vhErrorNormal }]}
        onClick={answerQuestion}
      />
    </Screen>
  )
}

type SeenProps = {
  readonly isShown: boolean
  readonly onSeen: () => void
  readonly children: ReactNode
}

function Seen({ isShown, onSeen, children }: SeenProps) {
  const see = useEffectEvent(onSeen)
  useEffect(() => {
    if (isShown) see()
  }, [isShown])
  return children
}
