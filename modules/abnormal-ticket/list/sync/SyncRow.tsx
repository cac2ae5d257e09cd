/*
 * Shows one unsent ticket with the state of its upload, the reasons why it is stuck and the
 * buttons that can move it on. The row watches the sync that the ticket belongs to and finds its
 * task there by the ticket's id. The task's status picks an entry from a table of looks, which
 * gives the icon, the label and the actions; refusals on a failed task replace those actions. A
 * pressed button goes back to the same sync.
 */
import { StyleSheet, View } from 'react-native'
import { useWatched } from '@/app/core/common/watched'
import { SYNC_STATUS } from '@/app/offline/upload/ticketSync'
import { syncs } from '@/modules/abnormal-ticket/sync/syncs'
import type { UnsentTicket } from '@/modules/abnormal-ticket/sync/unsentTickets'
import { askFirst } from '@/modules/ticket-kit/dialogs/askFirst'
import { sayWhyNot } from '@/modules/ticket-kit/dialogs/succeeds'
import { stateLabel } from '@/modules/ticket-kit/texts/labels'
import { localStr, type TextKey } from '@/modules/abnormal-ticket/texts/texts'
import { FontIcon, type IconName } from '@/app/ui/icons/FontIcon'
import { periodText } from '@/app/ui/format/periodText'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { Button } from '@/app/ui/widgets/Button'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { SpinView } from '@/app/ui/widgets/SpinView'
import { useSettled } from '@/app/ui/widgets/useSettled'

type Action = 'retry' | 'cover' | 'give_up'
type Look = {
  readonly icon?: IconName
  readonly color?: 'vhYellow' | 'vhGreen' | 'vhRed'
  readonly label?: TextKey
  /** What happened, where the user has to decide. */
  readonly reason?: TextKey
  /**
   * An empty list means that the user can only wait; the row then draws no buttons at all.
   */
  readonly actions: readonly Action[]
}

const WAITING = {
  icon: 'pause-circle',
  color: 'vhYellow',
  label: 'lang_offline_sync_status_waiting',
} as const
const FAILED = {
  icon: 'close-circle',
  color: 'vhRed',
  label: 'lang_offline_sync_status_fail',
} as const

/**
 * Each status that a task can have needs an entry, because the row takes its look from here
 * without a fallback. A changed ticket looks like a waiting one but adds a reason and a choice;
 * one that is gone has neither icon nor label, only its reason.
 */
const LOOKS: Readonly<Record<number, Look>> = {
  [SYNC_STATUS.waiting]: { ...WAITING, actions: [] },
  [SYNC_STATUS.syncing]: {
    icon: 'icon_sync',
    color: 'vhGreen',
    label: 'lang_offline_sync_status_doing',
    actions: [],
  },
  [SYNC_STATUS.failed]: { ...FAILED, actions: ['retry'] },
  [SYNC_STATUS.changed]: {
    ...WAITING,
    reason: 'lang_offline_sync_error_conflict',
    actions: ['cover', 'give_up'],
  },
  [SYNC_STATUS.closed]: {
    ...FAILED,
    reason: 'lang_offline_sync_error_close',
    actions: ['give_up'],
  },
  [SYNC_STATUS.gone]: { reason: 'lang_offline_sync_error_not_exist', actions: ['give_up'] },
}

/**
 * Takes the place of the plain 'retry' of a failed upload once there are refusals.
 */
const REFUSED = ['retry', 'give_up'] as const

/**
 * `sentBy` picks the sync that holds the ticket's work; the id alone would not tell which one to
 * ask.
 */
const act: Readonly<Record<Action, (ticket: UnsentTicket) => unknown>> = {
  retry: ({ sentBy, id }) => syncs[sentBy].syncTicket(id),
  // The same upload as a retry, except for the second argument, which is set only when the user
  // chose to cover the changed ticket.
  cover: ({ sentBy, id }) => syncs[sentBy].syncTicket(id, true),
  // A failure is caught here and told to the user, so a press on this button leaves no unhandled
  // rejection behind.
  give_up: ({ sentBy, id }) => syncs[sentBy].giveUp(id).catch(() => sayWhyNot({ code: -1 })),
}

/** A ticket closed by others leaves nothing to decide: the button only takes note of it. */
const textOf = (action: Action, status: number) =>
  status === SYNC_STATUS.closed
    ? localStr('lang_ticket_filter_ok')
    : localStr(`lang_offline_sync_view_${action}`)

/**
 * Stands in for a ticket that the sync has no task for: it shows as waiting, without reasons or
 * buttons.
 */
const NO_TASK = { status: SYNC_STATUS.waiting, refusals: [] }

