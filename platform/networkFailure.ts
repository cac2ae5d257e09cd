/** The message of every transport failure; a reply of any status is no failure. */
export const NETWORK_FAILURE = 'Network request failed'
