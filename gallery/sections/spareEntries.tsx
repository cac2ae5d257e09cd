import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { onAppEvent } from '@/app/core/common/appEvents'
import { useAppDispatch } from '@/app/core/common/store'
import { FrameMenu } from '@/app/shell/main/spare/FrameMenu'
import { NoticeDialog } from '@/app/shell/main/spare/NoticeDialog'
import { onMessageReminder } from '@/app/shell/main/spare/onMessageReminder'
import { SwitchLogo } from '@/app/shell/main/spare/SwitchLogo'
import { useExitOnSecondBack } from '@/app/shell/main/spare/useExitOnSecondBack'
import { toast } from '@/app/ui/dialogs/toast'
import { pushScene, useScene, type SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { EmptyView } from '@/app/ui/widgets/EmptyView'
import { Toolbar } from '@/app/ui/widgets/Toolbar'
import type { Entry } from '../entry'
import { Open, Owner, Row, say } from '../samples'

function LastScreen(screen: SceneProps) {
  useExitOnSecondBack()
  return (
    <Screen {...screen} title={say('The last screen', '最后一页')}>
      <EmptyView emptyText={say('Press the back button twice', '连按两次返回键')} />
    </Screen>
  )
}

function OpenLastScreen() {
  const { navigation } = useScene()
  const open = () => pushScene(navigation, { id: 'gallery_last', component: LastScreen })
  return (
    <Row>
      <Open text={say('Open', '打开')} onPress={open} />
    </Row>
  )
}

function Menus() {
  useEffect(() => {
    const show = (item: unknown) =>
      toast.showInfo(Object.values(Object(item)).join(' '), undefined, 2)
    return onAppEvent('actionSheetItemClick', show)
  }, [])
  const menu = (text: string, type: 'Building' | 'Ticket') => (
    <Owner text={text}>
      {(isOpen, close) => <FrameMenu type={type} modalVisible={isOpen} onClose={close} />}
    </Owner>
  )
  return (
    <Row>
      {menu(say('A building', '建筑'), 'Building')}
      {menu(say('Kinds of work orders', '工单类型'), 'Ticket')}
    </Row>
  )
}

const PARTNERS = [{ Id: 1, LogoUrl: 'photo-panel.png' }, { Id: 2 }]

function Notice() {
  const { navigation } = useScene()
  const dispatch = useAppDispatch()
  const frame = { navigation, dispatch, selectTab: (_: string, then: () => void) => then() }
  return (
    <Row>
      <Owner text={say('A work order', '工单')}>
        {(isOpen, close) => (
          <NoticeDialog
            frame={frame}
            pushAlertShow={isOpen}
            pushTitle={say('A new work order', '您有一条新工单')}
            pushContent={say('Monthly inspection', '月度巡检')}
            pushObj={{ PushInfoType: 'ticket', InfoKey: '20010003' }}
            onClose={close}
          />
        )}
      </Owner>
    </Row>
  )
}

/** What the main frame could show, and doesn't. */
export const spareEntries: readonly Entry[] = [
  {
    name: 'useExitOnSecondBack',
    about: 'The second press of the back button ends the app.',
    states: () => <OpenLastScreen />,
  },
  {
    name: 'FrameMenu',
    about: 'Menus over the main frame. What is chosen goes to all pages.',
    states: () => <Menus />,
  },
  {
    name: 'SwitchLogo',
    about: 'The logo of the chosen service provider leads to the choice of a customer.',
    states: () => (
      <View style={styles.bar}>
        <Toolbar title={say('Overview', '首页概览')} switchLogo />
        <SwitchLogo partners={PARTNERS} partner="1" />
      </View>
    ),
  },
  {
    name: 'NoticeDialog',
    about: 'A notice, and the way to what it is about. Log in on the page of the app first.',
    states: () => <Notice />,
  },
  {
    name: 'onMessageReminder',
    about: 'Shows a message of the push service, if the settings name no production address.',
    states: () => (
      <Row>
        <Open
          text={say('A message', '消息')}
          onPress={() => onMessageReminder({ title: 'Alarm', body: 'T2' })}
        />
      </Row>
    ),
  },
]

const styles = StyleSheet.create({ bar: { overflow: 'hidden' } })
