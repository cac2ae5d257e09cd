import { useCallback } from 'react'
import { ActivityIndicator } from 'react-native'
import { useAnswer } from '@/app/core/common/useAnswer'
import { askService } from '@/app/core/net/askService'
import { localStr } from '@/app/core/texts/localization'
import { appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { ParameterRow } from './ParameterRow'
import { valueText, type Parameter } from './parameters'

type Props = {
  readonly point: Parameter
  readonly isLast: boolean
  readonly onOpen: (point: Parameter) => void
}

type Reading = { readonly val?: number | string | null } | null

export function LivePoint({ point, isLast, onOpen }: Props) {
  const ask = useCallback(() => {
    const { deviceId: device, deviceParameterId: parameter, gatewayId: gateway } = point
    return askService<Reading>('getRealtimeData', { device, parameter, gateway })
  }, [point])
  const { status, data } = useAnswer(ask)
  return (
    <ParameterRow
      name={point.name}
      isLast={isLast}
      onPress={() => onOpen(point)}
      value={status === 'ready' ? valueText(data?.val, point.unit) : undefined}
    >
      {status === 'loading' && (
        <ActivityIndicator
          size="small"
          color={appTheme.vhBrandNomarl}
          accessibilityLabel={localStr('lang_loading_waiting')}
        />
      )}
      {status === 'failed' && (
        <PlainText style={[textRoles.note, { color: appTheme.vhErrorNormal }]}>
          {localStr('app_load_failed')}
        </PlainText>
      )}
    </ParameterRow>
  )
}
