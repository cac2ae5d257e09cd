import { Fragment } from 'react'
import { FontIcon, type IconName } from '@/app/ui/icons/FontIcon'
import { appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'

type Props = {
  readonly assets: readonly string[]
  /** The icon of the name at the same place. */
  readonly assetIcons?: readonly (IconName | undefined)[]
  readonly separator?: string
  /** Without it, and without names, nothing is drawn. */
  readonly emptyText?: string
}

/** Names in a flowing text, each behind its icon. */
export function IconTextList({ assets, assetIcons = [], separator = '，', emptyText }: Props) {
  const color = appTheme.vhTextPrimary
  if (assets.length === 0 && !emptyText) return null
  return (
    <PlainText style={[textRoles.body, { color }]}>
      {assets.length === 0 && emptyText}
      {assets.map((name, index) => {
        const icon = assetIcons[index]
        return (
          <Fragment key={index}>
            {icon && <FontIcon type={icon} size={14} color={appTheme.vhTextSecondary} />}
            {` ${name}${index < assets.length - 1 ? separator : ''}`}
          </Fragment>
        )
      })}
    </PlainText>
  )
}
