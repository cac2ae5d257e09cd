import { localStr } from '@/app/core/texts/localization'
import { NoticePage } from '@/app/ui/widgets/NoticePage'
import { goOnHere } from '@/platform/onlyTab'

/** The browser gives the app's storage to one tab at a time. */
export const OpenElsewhere = () => (
  <NoticePage
    text={localStr('app_open_elsewhere')}
    testID="start.elsewhere"
    action={{ text: localStr('app_go_on_here'), onPress: goOnHere }}
  />
)
