/*
 * Draws one measured parameter as a row and fetches its present reading by itself. The point gives
 * the name, the unit and the ids for the request; the answer gives the value, and its status
 * decides between a spinner, an error note and nothing more.
 */
import { useCallback } from 'react'
import { ActivityIndicator } from 'react-native'
import { askService } from '@/app/core/net/askService'
import { useOnlineAnswer } from '@/app/core/session/useOnlineAnswer'
import { localStr } from '@/app/core/texts/localization'
import { appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { LabelledRow } from '@/app/ui/widgets/LabelledRow'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { valueText, type Parameter } from './parameters'

type Props = {
  readonly point: Parameter
  readonly hasLine: boolean
  readonly onOpen: (point: Parameter) => void
}

/**
 * Both the whole answer and its value may be missing; valueText turns either into "-", while a
 * reading of 0 with the unit A is shown as "0A".
 */
type Reading = { readonly val?: number | string | null } | null

export function LivePoint({ point, hasLine, onOpen }: Props) {
  // Depends on the point object itself, so a new object makes a new request function even where
  // its ids are the same.
  const ask = useCallback(() => {
    const { deviceId: device, deviceParameterId: parameter, gatewayId: gateway } = point
    return askService<Reading>('getRealtimeData', { device, parameter, gateway })
  }, [point])
  const { status, data } = useOnlineAnswer(ask)
  return (
    <LabelledRow
      label={point.name}
      value={valueText(data?.val, point.unit)}
      hasLine={hasLine}
      onPress={() => onOpen(point)}
    >
      {status === 'loading' ? (
        <ActivityIndicator
          size="small"
          color={appTheme.vhBrandNomarl}
          accessibilityLabel={localStr('lang_loading_waiting')}
        />
      ) : status === 'failed' ? (
        <PlainText style={[textRoles.note, { color: appTheme.vhErrorNormal }]}>
          {localStr('app_load_failed')}
        </PlainText>
      ) : undefined}
    </LabelledRow>
  )
}
