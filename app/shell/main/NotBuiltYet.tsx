import { localStr } from '@/app/core/texts/localization'
import { NoticePage } from '@/app/ui/widgets/NoticePage'

/** A feature that does not stand yet says so in one plain line. */
export const NotBuiltYet = () => <NoticePage text={localStr('app_tab_not_built')} />
