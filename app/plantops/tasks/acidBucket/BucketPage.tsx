/*
 * Frames the form of one task and decides what fills it: a loading view, a note that the task is
 * gone, or the sections. That choice comes from the answers in `waitsFor`, while the sections
 * themselves come from the caller. A failure notice can stand above and an action bar below, and
 * the remaining callbacks are passed down to the rows.
 */
import { useState, type ComponentProps, type ReactNode } from 'react'
import type { Answer } from '@/app/core/common/useAnswer'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { BottomActionBar } from '@/app/ui/widgets/BottomActionBar'
import { EmptyView } from '@/app/ui/widgets/EmptyView'
import { FailureNotice } from '@/app/ui/widgets/FailureNotice'
import { LoadingView } from '@/app/ui/widgets/LoadingView'
import { AboveBar, useRoomBelow } from '@/platform/edges'
import { KeyboardScrollView } from '@/platform/keyboardScrollView'
import type { BucketSection } from './acidBucketDetailData'
import { BucketDetailItem } from './BucketDetailItem'
import { TITLE } from './detailScene'

type Props = SceneProps &
  Omit<ComponentProps<typeof BucketDetailItem>, keyof BucketSection> & {
    readonly onBack: () => void
    readonly sections: readonly BucketSection[]
    /** The task first, then whatever else has to load before the sections show. */
    readonly waitsFor: readonly [Answer<unknown>, ...Answer<unknown>[]]
    readonly actions?: ComponentProps<typeof BottomActionBar>['actions']
    readonly children?: ReactNode
  }

/** The form of a task, with what can be done below it. */
export function BucketPage({ navigation, route, onBack, sections, waitsFor, ...props }: Props) {
  const { actions = [], children, ...callbacks } = props
  // Only an answer without data holds the form back, so reloading a task after a save leaves the
  // form on show.
  const isWaiting = waitsFor.some(({ status, data }) => status === 'loading' && data === undefined)
  const { status, data } = waitsFor[0]
  // The store clears the task on the way to the next screen, while this page still shows.
  const [hadTask, setHadTask] = useState(false)
  // Set during the render and not taken back, so it tells a task that was cleared from one that
  // was not there at all.
  if (data !== undefined && !hadTask) setHadTask(true)
  const isGone = status === 'ready' && data === undefined && !hadTask
  // A retry reloads just what failed: with the task loaded and the users failed, only the users
  // are asked for again.
  const failed = waitsFor.filter(({ status }) => status === 'failed')
  return (
    <Screen navigation={navigation} route={route} title={TITLE} onBack={onBack}>
      {failed.length > 0 && (
        <FailureNotice onRetry={() => failed.forEach(({ reload }) => void reload())} />
      )}
      <AboveBar value={actions.length > 0}>
        {isWaiting && <LoadingView />}
        {isGone && <EmptyView emptyText="此任务不存在或已被删除" />}
        {!isWaiting && !isGone && <Form sections={sections} {...callbacks} />}
      </AboveBar>
      {actions.length > 0 && <BottomActionBar actions={actions} />}
      {children}
    </Screen>
  )
}

/**
 * A component of its own, so that `useRoomBelow` is called inside `AboveBar`, which is told
 * whether a bar lies below. Sections are keyed by `sectionType`, which must differ among them.
 */
function Form({ sections, ...callbacks }: Pick<Props, 'sections'> & Partial<Props>) {
  return (
    <KeyboardScrollView contentContainerStyle={{ paddingBottom: 24 + useRoomBelow() }}>
      {sections.map(section => (
        <BucketDetailItem key={section.sectionType} {...section} {...callbacks} />
      ))}
    </KeyboardScrollView>
  )
}
