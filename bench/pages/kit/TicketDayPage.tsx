import { useCallback, useState } from 'react'
import { Pressable, ScrollView, SectionList, StyleSheet, Text, View } from 'react-native'
import { TicketHead } from '@/modules/abnormal-ticket/detail/TicketHead'
import { sectionsOf } from '@/modules/abnormal-ticket/list/sections'
import { TicketSections } from '@/modules/abnormal-ticket/list/TicketSections'
import type { AbnormalTicket } from '@/modules/abnormal-ticket/records/records'

const TICKETS = 1000
const STATES = [10, 20, 30, 50]

const dayOf = (day: number): readonly AbnormalTicket[] =>
  Array.from({ length: TICKETS }, (_, index) => ({
    id: `${day}${String(index).padStart(16, '0')}`,
    title: `${day} 日 ${index + 1} 号馈线柜巡检`,
    ticketType: 4,
    ticketState: STATES[Math.floor((index / TICKETS) * STATES.length)]!,
    startTime: `2026-03-0${day} 08:00:00`,
    endTime: `2026-03-0${day} 18:00:00`,
    locationInfo: '临港精密制造有限公司/二号厂房',
    content: '合闸指示灯不亮，更换同型号指示灯并试验。',
    executors: [{ userId: 31, userName: '张伟' }],
    assets: [{ assetId: index, assetName: `AA${index} 馈线柜`, locationName: '二号厂房' }],
  }))
const DAYS = [dayOf(1), dayOf(2)] as const
const nothing = () => {}

type Open = (ticket: AbnormalTicket) => void

/** The same rows with nothing but their texts. */
const BareList = ({ tickets, onOpen }: { tickets: readonly AbnormalTicket[]; onOpen: Open }) => (
  <SectionList
    testID="tickets.list"
    sections={sectionsOf(tickets).map(section => ({ ...section, data: section.tickets }))}
    keyExtractor={ticket => ticket.id}
    renderSectionHeader={({ section }) => <Text>{section.title}</Text>}
    renderItem={({ item }) => (
      <Pressable testID={`tickets.row.${item.id}`} style={styles.row} onPress={() => onOpen(item)}>
        <Text>{item.title}</Text>
        <Text>{item.startTime}</Text>
        <Text>{item.locationInfo}</Text>
      </Pressable>
    )}
  />
)

/** Two days of 1,000 tickets, and what opens of one, as the app shows them or as plain texts. */
export function TicketDayPage({ isBare }: { readonly isBare: boolean }) {
  const [day, setDay] = useState<0 | 1>(0)
  const [opened, setOpened] = useState<AbnormalTicket | null>(null)
  const open = useCallback<Open>(ticket => setOpened(ticket), [])
  const tickets = DAYS[day]
  return (
    <View style={styles.page}>
      <Pressable testID="switch" style={styles.switch} onPress={() => setDay(day === 0 ? 1 : 0)} />
      {isBare ? (
        <BareList tickets={tickets} onOpen={open} />
      ) : (
        <TicketSections
          tickets={tickets}
          refreshing={false}
          onRefresh={nothing}
          onRowClick={open}
        />
      )}
      {opened && (
        <ScrollView testID="opened" style={[StyleSheet.absoluteFill, styles.opened]}>
          {isBare ? <Text>{opened.content}</Text> : <TicketHead ticket={opened} />}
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
