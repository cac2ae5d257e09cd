/*
 * Draws an answer's data in a scrolling page with pull to refresh. `AnswerView` takes the whole
 * answer, and its child function turns the data into the page; the pull calls `reload` of the same
 * answer, whose status also drives the spinner.
 */
import type { ReactNode } from 'react'
import { ScrollView } from 'react-native'
import type { Answer } from '@/app/core/common/useAnswer'
import { appTheme } from '@/app/ui/theme/appTheme'
import { colors } from '@/app/ui/theme/colors'
import { AnswerView } from '@/app/ui/widgets/AnswerView'
import { EmptyView } from '@/app/ui/widgets/EmptyView'
import { useRoomBelow } from '@/platform/edges'
import { PullRefresh } from '@/platform/pullRefresh'

type Props<T> = {
  readonly answer: Answer<T>
  /**
   * Left out, no data count as empty, and `children` draws them.
   */
  readonly isEmpty?: (data: NonNullable<T>) => boolean
  readonly children: (data: NonNullable<T>) => ReactNode
}

/** Shows an answer, and asks again when it is pulled down. */
export function PulledPage<T>({ answer, isEmpty, children }: Props<T>) {
  // Content ends 20 points above the room below. Its `flexGrow` lets a short or empty page fill
  // the height.
  const paddingBottom = 20 + useRoomBelow()
  return (
    <AnswerView {...answer}>
      {data => (
        <ScrollView
          style={{ backgroundColor: appTheme.vhBgLayout }}
          contentContainerStyle={{ flexGrow: 1, paddingBottom }}
          refreshControl={
            <PullRefresh
              refreshing={answer.status === 'loading'}
              onRefresh={() => void answer.reload()}
              tintColor={colors.GREEN}
              colors={[colors.GREEN]}
            />
          }
        >
          {isEmpty?.(data) ? <EmptyView /> : children(data)}
        </ScrollView>
      )}
    </AnswerView>
  )
}
