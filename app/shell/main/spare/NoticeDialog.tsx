import { AlertDialog } from '@/app/ui/dialogs/AlertDialog'
import type { Frame } from '../frame'
import { onNotificationOpened } from '../noticeRouting'

type Props = {
  readonly frame: Frame
  readonly pushAlertShow: boolean
  readonly pushTitle: string
  readonly pushContent: string
  /** What the notice is about. */
  readonly pushObj: Parameters<typeof onNotificationOpened>[1]
  readonly onClose: () => void
}

const BUTTONS = [
  { text: '关闭', textColor: '#007aff' },
  { text: '查看', textColor: '#ff4d4d' },
]
const VIEW = 1
/** In ms. */
const REPEATED_TAP = 500

/** A notice that came while the app was in front, and the way to what it is about. */
export const NoticeDialog = ({
  frame,
  pushAlertShow,
  pushTitle,
  pushContent,
  pushObj,
  onClose,
}: Props) => (
  <AlertDialog
    modalShow={pushAlertShow}
    title={pushTitle}
    message={pushContent}
    buttons={BUTTONS}
    onClick={index => {
      onClose()
      if (index === VIEW) onNotificationOpened(frame, pushObj, REPEATED_TAP)
    }}
  />
)
