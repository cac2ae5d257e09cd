/*
 * Draws a search field with a clear button that comes and goes, and a scan button beside it. The
 * text belongs to the owner: typing goes out through `onSearchTextChange` and comes back as
 * `value`. The one state kept here is whether a search is under way; focus sets it, and a submit
 * or a clear ends it. The clear button depends on that state and not on the text, so it also shows
 * over an empty field.
 */
import { useState, type Ref } from 'react'
import { Image, StyleSheet, TouchableOpacity, View, type TextInput } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { amStyleProxy, appTheme, isDarkMode } from '@/app/ui/theme/appTheme'
import { PlainTextInput } from './PlainTextInput'

type Props = {
  /** The owner keeps the text and passes it back after each change. */
  readonly value?: string
  /**
   * Also the field's name for screen readers; when missing or empty, a general search label takes
   * that place.
   */
  readonly placeholder?: string
  readonly onSearchTextChange?: (text: string) => void
  readonly onPressSearch?: () => void
  /**
   * The owner must empty `value` here; the bar only hides its clear button.
   */
  readonly onPressClear?: () => void
  /**
   * The owner opens the scanner and puts the result into `value`.
   */
  readonly onPressScan?: () => void
  readonly isHiddenScan?: boolean
  /**
   * Stops typing only; the scan button still works.
   */
  readonly isDisables?: boolean
  readonly textInputRef?: Ref<TextInput>
}

/**
 * Each path is written out because the bundler resolves `require` while building and can't follow
 * a computed name.
 */
const PICTURES = {
  search: require('@/app/images/ovrum/searchBar/search.png'),
  searchDark: require('@/app/images/ovrum/searchBar/search_dark.png'),
  scan: require('@/app/images/ovrum/searchBar/scan.png'),
  scanDark: require('@/app/images/ovrum/searchBar/scan_dark.png'),
  clear: require('@/app/images/ovrum/searchBar/clear.png'),
}

/** A search field with a button that scans a code instead. */
export function ScanSearchBar({
  value,
  placeholder,
  onSearchTextChange,
  onPressSearch,
  onPressClear,
  onPressScan,
  isHiddenScan,
  isDisables,
  textInputRef,
}: Props) {
  // Leaving the field by a tap elsewhere is still searching: the clear button stays.
  const [isSearching, setSearching] = useState(false)
  // Asked at each drawing. Only the search and scan pictures have a dark twin.
  const isDark = isDarkMode()

  // Runs on the keyboard's search key. The text is not handed over, as the owner has it already.
  const search = () => {
    setSearching(false)
    onPressSearch?.()
  }
  // The button goes at once, whatever the owner does, and returns with the next focus event.
  const clear = () => {
    setSearching(false)
    onPressClear?.()
  }

  return (
    <View style={styles.row}>
      <View style={styles.field}>
        <Image source={isDark ? PICTURES.searchDark : PICTURES.search} style={styles.picture} />
        <PlainTextInput
          ref={textInputRef}
          testID="scanSearch.input"
          role="searchbox"
          hitSlop={{ top: 3, bottom: 3 }}
          accessibilityLabel={placeholder || localStr('app_search')}
          value={value}
          placeholder={placeholder}
          placeholderTextColor={appTheme.vhTextDisabled}
          keyboardType="web-search"
          returnKeyType="search"
          editable={!isDisables}
          onFocus={() => setSearching(true)}
          onChangeText={onSearchTextChange}
          onSubmitEditing={search}
          style={styles.input}
        />
        {isSearching ? (
          <TouchableOpacity
            testID="scanSearch.clear"
            accessibilityRole="button"
            accessibilityLabel={localStr('app_clear')}
            hitSlop={{ top: 3, bottom: 3, left: 15, right: 3 }}
            onPress={clear}
            style={styles.clear}
          >
            <Image source={PICTURES.clear} />
          </TouchableOpacity>
        ) : null}
        {isHiddenScan ? null : (
          <>
            <View style={styles.divider} />
            <TouchableOpacity
              testID="scanSearch.scan"
              accessibilityRole="button"
              accessibilityLabel={localStr('app_scan')}
              hitSlop={{ top: 3, bottom: 3, left: 3, right: 15 }}
              onPress={() => onPressScan?.()}
              style={styles.scan}
            >
              <Image source={isDark ? PICTURES.scanDark : PICTURES.scan} style={styles.picture} />
            </TouchableOpacity>
          </>
        )}
      </View>
    </View>
  )
}

/**
 * The field is at least 38 high and its buttons stretch to that; hit slop of 3 above and below
 * asks for 38 + 3 + 3 = 44 to touch. The scan button's slop of 15 on the right matches the field's
 * padding. `minWidth: 0` lets the input shrink in a browser, so that the buttons keep their place.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: {
      minHeight: 48,
      paddingHorizontal: 12,
      justifyContent: 'flex-end',
      backgroundColor: appTheme.vhBgContainer,
    },
    field: {
      minHeight: 38,
      paddingHorizontal: 15,
      flexDirection: 'row',
      alignItems: 'center',
      borderRadius: 6,
      backgroundColor: appTheme.vhFill3,
    },
    picture: { width: 16, height: 16 },
    input: {
      flex: 1,
      minWidth: 0,
      alignSelf: 'stretch',
      marginLeft: 12,
      paddingVertical: 0,
      borderRadius: 6,
      fontSize: 14,
      color: appTheme.vhTextPrimary,
    },
    clear: { alignSelf: 'stretch', justifyContent: 'center', paddingHorizontal: 5 },
    divider: { width: 1, height: 20, backgroundColor: appTheme.vhBorderBase },
    scan: { alignSelf: 'stretch', justifyContent: 'center', paddingLeft: 10 },
  }),
)
