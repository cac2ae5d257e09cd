import { useSelector } from 'react-redux'
import { openBoxLocation } from '@/app/assets/detail/box/location/openBoxLocation'
import { openAssetLogs } from '@/app/assets/detail/logs/openAssetLogs'
import { openPlans } from '@/app/assets/detail/plans/openPlans'
import { selectHierarchy } from '@/app/core/session/commonSlice'
import { selectCustomer } from '@/app/core/session/customerSlice'
import { useScene } from '@/app/ui/scene/scene'
import type { Section } from '../entry'
import { Open, Row, say } from '../samples'

const PLACE = {
  rowData: {
    boxLocation: say('3rd floor, east, beside the lift', '3层东侧电梯厅旁，强电井内'),
    building: { Name: say('Tower A', 'A座办公楼') },
  },
  images: ['photo-panel.png', 'photo-breaker.png', 'photo-transformer.png'],
}

function OpenScreens() {
  const { navigation } = useScene()
  const CustomerId = useSelector(selectCustomer)?.Id
  const [site] = useSelector(selectHierarchy) ?? []
  return (
    <Row>
      {site && (
        <>
          <Open
            text={say('Maintenance plans', '维护计划')}
            onPress={() => openPlans(navigation, { assetId: site.id, CustomerId })}
          />
          <Open
            text={say('Field logs of a site', '站点现场日志')}
            onPress={() => openAssetLogs(navigation, { hierarchyId: site.id })}
          />
        </>
      )}
      <Open
        text={say('Place of a distribution box', '配电箱位置')}
        onPress={() => openBoxLocation(navigation, PLACE)}
      />
    </Row>
  )
}

export const assetPlans: Section = {
  name: 'Asset plans',
  folder: 'app/assets/detail/plans',
  entries: [
    {
      name: 'Plans, field logs and places',
      about: 'No screen opens them yet. Log in on the app’s own page first.',
      states: () => <OpenScreens />,
    },
  ],
}
