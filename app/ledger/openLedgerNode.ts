/*
 * Opens a node of the hierarchy on the device screen or the asset screen, as its templateType
 * says. The location is built from the parent upwards, so the node's own name is not in it;
 * isFromScan reaches the device screen alone.
 */
import { locationFinder } from '@/app/core/common/locationPath'
import type { HierarchyNode } from '@/app/core/session/commonSlice'
import type { Navigation } from '@/app/ui/scene/scene'
import { openAsset } from './asset/openAsset'
import { openDevice } from './device/openDevice'

const DEVICE = '设备'

/** Shows what the ledger says of a node; `nodes` are all of its hierarchy. */
export function openLedgerNode(
  navigation: Navigation,
  node: HierarchyNode,
  nodes: readonly HierarchyNode[],
  isFromScan = false,
): void {
  const inputs = {
    id: node.id,
    name: node.name ?? undefined,
    location: locationFinder(nodes)(node.parentId).join('/'),
  }
  if (node.templateType === DEVICE)
    openDevice(navigation, { ...inputs, typeId: node.templateId, isFromScan })
  else openAsset(navigation, inputs)
}
