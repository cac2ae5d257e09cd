/*
 * Draws the content of one item of the bill according to the `look` it is given, from a plain dash
 * to text, boxes, signatures, stamps and chips. The text comes from `textOf`, which reads the bill
 * itself, so nothing is stored here. Where a tap is allowed, `tappable` wraps the content and
 * reports the item through `onTap`; typed text and removed chips go out through `onEdit` instead.
 * A few looks also depend on `state`, which decides whether something already filled in can still
 * be tapped.
 */
import type { ReactNode } from 'react'
import { Image, Pressable, StyleSheet, View, type ViewStyle } from 'react-native'
import type { WorkBill } from '@/app/bills/data/workBill'
import { circuitText } from '@/app/bills/widgets/circuitText'
import { NetworkImage } from '@/app/media/cache/NetworkImage'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { isSignedHere, type ItemState } from '../itemStates'
import { crewOf, isFilled, jobBillKeys, valueAt, type ItemKey } from '../jobBillKeys'
import { CircuitChips, CrewChips } from './Chips'
import type { ItemProps } from './WorkItem'
import { WrittenText } from './WrittenText'

/**
 * The caller works out `look`; this component only obeys it.
 */
type Props = ItemProps & { readonly look: ItemState }

/**
 * Whatever differs from this, an undefined result included, gets the text 不合格 and the reject
 * stamp. `textOf` and `Result` both compare with it, so text and stamp agree.
 */
const PASSED = 2

/**
 * The head count and the names come from the same crew list, so they cannot disagree: two names
 * give "2" and both names joined by 、, an empty crew gives "0" and an empty text. In the default
 * case `??` turns only null and undefined into an empty text; a stored 0 is still shown as "0".
 */
function textOf(bill: WorkBill, name: ItemKey): string {
  switch (name) {
    case 'RS':
      return String(crewOf(bill).length)
    case 'GZBYY':
      return crewOf(bill).join('、')
    case 'ASSETS':
      return (bill.circuitHierarchyName ?? []).map(circuitText).join('、')
    case 'JX_RESULT':
      return bill.executionResult === PASSED ? '合格' : '不合格'
    default:
      return String(valueAt(bill, jobBillKeys[name]) ?? '')
  }
}

/**
 * Text and stamp say the same thing, so the image is hidden from screen readers.
 */
const Result = ({ bill }: { readonly bill: WorkBill }) => (
  <View style={styles.result}>
    <PlainText style={styles.text}>{textOf(bill, 'JX_RESULT')}</PlainText>
    <Image
      source={
        bill.executionResult === PASSED
          ? require('@/app/images/bill/stamp_complete.png')
          : require('@/app/images/bill/stamp_reject.png')
      }
      style={styles.stamp}
      accessible={false}
    />
  </View>
)

/**
 * `storageKey` is the text stored for the item, used as the name of the image to load. The white
 * ground is fixed rather than themed, as dark strokes would be lost on a dark one.
 */
const Signature = ({ storageKey }: { readonly storageKey: string }) => (
  // Signatures are black, by night too.
  <View style={styles.signature}>
    <NetworkImage
      name={storageKey}
      width={120}
      height={40}
      resizeMode="contain"
      defaultSource={require('@/app/images/building_default/building.png')}
    />
  </View>
)

