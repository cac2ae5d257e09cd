import type { EnvironmentField } from '@/app/assets/data/environment'
import type { InfoRow } from '@/app/assets/data/infoRows'
import type { ApiCallAction } from '@/app/core/common/actions'
import type { Held } from '@/app/core/common/heldRecord'
import type { Id } from '@/app/core/common/id'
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

/** With one value as it was typed: without a text there is none. */
export function withValue<E extends object>(
  environment: E,
  fields: EnvironmentSource<E>['fields'],
  { type, rvalue }: InfoRow,
  text: string,
): E {
  const field = fields.find(each => each.type === type)?.field
  // The row shows a rounded value, which must not take the place of the measured one.
  if (!field || text === rvalue?.[0]) return environment
  return { ...environment, [field]: text.trim() === '' ? null : text }
}

/** Opens the editor of a value that people measure at a node. */
export function openEnvironment<E extends object>(
  navigation: Navigation,
  { fields, heldOf, load, save }: EnvironmentSource<E>,
  id: Id,
  row: InfoRow,
): void {
  pushScene(navigation, {
    id: 'assets_env',
    component: EnvironmentEditor,
    passProps: {
      id,
      row,
      load: load(id),
      saveWith: (root: unknown, text: string) => {
        const environment = heldOf(root, id).record?.envObj
        return environment && save(withValue(environment, fields, row, text))
      },
    },
  })
}
