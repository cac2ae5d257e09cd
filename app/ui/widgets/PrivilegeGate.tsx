import type { ReactNode } from 'react'
import { View } from 'react-native'
import { privilege, type Right } from '@/app/core/session/privilege'

type Props = { readonly code?: Right; readonly children: ReactNode }

/** Shows its content only to users who hold the privilege, as it stands at each drawing. */
export function PrivilegeGate({ code, children }: Props) {
  return code && privilege.hasAuth(code) ? <View>{children}</View> : null
}
