import type { EnvironmentField } from '@/app/assets/data/environment'
import type { InfoRow } from '@/app/assets/data/infoRows'
import { newestNode } from '@/app/assets/data/newestNode'
import type { ApiCallAction } from '@/app/core/common/actions'
import type { Held } from '@/app/core/common/heldRecord'
import type { Id } from '@/app/core/common/id'
import type { Thunk } from '@/app/core/common/store'
import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'

const EnvironmentEditor = lazyScreen(() => import('./EnvironmentEditor'), 'EnvironmentEditor')

/** Where the measured values of a kind of node lie, and how they are saved. */
export type EnvironmentSource<E extends object> = {
  readonly fields: readonly EnvironmentField<keyof E & string>[]
  readonly heldOf: (root: unknown, id: Id) => Held<{ readonly envObj: E }>
  readonly load: (id: Id) => ApiCallAction
  readonly save: (environment: E) => ApiCallAction
}

/** Opens the editor of a value that people measure at a node. */
export function openEnvironment<E extends object>(
  navigation: Navigation,
  { fields, heldOf, load, save }: EnvironmentSource<E>,
  id: Id,
  row: InfoRow,
): void {
  const field = fields.find(({ type }) => type === row.type)?.field
  if (!field) throw new Error(`Nobody measures what this row shows: ${row.type}`)

  /** Answers whether the value was saved. An empty text deletes it. */
  const saveText =
    (text: string): Thunk<Promise<boolean>> =>
    async dispatch => {
      // The service takes all values of a node at once, and somebody else may have entered the others.
      const node = await dispatch(newestNode(load(id), root => heldOf(root, id)))
      if (!node) return false
      return dispatch(save({ ...node.envObj, [field]: text.trim() === '' ? null : text }))
    }
  pushScene(navigation, {
    id: 'assets_env',
    component: EnvironmentEditor,
    passProps: { row, save: saveText },
  })
}
