/*
 * Checks that the `work` key of a save depends on the node's id and not on the values entered.
 */
import { updateLogbookDevice } from './deviceActions'
import { savePanelEnv } from './panelActions'

const VALUES = { InpanelTemperature: 31, InpanelHumidity: 40, BusLineTemperature: 45 }

test('a save waits for the last one of the same node, whatever was entered', () => {
  const save = (PanelId: number, InpanelDustDegree: string) =>
    savePanelEnv({ ...VALUES, PanelId, InpanelDustDegree }).work
  expect(save(7, '0.4')).toBe(save(7, '0.5'))
  // Ids 7 and 8 give different addresses, hence different keys.
  expect(save(7, '0.4')).not.toBe(save(8, '0.4'))
  expect(updateLogbookDevice(7, 'Fan').work).toBe(updateLogbookDevice(7, 'Pump').work)
})
