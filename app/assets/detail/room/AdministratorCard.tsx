/*
 * Shows one person's title, phone and mail. The card starts from the copy handed over at opening
 * and looks the same person up in the store's record of the room, so it follows a reload that
 * happens while it is open.
 */
import { ScrollView } from 'react-native'
import { useSelector } from 'react-redux'
import { selectAssets } from '@/app/assets/data/assetSlice'
import { heldRoom, type Administrator } from '@/app/assets/data/slices/roomSlice'
import { callPhone } from '@/app/assets/detail/common/callPhone'
import { sameId, type Id } from '@/app/core/common/id'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { Card } from '@/app/ui/widgets/Card'
import { LabelledRow } from '@/app/ui/widgets/LabelledRow'

/**
 * `roomId` serves to find the room's record again; `admin` is both the key into its list and the
 * fallback.
 */
export type AdministratorInputs = { readonly roomId: Id; readonly admin: Administrator }

/** How to reach somebody who looks after a room. */
export function AdministratorCard(props: SceneProps & AdministratorInputs) {
  const { roomId, admin, ...screen } = props
  const { record } = heldRoom.of(useSelector(selectAssets).roomDetailData, roomId)
  // Undefined while the room has no record or once the person is gone from it; the card then keeps
  // showing the copy it was opened with.
  const newest = record?.admin.find(({ Id: id }) => sameId(id, admin.Id))
  const { Name, Title, Telephone, Email } = newest ?? admin
  return (
    <Screen {...screen} title={Name ?? ''}>
      <ScrollView>
        <Card>
          <LabelledRow label="职务" value={Title} />
        </Card>
        <Card title="联系他/她">
          <LabelledRow
            testID="assets.administrator.phone"
            label="电话"
            value={Telephone}
            onPress={Telephone ? () => callPhone(Telephone) : undefined}
          />
          <LabelledRow label="邮箱" value={Email} hasLine />
        </Card>
      </ScrollView>
    </Screen>
  )
}
