/*
 * Draws one gallery entry as a card, with its name and purpose above whatever its `states`
 * function returns. The function is called in each render of the card, so elements are made afresh
 * instead of being kept in the entry.
 */
import { isValidElement } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import type { Entry } from './entry'

/** The states reach from edge to edge, as bars and rows do on a phone. */
export function EntryCard({ name, about, states }: Entry) {
  // Two forms are possible: a single element is drawn without a caption, while `{ active: …,
  // resolved: … }` becomes two blocks in that order, each key serving as caption and React key.
  const drawn = states()
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Text role="heading" style={styles.name}>
          {name}
        </Text>
        <Text style={styles.about}>{about}</Text>
      </View>
      {isValidElement(drawn) ? (
        <View style={styles.only}>{drawn}</View>
      ) : (
        Object.entries(drawn).map(([state, drawing]) => (
          <View key={state}>
            <Text style={styles.state}>{state}</Text>
            {drawing}
          </View>
        ))
      )}
    </View>
  )
}

/**
 * Built in a function because a colour read once at load would stay light in the dark.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    card: { paddingBottom: 16, backgroundColor: appTheme.vhBgContainer },
    head: { padding: 16, paddingBottom: 4, gap: 4 },
    name: { fontSize: 17, fontWeight: 'bold', color: appTheme.vhTextTitle },
    about: { fontSize: 13, lineHeight: 18, color: appTheme.vhTextSecondary },
    only: { marginTop: 12 },
    state: {
      marginTop: 16,
      marginBottom: 6,
      marginHorizontal: 16,
      fontSize: 12,
      color: appTheme.vhTextSecondary,
    },
  }),
)
