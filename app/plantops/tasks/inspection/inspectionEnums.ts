// They are stored in rows, and look up both ways.

export enum InspectionTaskType {
  /** Its items are judged and answered. */
  panDu = 2001,
  /** Its items are read from meters. */
  chaoBi = 2002,
}

export enum InspectionTaskStatus {
  new = 101011,
  /** A result is saved, and not being edited. */
  editInit = 101012,
  editing = 101013,
  view = 101014,
}

export enum InspectionRangeStatus {
  disable = 11222,
  waiteInspect = 11223,
  creditCard = 11224,
  direct = 11225,
}

/** How an item is answered. */
export enum TaskType {
  text = 2232,
  number = 2233,
  checkbox = 2234,
  dropdown = 2235,
}
