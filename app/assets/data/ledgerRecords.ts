/*
 * Describes the hand-entered records of devices and panels, and reduces each to the part that can
 * be compared after an edit. The full record is what gets sent; when the answer is lost,
 * `sureEdit` loads the node and holds it against the reduced one. A field added to a record is
 * therefore saved without being checked until the matching `contentOf` function names it too.
 */
import type { Id } from '@/app/core/common/id'
import { recordsIn } from '@/app/core/common/actions'

/** What users enter by hand about a device, as it is saved. */
export type DeviceLedgerRecord = {
  readonly IsAsset: true
  readonly Factory: string
  readonly Name: string
  readonly Class: string
  readonly JoinType: number
  readonly Type: number
  readonly DeviceType: string
  readonly Specification: string
  readonly LedgerParameters: readonly {
    readonly Name: string
    readonly Values?: readonly string[] | null
    /**
     * This and the two fields below are sent, but `contentOfDevice` keeps only `Name` and `Values`
     * of a parameter.
     */
    readonly IsUploaded?: boolean
    readonly ParameterType?: number
    readonly ValueType?: number
  }[]
}

export type PanelProperty = {
  readonly Id?: Id | null
  readonly GroupId?: Id | null
  readonly Order?: number | null
  readonly Name?: string | null
  readonly Value?: string | null
  readonly HintText?: string | null
}

export type PropertyGroup = {
  readonly Id?: Id | null
  readonly HierarchyId?: Id | null
  readonly Order?: number | null
  readonly Name?: string | null
  readonly Properties?: readonly PanelProperty[] | null
}

/** The same about a panel. */
export type PanelLedgerRecord = {
  readonly FactoryType: number
  readonly Factory: string
  readonly Name: string
  readonly SubType: 0
  readonly Type: number
  readonly PanelClass: string
  readonly PanelType: string
  readonly PropertyGroups: readonly PropertyGroup[]
}

/** Of an edit: what the service has to hold afterwards. The ids of new parts are its own matter. */
export const contentOfDevice = (record: DeviceLedgerRecord) => ({
  Factory: record.Factory,
  Name: record.Name,
  Class: record.Class,
  DeviceType: record.DeviceType,
  Specification: record.Specification,
  LedgerParameters: record.LedgerParameters.map(({ Name, Values }) => ({ Name, Values })),
})

/**
 * Ids, `Order` and `HintText` drop out at both levels: a property { Id: 5, Order: 1, Name: 'A',
 * Value: '2' } is compared as { Name: 'A', Value: '2' }. `Type` and `SubType` of the panel are not
 * compared either.
 */
export const contentOfPanel = (record: PanelLedgerRecord) => ({
  FactoryType: record.FactoryType,
  Factory: record.Factory,
  Name: record.Name,
  PanelClass: record.PanelClass,
  PanelType: record.PanelType,
  PropertyGroups: record.PropertyGroups.map(group => ({
    Name: group.Name,
    Properties: recordsIn(group, 'Properties').map(({ Name, Value }) => ({ Name, Value })),
  })),
})
