/** Only a browser clicks at the end of a drag. */
export const swallowClick = () => {}