/** What stands in the place of an item, and what a tap on it does. */
export function ItemContent({ name, label, look, bill, state, onTap, onEdit }: Props) {
  // Empty as long as the item is not filled, so that `value || HINTS[look]` below falls back to
  // the hint.
  const value = isFilled(bill, name) ? textOf(bill, name) : ''
  // Screen readers get the label and then the value, or the hint when there is no value. For a
  // signed item the value is a storage key, which means nothing when read aloud, so the hint is
  // used there too.
  const tappable = (children: ReactNode, style?: ViewStyle) => (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${label} ${value && look !== 'ITEM_SIGNED' ? value : (HINTS[look] ?? '')}`}
      hitSlop={4}
      style={({ pressed }) => [style, pressed && styles.pressed]}
      onPress={() => onTap(name, label)}
    >
      {children}
    </Pressable>
  )

  switch (look) {
    case 'ITEM_NONE':
      return <PlainText style={[styles.text, styles.pale]}>-</PlainText>
    case 'ITEM_TEXT':
      return <PlainText style={styles.text}>{textOf(bill, name)}</PlainText>
    case 'ITEM_SELECT':
      return tappable(
        <PlainText style={[styles.text, styles.grey]}>{value || HINTS[look]}</PlainText>,
        styles.box,
      )
    // Both locked looks are drawn alike and take no taps; they differ only in the hint, which
    // tells whether the item will be chosen or typed.
    case 'ITEM_LOCKED':
    case 'ITEM_LOCKED_INPUT':
      return (
        <View style={[styles.box, styles.locked]}>
          <PlainText style={[styles.text, styles.pale]}>{value || HINTS[look]}</PlainText>
        </View>
      )
    case 'ITEM_INPUT':
      return <WrittenText {...{ name, label, value, onEdit }} />
    case 'ITEM_SIGN':
      return tappable(
        <PlainText style={[styles.text, styles.green]}>{HINTS[look]}</PlainText>,
        styles.sign,
      )
    // Cannot be tapped in either case: a signature is shown if there is one, otherwise the pale
    // hint.
    case 'ITEM_SIGN_LATER':
      return value ? (
        <Signature storageKey={value} />
      ) : (
        <PlainText style={[styles.text, styles.pale]}>{HINTS[look]}</PlainText>
      )
    // A signature can be tapped again only while `isSignedHere` holds for this item and state;
    // otherwise it is just a picture.
    case 'ITEM_SIGNED': {
      const signature = <Signature storageKey={value} />
      return isSignedHere(name, state, bill) ? tappable(signature) : signature
    }
    // The result can be changed by a tap only in `ORDER_DOING`; in other states the same view is
    // shown without a button around it.
    case 'ITEM_RESULT':
      return state === 'ORDER_DOING' ? tappable(<Result bill={bill} />) : <Result bill={bill} />
    case 'ITEM_CIRCUITS':
      // Adding takes the same `onTap` path as an ordinary select, while removing a chip goes
      // straight to `onEdit`.
      return <CircuitChips {...{ bill, onEdit }} onAdd={() => onTap(name, label)} />
    case 'ITEM_CREW':
      return <CrewChips {...{ bill, onEdit }} onAdd={() => onTap(name, label)} />
  }
}

/**
 * Partial, because some looks have no hint. Code that may meet such a look, as `tappable` does
 * with the result, needs its own fallback, or "undefined" would be read aloud.
 */
const HINTS: Partial<Record<ItemState, string>> = {
  ITEM_SELECT: '请选择',
  ITEM_LOCKED: '请选择',
  ITEM_LOCKED_INPUT: '请输入',
  ITEM_SIGN: '点击签名',
  ITEM_SIGN_LATER: '点击签名',
  ITEM_SIGNED: '点击签名',
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    text: { ...textRoles.body, color: appTheme.vhTextTitle },
    grey: { color: appTheme.vhTextPrimary },
    pale: { color: appTheme.vhTextDisabled },
    green: { color: appTheme.vhBrandNomarl },
    box: {
      minHeight: 36,
      justifyContent: 'center',
      paddingVertical: 4,
      paddingHorizontal: 6,
      borderWidth: 1,
      borderColor: appTheme.vhBorderBase,
    },
    locked: { backgroundColor: appTheme.vhBgLayout },
    pressed: { opacity: 0.5 },
    sign: { minHeight: 40, justifyContent: 'center' },
    signature: { alignSelf: 'flex-start', backgroundColor: 'white' },
    result: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 16 },
    stamp: { width: 72, height: 72 },
  }),
)
