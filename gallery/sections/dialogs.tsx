/*
 * Builds the gallery's samples of dialogs, sheets, toasts and overlays and exports them as one
 * section. Each entry has a states function that returns either one element or a record from
 * caption to element, so no sample is built before states is called. Toasts, modalAlert and
 * PermissionAlert are started by a call from a press. The components with a visibility prop sit in
 * an Owner or a Held instead, whose render function receives the current flag and the function
 * that changes it. Nothing is really deleted or renamed by these samples: their buttons carry
 * texts, and the dialogs' handlers only close them.
 */
import { StyleSheet, View } from 'react-native'
import { ActionSheet } from '@/app/ui/dialogs/ActionSheet'
import { ActionSheetButton } from '@/app/ui/dialogs/ActionSheetButton'
import { ActionSheetModal } from '@/app/ui/dialogs/ActionSheetModal'
import { AlertDialog } from '@/app/ui/dialogs/AlertDialog'
import { FadeOverlay } from '@/app/ui/dialogs/FadeOverlay'
import { InputDialog } from '@/app/ui/dialogs/InputDialog'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { PERMISSION_ALERT_TYPE, PermissionAlert } from '@/app/ui/dialogs/PermissionAlert'
import { SidePanel } from '@/app/ui/dialogs/SidePanel'
import { toast } from '@/app/ui/dialogs/toast'
import { appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import type { Entry, Section } from '../entry'
import { Held, Open, Owner, Page, Row, say } from '../samples'

/**
 * The texts are functions rather than constants, so say runs at each use and not once while the
 * module loads.
 */
const question = () => say('Delete this device?', '删除当前设备？')
const consequence = () =>
  say('Its documents and its history go with it.', '设备的文档与历史记录将一并删除。')
/**
 * Returns a new button object at each call. It carries a text and no handler of its own; the
 * sheets take only its text.
 */
const cancel = () => ({ text: say('Cancel', '取消') })
const remove = () => ({ text: say('Delete', '删除') })
const goOn = () => ({ text: say('Delete and go on', '删除设备并继续处理') })
/**
 * Array.from calls consequence twelve times, and the index it passes is ignored. The twelve
 * sentences are joined by spaces into a single paragraph, to show how an alert copes with a long
 * message.
 */
const long = () => Array.from({ length: 12 }, consequence).join(' ')
/**
 * Indexes count from 0 and the titles from 1. Without selected, every item gets select: true; with
 * it, only the item at that index does. So items(2) marks both items, while items(8, 1) marks only
 * "Technician 2". The test is against undefined, which keeps 0 usable as a selected index.
 */
const items = (count: number, selected?: number) =>
  Array.from({ length: count }, (_, index) => ({
    title: say(`Technician ${index + 1}`, `运维人员 ${index + 1}`),
    select: selected === undefined || index === selected,
  }))

/**
 * Taken from the component's own props, so a change there is checked here too. modalShow is left
 * out because the Owner supplies it.
 */
type AlertContent = Omit<Parameters<typeof AlertDialog>[0], 'modalShow'>

/**
 * Choosing and cancelling both run close, and the choice is not stored. A sheet opened again
 * therefore marks the same item as before, the one given in options.selected.
 */
const sheet = (text: string, options: { title?: string; count: number; selected?: number }) => (
  <Owner text={text}>
    {(isOpen, close) => (
      <ActionSheet
        modalVisible={isOpen}
        title={options.title}
        arrActions={items(options.count, options.selected)}
        buttonText={cancel().text}
        onSelect={close}
        onCancel={close}
      />
    )}
  </Owner>
)

const entries: readonly Entry[] = [
  {
    name: 'toast',
    about: 'Short notices over the app.',
    // The undefined holds the place of the second argument, so that the duration in seconds can
    // follow as the third and the mask as the fourth. The loading toast is given no duration,
    // which is why a button for dismiss stands next to it.
    states: () => ({
      '2 seconds': (
        <Row>
          <Open text="info" onPress={() => toast.showInfo(question(), undefined, 2)} />
          <Open text="tip" onPress={() => toast.showTip(question(), undefined, 2)} />
          <Open text="success" onPress={() => toast.showSuccess(question(), undefined, 2)} />
          <Open text="error" onPress={() => toast.showError(consequence(), undefined, 2)} />
        </Row>
      ),
      'default time; masked; until dismissed': (
        <Row>
          <Open text="0.3 s" onPress={() => toast.showSuccess(say('Saved', '保存成功'))} />
          <Open text="masked" onPress={() => toast.showInfo(question(), undefined, 2, true)} />
          <Open text="loading" onPress={() => toast.showLoading()} />
          <Open text="dismiss" onPress={() => toast.dismiss()} />
        </Row>
      ),
    }),
  },
  {
    name: 'modalAlert',
    about: 'An alert over everything else.',
    // No Owner is needed, since the alert is opened by a call and not by a prop. Leaving out the
    // third argument leaves the choice of buttons to modalAlert; options such as cancelable come
    // fourth, after the buttons.
    states: () => (
      <Row>
        <Open text="default button" onPress={() => modalAlert.alert('', question())} />
        <Open
          text="two buttons"
          onPress={() => modalAlert.alert(question(), consequence(), [cancel(), remove()])}
        />
        <Open
          text="cancelable"
          onPress={() => modalAlert.alert(question(), '', [cancel()], { cancelable: true })}
        />
        <Open
          text="long label"
          onPress={() => modalAlert.alert(question(), consequence(), [cancel(), goOn()])}
        />
        <Open
          text="long"
          onPress={() => modalAlert.alert(question(), long(), [cancel(), remove()])}
        />
      </Row>
    ),
  },
  {
    name: 'AlertDialog',
    about: 'A confirmation that its owner shows and hides.',
    states: () => {
      // content is spread after modalShow and onClick, so an onClick inside it would replace
      // close, and the Owner would no longer hear of the press. The samples below pass only texts
      // and buttons.
      const dialog = (text: string, content: AlertContent) => (
        <Owner text={text}>
          {(isOpen, close) => <AlertDialog modalShow={isOpen} onClick={close} {...content} />}
        </Owner>
      )
      const texts = { title: question(), message: consequence() }
      // The spread copies the button that remove() returns, so the colour applies to this one
      // button only; the three-button sample keeps its plain one.
      const red = { ...remove(), textColor: '#ff4d4d' }
      return (
        <Row>
          {dialog('two buttons', { ...texts, buttons: [cancel(), red] })}
          {dialog('three buttons', { ...texts, buttons: [cancel(), remove(), cancel()] })}
          {dialog('title only', { title: question(), buttons: [cancel()] })}
        </Row>
      )
    },
  },
  {
    name: 'InputDialog',
    about: 'Asks for one line of text.',
    states: () => {
      // Confirming and cancelling both just close. What was typed is not kept here, so each
      // opening is given the same inputText: undefined for the first sample, the device name for
      // the second.
      const dialog = (text: string, inputText?: string) => (
        <Owner text={text}>
          {(isOpen, close) => (
            <InputDialog
              modalShow={isOpen}
              title={say('Device name', '设备名称')}
              hint={say('Enter a name', '请输入名称')}
              inputText={inputText}
              onCancel={close}
              onClick={close}
            />
          )}
        </Owner>
      )
      return (
        <Row>
          {dialog('empty')}
          {dialog('filled', say('Main switch 1', '主开关 1'))}
        </Row>
      )
    },
  },
  {
    name: 'PermissionAlert',
    about: 'Says what a permission is for, before the phone asks for it.',
    // The buttons come from the entries of PERMISSION_ALERT_TYPE, so a kind added there appears
    // here without a change. The values serve as keys and must differ from each other. The prefix
    // is cut by an exact match, so it has to be spelled as in the names; a name without it is
    // shown whole.
    states: () => (
      <Row>
        {Object.entries(PERMISSION_ALERT_TYPE).map(([name, kind]) => (
          <Open
            key={kind}
            text={name.replace('TPYE_', '')}
            onPress={() => new PermissionAlert(kind).show()}
          />
        ))}
      </Row>
    ),
  },
  {
    name: 'ActionSheet',
    about: 'Choices over a cancel button.',
    states: () => (
      <Row>
        {sheet('menu', { count: 2 })}
        {sheet('with title', { count: 3, title: question() })}
        {sheet('choice of eight', { count: 8, title: say('Technician', '运维人员'), selected: 1 })}
      </Row>
    ),
  },
  {
    name: 'ActionSheetModal, ActionSheetButton',
    about: 'The frame of a sheet for content of the screen’s own.',
    // Theme colours are read inline at each render, while the style sheet below is created once at
    // load and holds only sizes. A colour moved into it would keep the value it had at load.
    states: () => (
      <Row>
        <Owner text="own content">
          {(isOpen, close) => (
            <ActionSheetModal modalVisible={isOpen} onCancel={close}>
              <View style={[styles.card, { backgroundColor: appTheme.vhBgElevated }]}>
                <PlainText style={{ color: appTheme.vhTextPrimary }}>{consequence()}</PlainText>
              </View>
              <ActionSheetButton text={cancel().text} onPress={close} />
            </ActionSheetModal>
          )}
        </Owner>
      </Row>
    ),
  },
  {
    name: 'SidePanel',
    about: 'Holds the filter of a list.',
    // Nothing inside the panel calls close, so it closes only when SidePanel itself calls onClose.
    states: () => (
      <Row>
        <Owner text="filter">
          {(isOpen, close) => (
            <SidePanel visible={isOpen} onClose={close}>
              <PlainText style={[textRoles.body, styles.panel, { color: appTheme.vhTextPrimary }]}>
                {consequence()}
              </PlainText>
            </SidePanel>
          )}
        </Owner>
      </Row>
    ),
  },
  {
    name: 'FadeOverlay',
    about: 'Dims what lies below it.',
    // The box starts clear, and each press holds the opposite of the current flag. The button lies
    // in a view with zIndex 1000, to stay above the overlay; under it, "clear" could be out of
    // reach once the box is dim.
    states: () => ({
      'over this box': (
        <Held start={false}>
          {(isDim, hold) => (
            <Page style={styles.box}>
              <FadeOverlay visible={isDim} />
              <View style={styles.above}>
                <Open text={isDim ? 'clear' : 'dim'} onPress={() => hold(!isDim)} />
              </View>
            </Page>
          )}
        </Held>
      ),
    }),
  },
]

export const dialogs: Section = { name: 'Dialogs', folder: 'app/ui/dialogs', entries }

/**
 * Stands below the entries that use it. This works because they read styles inside functions that
 * run after the module has loaded; a direct read in the entries array would come before styles has
 * a value.
 */
const styles = StyleSheet.create({
  card: { margin: 10, padding: 24, borderRadius: 2 },
  panel: { padding: 16 },
  box: { height: 96, justifyContent: 'center', alignItems: 'center' },
  above: { zIndex: 1000 },
})
