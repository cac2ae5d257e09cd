/** The alert was answered: the error slot is free for the next failure. */
export const resetError = () => ({ type: 'RESET_ERROR_MESSAGE' })
