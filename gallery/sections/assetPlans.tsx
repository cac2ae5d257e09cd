import { useSelector } from 'react-redux'
import { openAssetLogs } from '@/app/assets/detail/logs/openAssetLogs'
import { openPlans } from '@/app/assets/detail/plans/openPlans'
import { selectHierarchy } from '@/app/core/session/commonSlice'
import { selectCustomer } from '@/app/core/session/customerSlice'
import { useScene } from '@/app/ui/scene/scene'
import type { Section } from '../entry'
import { Open, Row, say } from '../samples'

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
    </Row>
  )
}

export const assetPlans: Section = {
  name: 'Asset plans',
  folder: 'app/assets/detail/plans',
  entries: [
    {
      name: 'Plans and field logs',
      about: 'No screen opens them yet. Log in on the app’s own page first.',
      states: () => <OpenScreens />,
    },
  ],
}
