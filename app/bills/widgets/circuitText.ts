type Circuit = { readonly name?: string; readonly serialNumber?: string }

/** A circuit as the bills write it, with the number of its panel. */
export const circuitText = ({ name = '', serialNumber = '' }: Circuit): string =>
  `${name}(${serialNumber})`
