export enum MaintainItemsStatus {
  /** Without a result and a remark. */
  new = 1111,
  /** Something is saved, and not being edited. */
  edit = 1112,
  editing = 1113,
  view = 1114,
}
