import type { Id } from '@/app/core/common/id'
import type { HierarchyNode } from '@/app/core/session/commonSlice'
import type { AssetEntry } from '@/app/tickets/data/formRecords'

type Nodes = readonly HierarchyNode[]
export type Site = Pick<HierarchyNode, 'name' | 'templateId'> & { readonly id: Id }

const isSite = ({ labels }: HierarchyNode): boolean => Boolean(labels?.join('').includes('site'))

/** The sites where the user may create work orders. */
export const sitesToChoose = (nodes: Nodes): Nodes =>
  nodes.filter(node => node.privilege && isSite(node))

/** An asset as work orders name it, with the site where it stands. */
export const assetAt = (site: Site | undefined, asset: Site): AssetEntry => ({
  assetName: asset.name ?? undefined,
  assetId: asset.id,
  assetType: asset.templateId,
  locationType: site?.templateId,
  locationId: site?.id,
  locationName: site?.name ?? undefined,
})

/** Finds the site that a node belongs to, or is. */
function siteFinder(byId: ReadonlyMap<string, HierarchyNode>) {
  return (start: HierarchyNode): HierarchyNode | undefined => {
    let node: HierarchyNode | undefined = start
    // A list whose parents run in a circle ends, too.
    for (let height = 0; node && height < byId.size; height += 1) {
      if (isSite(node)) return node
      node = byId.get(String(node.parentId))
    }
    return undefined
  }
}

/** Completes the assets of a plan or an older work order, which come without their places. */
export function placeAssets(assets: readonly AssetEntry[], nodes: Nodes): readonly AssetEntry[] {
  if (assets.every(({ locationId }) => locationId !== undefined)) return assets
  const byId = new Map(nodes.map(node => [String(node.id), node]))
  const siteOf = siteFinder(byId)
  return assets.map(asset => {
    const node = byId.get(String(asset.assetId))
    return node ? { ...assetAt(siteOf(node), node), assetName: asset.assetName } : asset
  })
}
