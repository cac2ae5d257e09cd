/*
 * Turns a paging status into the line below a list: nothing, a text, or a text with a spinner.
 */
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { colors } from '@/app/ui/theme/colors'
import { RefreshingStatus } from './refreshRules'

/**
 * Holds keys and not texts, so the words are looked up at each draw. `null` means that no footer
 * is drawn.
 */
const textKeys = {
  [RefreshingStatus.Idle]: null,
  [RefreshingStatus.Refreshing]: 'lang_load_more',
  [RefreshingStatus.CanLoadMore]: 'lang_load_more',
  [RefreshingStatus.NoMoreData]: 'lang_empty_data',
} as const

/** The footer of a list for its status: a plain function, called while the list is drawn. */
export function LoadMoreView(status: RefreshingStatus) {
  // `Refreshing` and `CanLoadMore` share one text; the spinner alone tells them apart. Hooks have
  // no place here, since they would count as the caller's.
  const key = textKeys[status]
  if (!key) return null
  return (
    <View style={styles.row} accessibilityLiveRegion="polite">
      {status === RefreshingStatus.Refreshing && (
        <ActivityIndicator size="small" color={colors.GREEN} />
      )}
      <Text style={styles.text}>{localStr(key)}</Text>
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 8,
      paddingVertical: 12,
    },
    text: { fontSize: 12, color: appTheme.vhTextSecondary },
  }),
)
