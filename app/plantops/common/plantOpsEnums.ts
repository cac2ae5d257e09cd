// The numbers are stored in sections and rows. TypeScript's enumerations look up both ways.

export enum InspectionDetailItemType {
  basicMsg = 11001,
  range = 11002,
  task = 11003,
  summary = 11004,
}

export enum MaintainDetailItemType {
  basicMsg = 10001,
  maintainItems = 10002,
  summaryExcept = 10003,
  summaryDevice = 10004,
  maintainPicture = 10005,
  maintainFile = 10006,
}

export enum RepairDetailItemType {
  basicMsg = 30001,
  repairRecords = 30002,
  repairPicture = 30003,
}

export enum RepairAddRowType {
  orderNo = 30010,
  orderName = 30011,
  department = 30012,
  system = 30013,
  device = 30014,
  repairType = 30015,
  repairSource = 30016,
  relateOrderNo = 30017,
  faultDescription = 30018,
}

/**
 * The numbers tell members apart only within one enum: 30011 to 30015 are also rows of
 * `RepairAddRowType`. A stored 30011 means `orderName` there and `initial` here, so compare a
 * number with the enum of its own field.
 */
export enum RepairStatus {
  initial = 30011,
  addNoRecords = 30012,
  addHasRecordsNoInput = 30013,
  addHasRecordsHasInput = 30014,
  view = 30015,
}

export enum ConsumablesDetailItemType {
  basicMsg = 20011,
  exchangeList = 20012,
  outbound = 20013,
}

/**
 * These are numbers of the form, not the codes of a ticket. The tests pair the ticket's '3' with
 * `waitExecute`, '1' with `executing` and '4' with `complete`.
 */
export enum ConsumablesStatus {
  waitExecute = 20021,
  executing = 20022,
  complete = 20023,
}

export enum ConsumablesReplacementStatus {
  initial = 20031,
  edit = 20032,
  preview = 20033,
}

export enum SpareRepertoryItemType {
  baseInfo = 1001,
  spareList = 1002,
}

export enum InventoryStatus {
  initial = 3232,
  inventorying = 3233,
  inventoried = 3234,
}

export enum SpareOutStoreHouseItemType {
  basicMsg = 1011,
  spareInfo = 1012,
}

export enum SpareOutStoreStatus {
  withdrawal = 1201,
  edit = 1202,
  editing = 1203,
}

export enum SpareOutUseType {
  maintain = 32787,
  repair = 32788,
  consumables = 32789,
}

export enum SpareOutStoreRowType {
  warehouseExitNo = 1688,
  class = 1689,
  time = 1690,
  executor = 1691,
  system = 1692,
  device = 1693,
  use = 1694,
  relateOrderNo = 1695,
  remark = 1696,
}

export enum SpareOutStoreHouseStateType {
  initial = 1021,
  edit = 1022,
  delete = 1023,
}

export enum AbnormalDetailItemType {
  basicMsg = 1031,
  abnormalRecord = 1032,
}

/**
 * `initial` is 0 and therefore falsy: a truthiness test would take it for a status that is not
 * set.
 */
export enum AbnormalDetailRecordStatus {
  initial = 0,
  edit = 1,
  editing = 2,
  preview = 3,
}

/** What an uploaded file belongs to. */
export enum fileModuleCode {
  maintenanceTask = 100000000,
  sparePartEquipment = 200000000,
  repairWorkOrder = 300000000,
  repairWorkOrderDeviceImg = 400000000,
  /**
   * The one text among numbers. TypeScript makes no reverse lookup for text members:
   * `fileModuleCode[100000000]` gives 'maintenanceTask', while `fileModuleCode['Device']` is
   * undefined.
   */
  device = 'Device',
}
