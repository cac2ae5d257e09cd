/*
 * Draws the attachments of a work order form: a heading with an add button, and a row for each
 * entry. Nothing is held here: the entries come in as a prop, and the actions come from
 * useAttachments, which writes to the store. A change therefore shows once the parent passes a new
 * list.
 */
import { Pressable, StyleSheet, View } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import type { AttachmentEntry } from '@/app/tickets/data/formRecords'
import { FontIcon, type IconName } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { useAttachments } from './useAttachments'

type IconProps = { readonly icon: IconName; readonly label: string; readonly onPress: () => void }

/**
 * The icon has no text, so the label is what a screen reader says. The delete button puts the file
 * name into it, or the rows could not be told apart by ear.
 */
const IconButton = ({ icon, label, onPress }: IconProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    style={styles.icon}
    onPress={onPress}
  >
    <FontIcon type={icon} size={18} color={appTheme.vhTextSecondary} />
  </Pressable>
)

/**
 * A form without attachments may leave the list out; then the heading and the add button stand
 * alone.
 */
type Props = { readonly attachments?: readonly AttachmentEntry[] }

/** The files of a work order, with a way to add more. */
export function AttachmentRows({ attachments = [] }: Props) {
  // The hook gets the list that is drawn, as it compares newly picked files with it.
  const { add, open, retry, remove } = useAttachments(attachments)
  // An entry with `error` shows the retry text in place of its progress, which is how an upload
  // marked by `resumed` can be begun again. Rows are keyed by the storage key and not by the name,
  // since two files may share a name.
  return (
    <View style={styles.block}>
      <View style={styles.row}>
        <PlainText role="heading" style={styles.title}>
          {localStr('lang_ticket_edit_attachment')}
          <PlainText style={styles.optional}>
            {` (${localStr('lang_ticket_edit_attachment_option')})`}
          </PlainText>
        </PlainText>
        <IconButton icon="icon_add" label={localStr('app_add')} onPress={add} />
      </View>
      {attachments.map(entry => (
        <View key={entry.key} style={styles.row}>
          <Pressable accessibilityRole="link" style={styles.name} onPress={() => open(entry)}>
            <PlainText numberOfLines={1} ellipsizeMode="middle" style={styles.text}>
              {entry.name}
            </PlainText>
          </Pressable>
          {entry.error ? (
            <PlainText accessibilityRole="button" style={styles.retry} onPress={() => retry(entry)}>
              {localStr('lang_ticket_attachment_retry')}
            </PlainText>
          ) : (
            <PlainText style={styles.progress}>{entry.progress}</PlainText>
          )}
          <IconButton
            icon="icon_del"
            label={`${localStr('app_delete')} ${entry.name}`}
            onPress={() => remove(entry)}
          />
        </View>
      ))}
    </View>
  )
}

/**
 * The name takes the width that the other parts leave, and is cut in the middle so that the ending
 * of the file stays in sight.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    block: { marginTop: 10, paddingVertical: 4, backgroundColor: appTheme.vhBgContainer },
    row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', paddingLeft: 16 },
    title: { ...textRoles.heading, flex: 1, color: appTheme.vhTextTitle },
    optional: { ...textRoles.body, fontWeight: 'normal', color: appTheme.vhTextSecondary },
    name: { flex: 1, minHeight: 44, justifyContent: 'center' },
    text: { ...textRoles.body, color: appTheme.vhTextPrimary },
    progress: { ...textRoles.note, marginLeft: 12, color: appTheme.vhTextSecondary },
    retry: { ...textRoles.body, padding: 11, color: appTheme.vhErrorNormal },
    icon: { width: 50, height: 44, alignItems: 'center', justifyContent: 'center' },
  }),
)
