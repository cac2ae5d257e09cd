import { recordsIn } from '@/app/core/common/actions'
import {
  BASICS,
  filesIn,
  labelOf,
  type FieldGroup,
  type NodeRecord,
  type StoredFile,
} from '@/app/ledger/records'
import type { InfoRow } from '@/app/ledger/InfoCard'

export type AssetGroup = {
  /** Only the basics have a title. */
  readonly isBasic: boolean
  readonly rows: readonly InfoRow[]
  /** Of the group that holds documents. */
  readonly files: readonly StoredFile[]
}

const DOCUMENTS = '资产文档'
/** Shown elsewhere, or not for people. */
const HIDDEN = ['logo', 'DOC', 'tag']

function toGroup(group: FieldGroup): AssetGroup {
  const fields = recordsIn(group, 'fieldValueEntityList')
  const isBasic = group.fieldGroupName === BASICS
  if (group.fieldGroupName === DOCUMENTS) {
    return { isBasic, rows: [], files: fields.flatMap(({ value }) => filesIn(value)) }
  }
  const shown = isBasic ? fields.filter(({ code }) => !HIDDEN.includes(code ?? '')) : fields
  const rows = shown.map(field => ({
    name: labelOf(field),
    value: field.value,
    picture: filesIn(field.value)[0]?.key,
  }))
  return { isBasic, rows, files: [] }
}

/** What the ledger knows of a place, in the order that its customer has chosen. */
export const groupsOf = (record: NodeRecord): readonly AssetGroup[] =>
  [...recordsIn(record, 'fieldGroupEntityList')]
    .sort((one, other) => (one.order ?? 0) - (other.order ?? 0))
    .map(toGroup)
