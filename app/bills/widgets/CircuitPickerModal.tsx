import { useCallback, useState } from 'react'
import { FlatList, ScrollView, StyleSheet, View } from 'react-native'
import { sameId } from '@/app/core/common/id'
import type { SubstationCircuit } from '@/app/bills/data/billRecords'
import type { SubstationRoom } from '@/app/bills/data/billLists'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { NoContent } from '@/app/ui/widgets/NoContent'
import { BillSheet } from './BillSheet'
import { circuitText } from './circuitText'
import type { Source } from './ListSelectModal'
import { SheetRow } from './SheetRow'

type Props = {
  readonly title: string
  readonly assets: readonly SubstationRoom[]
  readonly source?: Source
  /** What is ticked, where any number of circuits can be. */
  readonly select?: readonly SubstationCircuit[]
  /** With `select`: everything ticked after a tap, whether the circuit was ticked before, and it. */
  readonly onMultiSelect?: (
    selection: readonly SubstationCircuit[],
    wasSelected: boolean,
    circuit: SubstationCircuit,
  ) => void
  readonly onClickAsset?: (room: SubstationRoom, circuit: SubstationCircuit) => void
  readonly onCancel: () => void
}

const HEIGHT = 600
const NO_CIRCUITS: readonly SubstationCircuit[] = []

/** The circuits of a substation by room. It lives for one choice: its owner draws it to open it. */
export function CircuitPickerModal(props: Props) {
  const { title, assets, source, onMultiSelect, onClickAsset, onCancel } = props
  const [place, setPlace] = useState(0)
  const [selection, setSelection] = useState(props.select ?? NO_CIRCUITS)
  const room = assets[place]
  const circuits = room?.children ?? NO_CIRCUITS
  const isSelected = useCallback(
    ({ id }: SubstationCircuit) => selection.some(other => sameId(other.id, id)),
    [selection],
  )

  const press = useCallback(
    (index: number) => {
      const circuit = circuits[index]!
      if (!onMultiSelect) return onClickAsset?.(room!, circuit)
      const wasSelected = isSelected(circuit)
      const next = wasSelected
        ? selection.filter(({ id }) => !sameId(id, circuit.id))
        : [...selection, circuit]
      setSelection(next)
      onMultiSelect(next, wasSelected, circuit)
    },
    [circuits, isSelected, onClickAsset, onMultiSelect, room, selection],
  )

  return (
    <BillSheet title={title} maxHeight={HEIGHT} onCancel={onCancel}>
      <View style={styles.body}>
        {assets.length > 1 && (
          <ScrollView style={styles.rooms}>
            {assets.map(({ id, name }, index) => (
              <SheetRow
                key={String(id)}
                text={name}
                index={index}
                isGreen={index === place}
                onPress={setPlace}
              />
            ))}
          </ScrollView>
        )}
        <FlatList
          testID="bills.circuits"
          style={styles.circuits}
          contentContainerStyle={styles.content}
          data={circuits}
          extraData={selection}
          keyExtractor={({ id }) => String(id)}
          ListEmptyComponent={
            <NoContent status={source?.status ?? 'ready'} onRetry={() => void source?.reload()} />
          }
          renderItem={({ item, index }) => (
            <SheetRow
              text={circuitText(item)}
              index={index}
              isMarked={onMultiSelect && isSelected(item)}
              onPress={press}
            />
          )}
        />
      </View>
    </BillSheet>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    body: { height: 400, flexShrink: 1, flexDirection: 'row' },
    rooms: {
      flex: 1,
      borderRightWidth: StyleSheet.hairlineWidth,
      borderRightColor: appTheme.vhBorderBase,
    },
    circuits: { flex: 2 },
    content: { flexGrow: 1 },
  }),
)
