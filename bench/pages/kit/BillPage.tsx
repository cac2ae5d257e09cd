/*
 * Shows a long work bill once a button is pressed, either in the app's real form or as plain texts
 * with one field. The store, scene and page that the form expects are built here from constants,
 * with functions that do nothing or give fixed answers. Both forms draw from the same bill, so
 * their times can be compared.
 */
import { useState } from 'react'
import { Button, ScrollView, StyleSheet, Text, TextInput, View } from 'react-native'
import { Provider } from 'react-redux'
import type { WorkBill } from '@/app/bills/data/workBill'
import { JobBillForm } from '@/app/bills/work/JobBillForm'
import { stepText } from '@/app/bills/work/safetyMeasures'
import { configureStore } from '@/app/shell/store/configureStore'
import { OverlayHost } from '@/app/ui/dialogs/OverlayHost'
import { SceneContext } from '@/app/ui/scene/scene'

const nothing = () => {}
const navigation = {
  push: nothing,
  replace: nothing,
  pop: nothing,
  popToTop: nothing,
  canGoBack: () => false,
  reset: nothing,
}
/**
 * Made once outside the component, so the context value stays the same object and a new render of
 * the page doesn't redraw its consumers.
 */
const SCENE = { navigation, showSpinner: nothing, hideHud: nothing }
const SCREEN = { navigation, route: { id: 'BILL_JOB_ID' } }
const ISSUER = { Id: 1, PrivilegeCodes: { customer_display: ['7108'] } }

/**
 * 100 steps in groups of 5 make 20 groups: the step at index 7 has the order number 8 and falls in
 * group 2.
 */
const [STEPS, IN_GROUP] = [100, 5]
const CIRCUIT = { id: 4, name: '1#变压器回路', serialNumber: 'AH4' }

/** The whole substation is maintained at once. */
const steps = Array.from({ length: STEPS }, (_, index) => ({
  orderNumber: index + 1,
  stepGroup: `第${Math.floor(index / IN_GROUP) + 1}段母线应断开的断路器`,
  action: '断开',
  content: '真空断路器，并拉出断路器手车至检修位置',
  circuitHierarchyId: [CIRCUIT.id],
  circuitHierarchyName: [CIRCUIT],
}))
const BILL: WorkBill = {
  workContent: '全站检修',
  circuitHierarchyName: [CIRCUIT],
  safetyMeasure: { safetyMeasureItems: steps },
}

/**
 * Already 'ready', so the form has nothing to wait for. A change resolves to 'failed' and latest()
 * keeps returning the same bill, whatever is typed.
 */
const PAGE = {
  bill: BILL,
  status: 'ready',
  reload: async () => {},
  change: async () => 'failed' as const,
  confirm: async () => undefined,
  latest: () => BILL,
  isWriting: false,
} as const

/**
 * The text is state of this component, so each key also goes through all the steps again.
 */
function BareBill() {
  const [text, setText] = useState(BILL.workContent)
  return (
    <ScrollView>
      <TextInput testID="bills.work.GZNR" value={text} onChangeText={setText} />
      {steps.map((step, index) => (
        <Text key={index} testID={`bills.measure.${index}`}>
          {stepText(step, index + 1)}
        </Text>
      ))}
    </ScrollView>
  )
}

/** A work bill with 100 steps, at a press: as its issuer writes it, or as plain texts and a field. */
export function BillPage({ isBare }: { readonly isBare: boolean }) {
  // The initializer runs once per mount, and the user is in the store before anything below
  // renders.
  const [store] = useState(() => {
    const made = configureStore()
    made.dispatch({ type: 'USER_SUCCESS', response: ISSUER })
    return made
  })
  // The store and the providers are already up when the button is pressed, so opening covers the
  // bill alone.
  const [isShown, setShown] = useState(false)
  return (
    <Provider store={store}>
      <SceneContext value={SCENE}>
        <View style={styles.fill}>
          <Button testID="show.bill" title="1" onPress={() => setShown(true)} />
          {isShown && (isBare ? <BareBill /> : <JobBillForm {...SCREEN} page={PAGE} bill={BILL} />)}
        </View>
        <OverlayHost />
      </SceneContext>
    </Provider>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
