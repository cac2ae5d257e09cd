import { VirtualizedList } from 'react-native'

type List = {
  readonly props: { readonly getItemLayout?: unknown }
  componentDidUpdate(before: object): void
  _maybeCallOnEdgeReached(): void
}

// Rows whose size is known change nothing when they are drawn: no scrolling, no new height. The
// phone's list looks again after each drawing whether its end has come near, and the browser's,
// an older copy, does not: it would stop there for good.
const list = VirtualizedList.prototype as unknown as List
const update = list.componentDidUpdate
list.componentDidUpdate = function (before) {
  update.call(this, before)
  if (this.props.getItemLayout) this._maybeCallOnEdgeReached()
}
