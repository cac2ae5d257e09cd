import { useImperativeHandle, useState, type ReactNode, type Ref } from 'react'
import { StyleSheet, View } from 'react-native'
import { PageIsShown } from '@/app/core/common/shownPage'
import { ErrorBoundary } from '@/app/ui/widgets/ErrorBoundary'

export type TabPagerHandle = { readonly setPage: (page: number) => void }

/** Answers nothing for a page that is not needed yet; it is asked again at the next drawing. */
type RenderPage = (page: number, initialPage: number) => ReactNode

type Props = {
  readonly totalPage: number
  readonly initialPage: number
  readonly renderPage: RenderPage
  readonly onPageSelected?: (page: number) => void
  readonly ref?: Ref<TabPagerHandle>
}

/** A page once built is kept as it is: later drawings of the pager do not touch it. */
function KeptPage({ make }: { readonly make: () => ReactNode }) {
  const [kept, setKept] = useState<ReactNode>(null)
  if (kept) return kept
  const made = make()
  if (made) setKept(made)
  return made
}

/** Builds a page when it is first shown, and keeps it, with its state, while the pager lives. */
export function TabPager({ totalPage, initialPage, renderPage, onPageSelected, ref }: Props) {
  const [page, setPage] = useState(initialPage)
  const [first] = useState(initialPage)
  useImperativeHandle(
    ref,
    () => ({
      setPage(next) {
        setPage(next)
        onPageSelected?.(next)
      },
    }),
    [onPageSelected],
  )

  return (
    <View style={styles.fill}>
      {Array.from({ length: totalPage }, (_, index) => (
        <View
          key={index}
          style={index === page ? styles.fill : styles.hidden}
          accessibilityElementsHidden={index !== page}
          importantForAccessibility={index === page ? 'auto' : 'no-hide-descendants'}
        >
          <PageIsShown value={index === page}>
            <ErrorBoundary>
              <KeptPage make={() => renderPage(index, first)} />
            </ErrorBoundary>
          </PageIsShown>
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // Out of the layout, but still mounted.
  hidden: { display: 'none' },
})
