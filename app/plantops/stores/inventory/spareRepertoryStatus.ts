/** How far the count of one spare part is. */
export enum SpareRepertoryStatus {
  /** Not counted yet. */
  initial = 34567,
  /** Counted; it can be opened again. */
  edit = 34568,
  editing = 34569,
  preview = 34570,
}
