import { useSelector } from 'react-redux'
import { openBuildingEditor } from '@/app/assets/edit/openBuildingEditor'
import { openNewBoxEditor } from '@/app/assets/edit/openNewBoxEditor'
import type { SavedLocation } from '@/app/assets/edit/regions/location'
import { selectCustomer } from '@/app/core/session/customerSlice'
import { Held, Open, Row, say } from '../samples'
import { useScene } from '@/app/ui/scene/scene'
import { appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'
import type { Section } from '../entry'

const HEADQUARTERS: SavedLocation = {
  Latitude: 39.98,
  Longitude: 116.31,
  loc: { latitude: 39.98, longitude: 116.31 },
  Province: '中关村东路一号院二号楼',
  Districts: ['北京市', '', '海淀区'],
}

function Building() {
  const { navigation } = useScene()
  return (
    <Held start={{ name: say('Headquarters', '总部大楼'), location: HEADQUARTERS }}>
      {(building, hold) => (
        <Row>
          <Open
            text={building.name}
            onPress={() =>
              openBuildingEditor(navigation, {
                ...building,
                title: '编辑建筑',
                save: async (name, location) => {
                  hold({ name, location })
                  return true
                },
              })
            }
          />
          <PlainText style={{ color: appTheme.vhTextTitle }}>
            {[...(building.location.Districts ?? []), building.location.Province].join(' ')}
          </PlainText>
        </Row>
      )}
    </Held>
  )
}

/** The local service numbers each customer's floors alike. */
const FLOOR = 90_001

function NewBox() {
  const { navigation } = useScene()
  const customer = useSelector(selectCustomer)
  if (!customer) return null
  const parentId = Number(customer.Id) * 100_000 + FLOOR
  return (
    <Row>
      <Open
        text={say('A new distribution box', '新配电箱')}
        onPress={() => openNewBoxEditor(navigation, { parentId })}
      />
    </Row>
  )
}

export const assetEditors: Section = {
  name: 'Asset editors',
  folder: 'app/assets/edit',
  entries: [
    {
      name: 'BuildingEditor',
      about: 'The name and the address of a building. The other editors open from the nodes.',
      states: () => <Building />,
    },
    {
      name: 'NewBoxEditor',
      about: 'Adds a distribution box to a floor. Log in on the app’s own page first.',
      states: () => <NewBox />,
    },
  ],
}
