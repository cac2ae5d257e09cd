import { Platform, Pressable, StyleSheet, View } from 'react-native'
import type { Person } from '@/app/tickets/service/model/serviceRecords'
import { TitledSheet } from '@/app/tickets/service/widgets/TitledSheet'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { openLink } from '@/platform/links'

const dial = (number: string): void => {
  openLink(`tel:${number}`).catch(error => console.warn('No number can be dialled here.', error))
}

/** An iPhone asks by itself. */
function call(number: string): void {
  if (Platform.OS === 'ios') return dial(number)
  modalAlert.alert('', number, [{ text: '取消' }, { text: '呼叫', onPress: () => dial(number) }])
}

type Props = {
  readonly isOpen: boolean
  readonly title: string
  readonly people: readonly Person[]
  readonly onClose: () => void
}

/** People of a ticket, who can be called. */
export const PeopleSheet = ({ isOpen, title, people, onClose }: Props) => (
  <TitledSheet isOpen={isOpen} title={title} onClose={onClose}>
    {people.map(({ Id, RealName, Phone }) => (
      <View key={Id} style={styles.row}>
        <PlainText style={styles.name}>{RealName}</PlainText>
        {!!Phone && (
          <Pressable
            role="link"
            aria-label={Phone}
            style={styles.phone}
            onPress={() => call(Phone)}
          >
            <FontIcon type="icon_phone" size={14} color={appTheme.vhBrandNomarl} />
            <PlainText style={styles.number}>{Phone}</PlainText>
          </Pressable>
        )}
      </View>
    ))}
  </TitledSheet>
)

const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', columnGap: 16 },
    name: { ...textRoles.row, flex: 1, color: appTheme.vhTextTitle },
    phone: { minHeight: 44, flexDirection: 'row', alignItems: 'center', columnGap: 6 },
    number: { ...textRoles.row, color: appTheme.vhBrandNomarl },
  }),
)
