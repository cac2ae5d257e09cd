import { appTheme } from '@/app/ui/theme/appTheme'
import { SectionHeaderText } from '@/app/ui/widgets/SectionHeaderText'

/** Above the rows of one subject, on the ground of the page. */
export const GroupTitle = ({ text }: { readonly text: string }) => (
  <SectionHeaderText text={text} bkgColor={appTheme.vhBgLayout} />
)
