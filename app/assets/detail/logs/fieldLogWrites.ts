/*
 * Reads, saves and deletes the field logs of a node through the service. Both writes are thunks
 * that dispatch an action together with functions that can read the logs again and look for the
 * outcome there. When a write succeeds, dataChanged is emitted.
 */
import { deleteImages } from '@/app/assets/data/actions/imageActions'
import { deleteLog, loadAssetLogs, saveLog } from '@/app/assets/data/actions/nodeActions'
import { toFieldLogs, type FieldLog } from '@/app/assets/data/slices/fieldLogSlice'
import { payloadOf } from '@/app/core/common/actions'
import { emitAppEvent } from '@/app/core/common/appEvents'
import { sameId, type Id } from '@/app/core/common/id'
import type { Thunk } from '@/app/core/common/store'
import { defaultFetch } from '@/app/core/net/networkClient'
import { changedEntry, newEntry } from '@/app/tickets/detail/editor/saveEntry'
import type { Note } from '@/modules/ticket-kit/editors/noteDrafts'
import type { Saving } from '@/modules/ticket-kit/editors/NoteEditor'
import { toEntries } from '@/app/media/pictures/ticketPicture'

/** As the service has them now. */
export async function askFieldLogs(hierarchyId: Id): Promise<readonly FieldLog[]> {
  // Only the address is taken from the action: the request is sent directly, so the logs go to the
  // caller and not through a dispatch.
  const { url } = loadAssetLogs(hierarchyId)
  return toFieldLogs(payloadOf({ type: '', response: await defaultFetch({ url, verb: 'get' }) }))
}

type Place = {
  readonly hierarchyId: Id
  /** The one that is changed. */
  readonly log?: FieldLog
}

/** Answers whether the service has the log; if not, the user knows why. */
export const writeFieldLog =
  (
    { hierarchyId, log }: Place,
    { content, pictures }: Note,
    saving: Saving,
  ): Thunk<Promise<boolean>> =>
  async dispatch => {
    // A log that is changed keeps its own node; a new one gets the node of the Place.
    const HierarchyId = log?.HierarchyId ?? hierarchyId
    const Pictures = toEntries(pictures).map(picture => ({
      ...picture,
      ScenePictureId: picture.PictureId,
      HierarchyId,
      SceneLogId: log?.Id,
    }))
    // The old log is spread first, so fields that the editor does not touch, the Id among them,
    // are sent back as they were.
    const written = { ...log, HierarchyId, Content: content, Pictures }
    const body = { ...written, ScenePictures: Pictures }
    const load = () => askFieldLogs(hierarchyId)
    // A changed log can be found by its Id. A new one has none yet, so newEntry is given a way to
    // build a second save under an Id, this time not as a new log.
    const traces = log
      ? changedEntry(written, load, log.Id)
      : await newEntry(written, load, saving, Id => saveLog({ ...body, Id }, false))
    const isSaved = await dispatch({ ...saveLog(body, !log), ...traces })
    if (!isSaved) return false

    // Until then, the log still shows the pictures that were taken out of it.
    const kept = Pictures.map(({ PictureId }) => PictureId)
    // If the log had pictures a and b and is saved with b and c, only a is removed.
    const removed = (log?.Pictures ?? [])
      .map(({ PictureId }) => PictureId)
      .filter(key => !kept.includes(key))
    // Not awaited: the log is already saved, so the answer does not wait for the pictures.
    if (removed.length > 0) void dispatch(deleteImages(removed))
    emitAppEvent('dataChanged')
    return true
  }

export const removeFieldLog =
  (hierarchyId: Id, { Id }: FieldLog): Thunk<Promise<void>> =>
  async dispatch => {
    // Answers true once the log is gone from the list, and undefined while it is still there.
    const find = async () => {
      const logs = await askFieldLogs(hierarchyId)
      return logs.some(log => sameId(log.Id, Id)) ? undefined : true
    }
    // The node on the screen below counts its logs.
    if (await dispatch({ ...deleteLog(Id), find })) emitAppEvent('dataChanged')
  }
