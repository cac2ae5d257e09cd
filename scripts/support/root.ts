import { join } from 'node:path'

export const ROOT = join(__dirname, '../..')
export const inRoot = (...path: string[]): string => join(ROOT, ...path)
