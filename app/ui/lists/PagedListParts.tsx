/*
 * Small stateless pieces for a paged list: a loading footer, a button that clears the filter, an
 * empty text and the frame of a section header. They share one set of styles, and what happens on
 * a press is left to the caller.
 */
import type { ReactNode } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { amStyleProxy } from '@/app/ui/theme/appTheme'
import { colors } from '@/app/ui/theme/colors'
import { schemeColor } from '@/app/ui/theme/schemeColor'
import { PlainText } from '@/app/ui/widgets/PlainText'

/**
 * Exported because the list also shows it as the title of its pull-to-refresh control.
 */
export const LOADING = '加载中，请稍候...'

export const LoadingFooter = () => (
  <View style={styles.footer}>
    <PlainText style={styles.footerText}>{LOADING}</PlainText>
  </View>
)

/**
 * The pill is at least 26 high; `hitSlop` adds 10 above and below, which makes 46 to touch and
 * still fits into the strip's 47.
 */
export const ClearFilter = ({ onPress }: { onPress?: () => void }) => (
  <View style={styles.strip}>
    <Pressable accessibilityRole="button" hitSlop={10} style={styles.pill} onPress={onPress}>
      <PlainText style={styles.pillText}>清空筛选条件</PlainText>
    </Pressable>
  </View>
)

/**
 * Fills its parent to centre the text, so the parent must have a height of its own.
 */
export const EmptyText = ({ text }: { text?: string }) => (
  <View style={styles.empty}>
    <PlainText style={styles.emptyText} numberOfLines={2}>
      {text}
    </PlainText>
  </View>
)

type HeaderProps = { readonly topLine: boolean; readonly children: ReactNode }

/**
 * The bottom line is always drawn. The top one is the caller's decision, as it depends on what
 * stands above the section.
 */
export const SectionHeader = ({ topLine, children }: HeaderProps) => (
  <View style={[styles.header, topLine && styles.topLine]}>{children}</View>
)

const styles = amStyleProxy(() => {
  const text = schemeColor(colors.BLACK, 'vhTextPrimary')
  const line = schemeColor(colors.LINE, 'vhBorderSplit')
  return StyleSheet.create({
    footer: { minHeight: 40, alignItems: 'center', justifyContent: 'center' },
    footerText: { color: text },
    strip: { minHeight: 47, alignItems: 'center', justifyContent: 'center' },
    pill: {
      minWidth: 120,
      minHeight: 26,
      paddingHorizontal: 12,
      borderRadius: 13,
      borderWidth: StyleSheet.hairlineWidth,
      borderColor: line,
      backgroundColor: schemeColor('white', 'vhBgContainer'),
      alignItems: 'center',
      justifyContent: 'center',
    },
    pillText: { fontSize: 13, color: text },
    empty: { flex: 1, alignItems: 'center', justifyContent: 'center' },
    emptyText: { marginHorizontal: 24, fontSize: 17, color: colors.GRAY, textAlign: 'center' },
    header: { borderBottomWidth: 1, borderColor: line },
    topLine: { borderTopWidth: 1 },
  })
})
