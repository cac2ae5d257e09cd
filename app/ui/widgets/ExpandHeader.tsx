/*
 * Draws a card with a header line and, while it is open, its content below. It holds no state: a
 * press on the toggle hands `sectionType` to `expandCallBack`, and the card changes only when the
 * screen passes a new `isExpand`. One callback can thus serve several cards.
 */
import type { ReactNode } from 'react'
import { Image, Pressable, StyleSheet, View, type ImageSourcePropType } from 'react-native'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from './PlainText'

type Props<Section> = {
  readonly icon?: ImageSourcePropType
  /**
   * Also the spoken label of the toggle, which shows only an icon.
   */
  readonly title?: string
  /** A small tag behind the title. */
  readonly subTitle?: string
  /**
   * Stands between the title and the toggle, outside the part that is pressed.
   */
  readonly topRightContent?: ReactNode
  /**
   * Left out, it counts as folded, for the eye and for a screen reader.
   */
  readonly isExpand?: boolean
  readonly expandCallBack?: (section: Section) => void
  /** The screen's name for this card. */
  readonly sectionType?: Section
  /**
   * Mounted only while the card is open, so state kept inside it is lost on folding.
   */
  readonly content?: ReactNode
}

/** A card that folds; the screen keeps whether it is open. */
export function ExpandHeader<Section>({ title, subTitle, isExpand, ...props }: Props<Section>) {
  // The cast hides that `sectionType` may be left out: the callback then gets `undefined`, so a
  // screen that reads its argument must name the card.
  const { icon, topRightContent, expandCallBack, sectionType, content } = props
  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <View style={styles.titles}>
          {icon && <Image source={icon} style={styles.icon} accessible={false} />}
          <PlainText style={styles.title}>{title}</PlainText>
          {!!subTitle && (
            <View style={styles.tag}>
              <PlainText style={styles.tagText}>{subTitle}</PlainText>
            </View>
          )}
        </View>
        {topRightContent}
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={title}
          aria-expanded={!!isExpand}
          hitSlop={7}
          style={styles.toggle}
          onPress={() => expandCallBack?.(sectionType as Section)}
        >
          <FontIcon
            type={isExpand ? 'up-circle' : 'down-circle'}
            size={20}
            color={appTheme.vhBrandNomarl}
          />
        </Pressable>
      </View>
      {isExpand && content}
    </View>
  )
}

/**
 * The toggle is 30 high and its `hitSlop` adds 7 on each side: 30 + 7 + 7 = 44, the least height
 * of the header.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    card: {
      marginTop: 12,
      marginHorizontal: 10,
      borderRadius: 8,
      backgroundColor: appTheme.vhBgContainer,
    },
    header: {
      minHeight: 44,
      flexDirection: 'row',
      alignItems: 'center',
      paddingLeft: 15,
      paddingRight: 8,
    },
    titles: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingVertical: 8 },
    icon: { width: 15, height: 15, marginRight: 6 },
    title: { flexShrink: 1, fontSize: 17, fontWeight: 'bold', color: appTheme.vhTextTitle },
    tag: {
      marginLeft: 8,
      paddingHorizontal: 6,
      paddingVertical: 2,
      borderRadius: 4,
      backgroundColor: appTheme.vhBgLayout,
    },
    tagText: { fontSize: 12, color: appTheme.vhBrandNomarl },
    toggle: { width: 30, height: 30, alignItems: 'center', justifyContent: 'center' },
  }),
)
