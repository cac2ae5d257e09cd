/*
 * Fetches a day's tickets at a press, groups them with the app's own sectionsOf and lists three
 * texts for each. SectionList reads its rows from a field named data, so each section's tickets
 * are passed on under that name. Pressing a row lays the ticket's content over the list.
 */
import { useState } from 'react'
import { Pressable, ScrollView, SectionList, StyleSheet, Text, View } from 'react-native'
import { sectionsOf } from '@/modules/abnormal-ticket/list/sections'
import type { AbnormalTicket } from '@/app/offline/records/abnormalTicketRecords'

/** Where the bench has laid the service's answer. */
type Answer = { readonly dayAddress: string }

async function loadDay(): Promise<readonly AbnormalTicket[]> {
  // The address is read from the global object at each press, not at load, so it has to be set
  // before the first press. The cast only tells the compiler about that field.
  const reply = await fetch((globalThis as unknown as Answer).dayAddress)
  return ((await reply.json()) as { data: readonly AbnormalTicket[] }).data
}

/** The least that could stand in the place of the ticket tab: a day's tickets as plain texts. */
export function TicketDayPage() {
  const [tickets, setTickets] = useState<readonly AbnormalTicket[]>([])
  // Nothing sets this back to null: another row may replace the ticket, but the layer stays.
  const [opened, setOpened] = useState<AbnormalTicket | null>(null)
  return (
    <View style={styles.page}>
      <Pressable
        testID="switch"
        style={styles.switch}
        onPress={() => void loadDay().then(setTickets)}
      />
      <SectionList
        testID="tickets.list"
        sections={sectionsOf(tickets).map(section => ({ ...section, data: section.tickets }))}
        keyExtractor={ticket => ticket.id}
        renderSectionHeader={({ section }) => <Text>{section.title}</Text>}
        renderItem={({ item }) => (
          <Pressable
            testID={`tickets.row.${item.id}`}
            style={styles.row}
            onPress={() => setOpened(item)}
          >
            <Text>{item.title}</Text>
            <Text>{item.startTime}</Text>
            <Text>{item.assets?.[0]?.locationName}</Text>
          </Pressable>
        )}
      />
      {opened && (
        <ScrollView testID="ticket.page" style={[StyleSheet.absoluteFill, styles.opened]}>
          <Text>{opened.content}</Text>
        </ScrollView>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  switch: { height: 44 },
  row: { height: 121 },
  opened: { backgroundColor: 'white' },
})
