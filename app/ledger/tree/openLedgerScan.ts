import { openScanner } from '@/app/media/scanner/openScanner'
import { isRecord, parseJson } from '@/app/core/common/json'
import type { HierarchyNode } from '@/app/core/session/commonSlice'
import { localStr } from '@/app/core/texts/localization'
import { openLedgerNode } from '@/app/ledger/openLedgerNode'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import type { Navigation } from '@/app/ui/scene/scene'
import { afterInteractions } from '@/platform/afterInteractions'

type Nodes = readonly HierarchyNode[]

/** The node that a code names, if the user may open it. The number 12 is not the text "12". */
export function nodeOfCode(code: string, nodes: Nodes): HierarchyNode | undefined {
  const label = parseJson(code)
  const id = isRecord(label) ? label.DeviceId : undefined
  return nodes.find(node => node.id === id && node.privilege)
}

/**
 * Opens the devices whose codes are scanned. The scanner stays open below them, and the nodes may
 * still load when it opens.
 */
export function openLedgerScan(navigation: Navigation, nodesNow: () => Nodes): void {
  let isRefusing = false
  const refuse = () => {
    isRefusing = true
    afterInteractions(() =>
      modalAlert.alert(
        localStr('lang_asset_identify_fail'),
        localStr('lang_asset_invalid_qrcode'),
        [{ text: localStr('lang_asset_alert_know'), onPress: () => (isRefusing = false) }],
      ),
    )
  }
  openScanner(navigation, 'scan_from_device_list', {
    scanText: '',
    pushToComponent: openLedgerNode,
    scanResult(code) {
      if (isRefusing) return true
      const nodes = nodesNow()
      const node = nodeOfCode(code, nodes)
      if (node) openLedgerNode(navigation, node, nodes, true)
      else refuse()
      return node !== undefined
    },
  })
}
