import { sameId, type Id } from '@/app/core/common/id'
import { pathFinder } from '@/app/core/common/locationPath'
import type { HierarchyNode } from '@/app/core/session/commonSlice'
import type { AssetEntry, TicketForm } from '@/app/tickets/data/formRecords'
import type { TicketSubject } from './ticketSubject'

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

/** Completes the assets of a plan or an older work order, which come without their places. */
export function placeAssets(assets: readonly AssetEntry[], nodes: Nodes): readonly AssetEntry[] {
  const pathTo = pathFinder(nodes)
  return assets.map(asset => {
    const path = asset.locationId === undefined ? pathTo(asset.assetId) : []
    const node = path.at(-1)
    return node ? { ...assetAt(path.findLast(isSite), node), assetName: asset.assetName } : asset
  })
}

/** The site whose assets the form offers, with the nodes among them; nothing while it is not known. */
export function rangeOf(subject: TicketSubject, form: TicketForm, nodes: Nodes) {
  if ('site' in subject) return { site: subject.site, nodes }
  const asset = form.assets[0]
  const siteId = ('ticket' in subject ? subject.ticket.objectId : undefined) ?? asset?.locationId
  const site = nodes.find(({ id }) => sameId(id, siteId))
  if (site) return { site, nodes }
  if (!form.belowSite || asset?.locationId === undefined) return undefined
  const { locationId: id, locationName: name, locationType: templateId } = asset
  return { site: { id, name, templateId }, nodes: form.belowSite }
}
