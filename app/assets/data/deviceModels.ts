/** A rated value of a model, with the texts that it can have. Its further fields go back as they came. */
export type ModelProperty = {
  readonly Name: string
  readonly Values?: readonly string[] | null
}

type Specification = {
  readonly Name?: string | null
  readonly Properties?: readonly ModelProperty[] | null
}

type DeviceType = {
  readonly Name: string
  readonly Specifications?: readonly Specification[] | null
}

type DeviceClass = {
  readonly Name: string
  readonly DeviceTypes?: readonly DeviceType[] | null
}

/** What can be chosen for a device that is entered by hand. */
export type DeviceModels = {
  /** Names of makers. */
  readonly Factories?: readonly string[] | null
  readonly DeviceClassDtos?: readonly DeviceClass[] | null
}
