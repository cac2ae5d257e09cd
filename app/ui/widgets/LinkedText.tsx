/*
 * Shows a string as one text with a tappable text nested for each web address. The parts from
 * `splitAtLinks` are taken by position: even indexes are drawn as they are, odd ones become links
 * that open their own text.
 */
import type { TextProps } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { toast } from '@/app/ui/dialogs/toast'
import { appTheme } from '@/app/ui/theme/appTheme'
import { openLink } from '@/platform/links'
import { splitAtLinks } from './links'
import { PlainText } from './PlainText'

/**
 * A link that fails to open ends in a toast instead of an unhandled rejection.
 */
const open = (address: string) =>
  void openLink(address).catch(() => toast.showError(localStr('app_load_failed'), undefined, 2))

type Props = Omit<TextProps, 'children'> & { readonly children: string }

/** A text in which web addresses can be tapped. */
export const LinkedText = ({ children, ...props }: Props) => (
  <PlainText {...props}>
    {splitAtLinks(children).map((part, index) =>
      index % 2 === 0 ? (
        part
      ) : (
        <PlainText
          key={index}
          role="link"
          style={{ color: appTheme.vhInfoNormal }}
          onPress={() => open(part)}
        >
          {part}
        </PlainText>
      ),
    )}
  </PlainText>
)
