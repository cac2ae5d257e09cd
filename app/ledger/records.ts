import { recordsIn } from '@/app/core/common/actions'
import { isRecord, parseJson } from '@/app/core/common/json'

/** One thing that the ledger knows of a node. Some answers call the label `name`. */
export type Field = {
  readonly fieldTemplateLabel?: string | null
  readonly name?: string | null
  readonly code?: string | null
  readonly value?: string | null
}
export type FieldGroup = {
  readonly fieldGroupName?: string | null
  readonly order?: number | null
  readonly fieldValueEntityList?: readonly Field[] | null
}
/** A node as the service sends it. It has further fields, which a changed one keeps. */
export type NodeRecord = {
  readonly name?: string | null
  readonly code?: string | null
  /** The storage key of the picture of its kind. */
  readonly iconKey?: string | null
  readonly fieldGroupEntityList?: readonly FieldGroup[] | null
}

/** A stored file: its storage key, and its name for the user. */
export type StoredFile = { readonly key: string; readonly name: string }

export const BASICS = '基本信息'

export const labelOf = ({ fieldTemplateLabel, name }: Field): string =>
  fieldTemplateLabel ?? name ?? ''

/** Fields hold files as the JSON text of a list. */
export function filesIn(value: string | null | undefined): readonly StoredFile[] {
  const files = parseJson(value ?? '')
  if (!Array.isArray(files)) return []
  return files.flatMap(file =>
    isRecord(file) && typeof file.key === 'string' && file.key
      ? { key: file.key, name: typeof file.name === 'string' ? file.name : file.key }
      : [],
  )
}

const isLogo = (field: Field) => labelOf(field) === '图片' || field.code === 'logo'

function logoField(record: NodeRecord): Field | undefined {
  const groups = recordsIn(record, 'fieldGroupEntityList')
  const basics = groups.find(({ fieldGroupName }) => fieldGroupName === BASICS)
  return recordsIn(basics, 'fieldValueEntityList').find(isLogo)
}

/** The storage key of the node's own picture, or else of that of its kind. */
export const logoOf = (record: NodeRecord): string | undefined =>
  filesIn(logoField(record)?.value)[0]?.key ?? record.iconKey ?? undefined

export const hasLogoField = (record: NodeRecord): boolean => logoField(record) !== undefined

/** Undefined where the record has no place for a picture. */
export function withLogo<R extends NodeRecord>(record: R, logo: StoredFile): R | undefined {
  const former = logoField(record)
  if (!former) return undefined
  const field = { ...former, value: JSON.stringify([{ key: logo.key, name: logo.name }]) }
  return {
    ...record,
    fieldGroupEntityList: recordsIn(record, 'fieldGroupEntityList').map(group => ({
      ...group,
      fieldValueEntityList: recordsIn(group, 'fieldValueEntityList').map(each =>
        each === former ? field : each,
      ),
    })),
  }
}
