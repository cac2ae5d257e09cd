import type { ComponentType } from 'react'
import { RefreshControl, type RefreshControlProps } from 'react-native'

/** Pulling a list down loads it again. The browser, which has no such control, gets its own. */
export const PullRefresh: ComponentType<RefreshControlProps> = RefreshControl
