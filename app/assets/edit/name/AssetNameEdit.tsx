/*
 * Edits a single name and hands it, trimmed, to the `rename` action that the caller supplies. The
 * text goes from NameField through `change` into `values` and is read back from there at each
 * render. NodeEdit is also the base of the panel editor's inputs.
 */
import { EditorScreen } from '@/app/assets/edit/EditorScreen'
import { NameField } from '@/app/assets/edit/NameField'
import { useEdits } from '@/app/assets/edit/useEdits'
import type { ApiCallAction } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import { useAppDispatch } from '@/app/core/common/store'
import type { SceneProps } from '@/app/ui/scene/scene'

/** What the screen of a node hands to its editor. */
export type NodeEdit = {
  readonly title: string
  readonly name: string
  readonly onRenamed: (name: string) => void
  /** Says why the node can't have this name. */
  readonly checkName?: (name: string) => string | undefined
}

export type NameInputs = NodeEdit & {
  readonly id: Id
  readonly rename: (name: string) => ApiCallAction
}

/** Gives a node another name. */
export function AssetNameEdit(props: SceneProps & NameInputs) {
  const { title, name: before, onRenamed, checkName, id, rename, ...screen } = props
  const dispatch = useAppDispatch()
  const { values, change, isUnsaved, forget } = useEdits(`asset name ${id}`, { name: before })
  // The field keeps the raw text; the check, the comparison and the request all use the trimmed
  // one.
  const name = values.name.trim()

  async function save(): Promise<boolean> {
    // An unchanged name counts as saved, with no request and no call of onRenamed.
    if (name === before) return true
    const isSaved = await dispatch(rename(name))
    // The caller hears of the new name only after the dispatch has succeeded.
    if (isSaved) onRenamed(name)
    return isSaved
  }
  return (
    <EditorScreen
      {...screen}
      {...{ title, isUnsaved, save }}
      isComplete={name !== ''}
      objection={() => (name === before ? undefined : checkName?.(name))}
      onOver={forget}
    >
      <NameField value={values.name} onChange={next => change({ name: next })} />
    </EditorScreen>
  )
}
