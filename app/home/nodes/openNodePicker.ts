/*
 * Opens the screen for choosing a place and hands it the callback that receives the choice.
 */
import type { HierarchyNode } from '@/app/core/session/commonSlice'
import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'

export type NodePickerInputs = { readonly onChoose: (node: HierarchyNode) => void }

/**
 * The dynamic import puts off loading the screen's module until it is needed.
 */
const NodePickerScreen = lazyScreen(() => import('./NodePickerScreen'), 'NodePickerScreen')

/** The places of the customer that the overview can show. */
export const openNodePicker = (navigation: Navigation, inputs: NodePickerInputs): void =>
  pushScene(navigation, { id: 'HierarchyList', component: NodePickerScreen, passProps: inputs })