export function SyncRow({ ticket }: { readonly ticket: UnsentTicket }) {
  const { tasks } = useWatched(syncs[ticket.sentBy].state)
  const { status, refusals } = tasks.get(ticket.id) ?? NO_TASK
  const { icon, color, label, reason, actions } = LOOKS[status]!
  // The set drops repeated texts, which also serve as React keys below and so must differ. Without
  // a reason of its own, a status with the refusals A, A and B gives undefined, A and B; the
  // undefined is filtered out when drawing, and two lines remain.
  const reasons = new Set([reason && localStr(reason), ...refusals.map(({ reason: why }) => why)])
  // What the service refuses may never be taken; a lost connection comes back.
  const isRefused = status === SYNC_STATUS.failed && refusals.length > 0
  const offered = isRefused ? REFUSED : actions
  // The joined actions act as a key: when 'retry' turns into 'retry,give_up', the buttons ignore
  // touches until the row has settled, so a quick second tap does not hit a button that has just
  // appeared.
  const isSettled = useSettled(offered.join())
  // Giving up refused work asks for confirmation first. In the other states that offer it, the
  // reason is already on the row and the press acts at once.
  const take = (action: Action) =>
    isRefused && action === 'give_up'
      ? askFirst(localStr('app_give_up_work'), localStr('lang_ticket_log_del_ok'), () =>
          act.give_up(ticket),
        )
      : act[action](ticket)
  // Needs both icon and colour, so a ticket that is gone gets no glyph. While syncing, this same
  // glyph is wrapped in the spinning view.
  const glyph = icon && color && <FontIcon type={icon} size={15} color={appTheme[color]!} />
  // Empty parts of the heading are filtered out before joining, so a missing period leaves no
  // stray separator. The title stands in when there are no assets or their joined names are empty.
  return (
    <View style={styles.card} testID={`sync.row.${ticket.id}`}>
      <View style={styles.head}>
        <PlainText style={styles.period}>
          {[periodText(ticket.startTime, ticket.endTime), stateLabel(ticket.ticketState)]
            .filter(Boolean)
            .join(' | ')}
        </PlainText>
        {status === SYNC_STATUS.syncing ? <SpinView>{glyph}</SpinView> : glyph}
        {label && <PlainText style={styles.status}>{localStr(label)}</PlainText>}
      </View>
      <View style={styles.body}>
        <PlainText style={styles.assets} numberOfLines={1}>
          {ticket.assets?.map(({ assetName }) => assetName).join('、') || ticket.title}
        </PlainText>
        {ticket.content ? (
          <PlainText style={styles.content} numberOfLines={2}>
            {ticket.content}
          </PlainText>
        ) : null}
        <View style={styles.place}>
          <FontIcon type="arrow_location" size={12} color={appTheme.vhTextSecondary} />
          <PlainText style={styles.location} numberOfLines={1}>
            {ticket.locationInfo || '-'}
          </PlainText>
        </View>
      </View>
      {[...reasons].filter(Boolean).map(text => (
        <View key={text} style={styles.reason}>
          <FontIcon type="icon_info_down" size={14} color={appTheme.vhRed!} />
          <PlainText style={styles.reasonText}>{text}</PlainText>
        </View>
      ))}
      {offered.length > 0 && (
        <View style={[styles.actions, !isSettled && styles.untouched]}>
          {offered.map(action => (
            <Button
              key={action}
              testID={`sync.${action}.${ticket.id}`}
              kind="quiet"
              text={textOf(action, status)}
              textStyle={styles.link}
              onClick={() => void take(action)}
            />
          ))}
        </View>
      )}
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    card: { borderRadius: 8, overflow: 'hidden', backgroundColor: appTheme.vhBgContainer },
    head: {
      minHeight: 40,
      flexDirection: 'row',
      alignItems: 'center',
      paddingHorizontal: 16,
      paddingVertical: 6,
      backgroundColor: appTheme.vhShadowColor,
    },
    period: { flex: 1, marginRight: 8, fontSize: 13, color: appTheme.vhTextPrimary },
    status: { marginLeft: 6, fontSize: 13, color: appTheme.vhTextPrimary },
    body: { padding: 16 },
    assets: { fontSize: 17, lineHeight: 24, fontWeight: '500', color: appTheme.vhTextTitle },
    content: { marginTop: 6, fontSize: 15, lineHeight: 22, color: appTheme.vhTextPrimary },
    place: {
      flexDirection: 'row',
      alignItems: 'center',
      marginTop: 12,
      paddingTop: 12,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: appTheme.vhBorderSplit,
    },
    location: { flex: 1, marginLeft: 6, fontSize: 13, color: appTheme.vhTextPrimary },
    reason: { flexDirection: 'row', paddingHorizontal: 16, paddingBottom: 8 },
    reasonText: { flex: 1, marginLeft: 6, fontSize: 13, lineHeight: 18, color: appTheme.vhRed },
    untouched: { pointerEvents: 'none' },
    actions: { flexDirection: 'row', justifyContent: 'flex-end', paddingHorizontal: 8 },
    link: { fontSize: 15, color: appTheme.vhGreen },
  }),
)
