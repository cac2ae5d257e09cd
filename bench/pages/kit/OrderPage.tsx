/*
 * Shows a long inspection and a long repair, one at a time, in the app's own views or in plain
 * lists. The app's views get what they expect around them: a store, a scene with a navigation that
 * does nothing, and a host for overlays. The inspection is passed in directly, while the repair is
 * first written to the ticket cache and then read from there by its id.
 */
import { useEffect, useState } from 'react'
import { Button, FlatList, StyleSheet, Text, TextInput, View } from 'react-native'
import { Provider } from 'react-redux'
import { privilege } from '@/app/core/session/privilege'
import { configureStore } from '@/app/shell/store/configureStore'
import { ticketCache } from '@/app/offline/ticketCache'
import type { InspectionSubItem, TicketLog } from '@/app/offline/records/ticketRecords'
import { WorkOrderDetail } from '@/app/tickets/detail/WorkOrderDetail'
import { InspectionTicketView } from '@/app/tickets/inspection/body/InspectionTicketView'
import { mainItemsOf } from '@/app/tickets/inspection/items/itemEdits'
import { OverlayHost } from '@/app/ui/dialogs/OverlayHost'
import { SceneContext } from '@/app/ui/scene/scene'
import { addBackListener } from '@/platform/back'
import { keepRepair, longInspection, longRepair } from './longOrders'

const nothing = () => {}
const navigation = {
  push: nothing,
  replace: nothing,
  pop: nothing,
  popToTop: nothing,
  canGoBack: () => false,
  reset: nothing,
}
const SCENE = { navigation, showSpinner: nothing, hideHud: nothing }
const SCREEN = { navigation, route: { id: 'ticket_detail' } }
/**
 * Describes an order that is loaded, online and without a failure, so the inspection view has
 * nothing to wait for. As a constant it also stays the same object at each render.
 */
const SHOWN = {
  order: longInspection,
  isOffline: false,
  isQueued: false,
  status: 'ready',
  failure: undefined,
  reload: async () => {},
  change: nothing,
} as const

/**
 * The bare list has no groups, so the checks of the main items are joined into one flat array. The
 * assertion holds because longInspection gives each main item its SubItems.
 */
const CHECKS = mainItemsOf(longInspection.InspectionContent).flatMap(({ SubItems }) => SubItems!)
/**
 * The checks have no id and their names repeat in each main item, so the position is the key. That
 * works as long as the rows are not reordered.
 */
const keyOf = (_: unknown, index: number) => String(index)

/**
 * Each check holds its own text, so typing renders one row and not the list. The text is lost if
 * the list unmounts the row.
 */
function BareCheck({ check, index }: { check: InspectionSubItem; index: number }) {
  const [text, setText] = useState(String(check.Result))
  return (
    <View style={styles.row} testID={`inspection.check.${index}`}>
      <Text>{check.Name}</Text>
      <TextInput testID={`job.reading.${index}`} value={text} onChangeText={setText} />
    </View>
  )
}

const BareChecks = () => (
  <FlatList
    testID="inspection.page"
    data={CHECKS}
    keyExtractor={keyOf}
    renderItem={({ item, index }) => <BareCheck check={item} index={index} />}
  />
)

function BareLogs() {
  const [logs, setLogs] = useState<readonly TicketLog[]>([])
  // The cache is read once, on mounting. The void makes the effect return undefined, since React
  // would take a returned promise for a cleanup function.
  useEffect(() => void ticketCache.getTicketLogsFromCache(longRepair.Id).then(setLogs), [])
  return (
    <FlatList
      testID="thread.list"
      data={logs}
      keyExtractor={keyOf}
      renderItem={({ item }) => (
        <View style={styles.row} testID={`thread.row.${item.Id}`}>
          <Text>{item.Content}</Text>
          <Text>{item.UpdateTime}</Text>
        </View>
      )}
    />
  )
}

/** Two long work orders, each at a press, as the app shows them or as plain texts and fields. */
export function OrderPage({ isBare }: { readonly isBare: boolean }) {
  // Passed as an initializer, so one store lives as long as the page.
  const [store] = useState(configureStore)
  const [shown, setShown] = useState<'checks' | 'logs' | null>(null)
  // Turns true once the repair is in the cache, and only then does the checks button appear.
  // measureOrder presses that button first, so the logs are stored before it asks for them.
  const [isKept, setKept] = useState(false)
  useEffect(() => {
    privilege.setPrivilegeCodes({ customer_display: ['2133', '2135', '10049'] })
    void keepRepair().then(() => setKept(true))
    // The browser's history is laid out for the first screen of a visit, which is seldom an order.
    return addBackListener(() => false)
  }, [])
  return (
    <Provider store={store}>
      <SceneContext value={SCENE}>
        <View style={styles.fill}>
          {isKept && <Button testID="show.checks" title="1" onPress={() => setShown('checks')} />}
          <Button testID="show.logs" title="2" onPress={() => setShown('logs')} />
          {shown === 'checks' && isBare && <BareChecks />}
          {shown === 'checks' && !isBare && (
            <InspectionTicketView
              {...SCREEN}
              order={longInspection}
              shown={SHOWN}
              onChanged={nothing}
            />
          )}
          {shown === 'logs' && isBare && <BareLogs />}
          {shown === 'logs' && !isBare && (
            <WorkOrderDetail {...SCREEN} ticketId={String(longRepair.Id)} />
          )}
        </View>
        <OverlayHost />
      </SceneContext>
    </Provider>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  row: { height: 48, flexDirection: 'row', justifyContent: 'space-between' },
})
