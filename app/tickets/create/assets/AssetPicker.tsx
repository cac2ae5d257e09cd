import { useCallback, useMemo, useState } from 'react'
import { FlatList, StyleSheet } from 'react-native'
import type { Id } from '@/app/core/common/id'
import type { HierarchyNode } from '@/app/core/session/commonSlice'
import { localStr } from '@/app/core/texts/localization'
import { useSearchText } from '@/app/ui/lists/useSearchText'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { useHandOver } from '@/app/ui/scene/useHandOver'
import { appTheme } from '@/app/ui/theme/appTheme'
import { EmptyView } from '@/app/ui/widgets/EmptyView'
import { SearchBar } from '@/app/ui/widgets/SearchBar'
import { AssetPickerRow } from './AssetPickerRow'
import { isDevice, rowsBelow, searchRows, type AssetRow } from './assetRows'

export type AssetPickerInputs = {
  readonly siteId: Id
  /** The customer's hierarchy, or as much of it as is known. */
  readonly nodes: readonly HierarchyNode[]
  /** The assets that are ticked at first. */
  readonly chosen: readonly Id[]
  /** Gets what is ticked, by its numbers. */
  readonly onSubmit: (assets: readonly HierarchyNode[]) => void
}

type Chosen = ReadonlyMap<string, HierarchyNode>

const keyOf = ({ id }: HierarchyNode) => String(id)
const among = (ids: readonly Id[]) => {
  const wanted = new Set(ids.map(String))
  return (node: HierarchyNode) => wanted.has(keyOf(node))
}

/** Ticks the devices of a site that a work order is about. */
export function AssetPicker({ siteId, nodes, onSubmit, ...props }: SceneProps & AssetPickerInputs) {
  const { navigation, route } = props
  const [start] = useState<Chosen>(
    () => new Map(nodes.filter(among(props.chosen)).map(node => [keyOf(node), node])),
  )
  const [chosen, setChosen] = useState(start)
  const toggle = useCallback(({ node }: AssetRow) => {
    setChosen(before => {
      const others = new Map(before)
      return others.delete(keyOf(node)) ? others : others.set(keyOf(node), node)
    })
  }, [])

  const { search, searchBar } = useSearchText()
  const rows = useMemo(() => rowsBelow(siteId, nodes), [siteId, nodes])
  const shown = useMemo(() => searchRows(rows, search), [rows, search])

  const submit = useHandOver()(() =>
    onSubmit([...chosen.values()].sort((one, other) => one.id - other.id)),
  )
  return (
    <Screen
      navigation={navigation}
      route={route}
      title={localStr('lang_ticket_select_asset_range')}
      actions={[
        {
          label: localStr('lang_toolbar_submit'),
          onPress: submit,
          isDisabled: chosen.size === 0,
          testID: 'assets.submit',
        },
      ]}
    >
      <SearchBar
        {...searchBar}
        hint={localStr('lang_asset_search_tip')}
        cancelText={localStr('lang_alarm_time_picker_cancel')}
        style={{ backgroundColor: appTheme.vhBgContainer }}
      />
      <FlatList
        testID="assets.list"
        data={shown}
        keyExtractor={({ node }) => keyOf(node)}
        renderItem={({ item }) => (
          <AssetPickerRow
            row={item}
            isChosen={chosen.has(keyOf(item.node))}
            // Older work orders may be about a place, which has to come out again.
            canTick={isDevice(item.node) || start.has(keyOf(item.node))}
            onPress={toggle}
          />
        )}
        extraData={chosen}
        ListEmptyComponent={<EmptyView />}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.list}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({ list: { flexGrow: 1 } })
