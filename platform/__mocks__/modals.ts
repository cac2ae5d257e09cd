export const opensOneModalOnly = false
