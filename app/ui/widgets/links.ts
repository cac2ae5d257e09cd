/** Any other character ends an address, such as a Chinese one that follows it without a blank. */
const LINK = /(https?:\/\/[A-Za-z0-9\-_%&?/.=]+)/

/** A text cut at the addresses in it: every second part is one. */
export const splitAtLinks = (text: string): readonly string[] => text.split(LINK)
