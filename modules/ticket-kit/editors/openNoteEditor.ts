/*
 * Opens the note editor under one of two scene ids, so that log notes and job remarks share one
 * lazily imported component.
 */
import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { NoteInputs } from './NoteEditor'

const NoteEditor = lazyScreen(() => import('./NoteEditor'), 'NoteEditor')

export const openNoteEditor = (
  navigation: Navigation,
  id: 'ticket_log_edit' | 'ticket_job_remark',
  passProps: NoteInputs,
): void => pushScene(navigation, { id, component: NoteEditor, passProps })
