/*
 * Opens the temperature history of a panel's bus bar, directly or after a choice among its
 * sensors.
 */
import type { BusSensor } from '@/app/assets/data/slices/busSensors'
import { openHistory } from '@/app/assets/history/openHistory'
import { AssetInfoSingleSelect } from '@/app/ui/lists/AssetInfoSingleSelect'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'

const TITLE = '母排温度'

/** The history service draws one sensor at a time: the user picks one where there are several. */
export function openBusHistory(navigation: Navigation, sensors: readonly BusSensor[]): void {
  // A history is asked for by tag, so sensors without one are dropped before they are counted: of
  // three with one untagged, two are offered.
  const known = sensors.filter(({ tagId }) => tagId !== undefined)
  const show = (sensor: BusSensor | undefined) =>
    sensor?.tagId !== undefined &&
    openHistory(navigation, { tagId: sensor.tagId, unit: sensor.unit, name: sensor.title })

  // With no sensor left, show gets undefined and nothing opens.
  if (known.length < 2) return void show(known[0])
  pushScene(navigation, {
    id: 'bus_sensors',
    component: AssetInfoSingleSelect,
    passProps: {
      title: TITLE,
      dataList: known.map(({ title }) => title),
      onSelect: (title: string) => show(known.find(sensor => sensor.title === title)),
    },
  })
}
