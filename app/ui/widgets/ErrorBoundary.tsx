import { Component, Fragment, type ReactNode } from 'react'
import { forgetAnswers } from '@/app/core/net/responseCache'
import { NoContent } from './NoContent'

type Props = {
  readonly children: ReactNode
  /** Puts the failure in a frame, for instance with the way back. */
  readonly frame?: (failure: ReactNode) => ReactNode
}
type State = { readonly hasFailed: boolean; readonly turn: number }

/** What cannot be drawn says so in its own place, instead of taking the whole app with it. */
export class ErrorBoundary extends Component<Props, State> {
  override state: State = { hasFailed: false, turn: 0 }

  static getDerivedStateFromError = (): Partial<State> => ({ hasFailed: true })

  override componentDidCatch(error: unknown): void {
    // An error in the console fails the journeys.
    console.error('Something could not be drawn.', error)
  }

  /** The answer that could not be drawn may be a remembered one, and would come again. */
  private readonly retry = () => {
    forgetAnswers()
    this.setState(({ turn }) => ({ hasFailed: false, turn: turn + 1 }))
  }

  override render(): ReactNode {
    const { children, frame = failure => failure } = this.props
    const { hasFailed, turn } = this.state
    if (hasFailed) return frame(<NoContent status="failed" onRetry={this.retry} />)
    return <Fragment key={turn}>{children}</Fragment>
  }
}
