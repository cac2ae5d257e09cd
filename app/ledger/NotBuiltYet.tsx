import { localStr } from '@/app/core/texts/localization'
import { EmptyView } from '@/app/ui/widgets/EmptyView'

/** Stands in for the lists of the stocktaking module until they are built. */
export const NotBuiltYet = () => <EmptyView emptyText={localStr('app_tab_not_built')} />
