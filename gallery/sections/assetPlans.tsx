import { useSelector } from 'react-redux'
import type { InfoRow } from '@/app/assets/data/infoRows'
import { openRow } from '@/app/assets/detail/common/openRow'
import { openAssetLogs } from '@/app/assets/detail/logs/openAssetLogs'
import { selectHierarchy } from '@/app/core/session/commonSlice'
import { selectCustomer } from '@/app/core/session/customerSlice'
import { useScene } from '@/app/ui/scene/scene'
import type { Section } from '../entry'
import { Open, Row, say } from '../samples'

/** Any node could have this row, and none has it yet. */
const plans: InfoRow = { title: say('Maintenance plans', '维护计划'), type: 'planning' }

function OpenScreens() {
  const { navigation } = useScene()
  const customerId = useSelector(selectCustomer)?.Id
  const [site] = useSelector(selectHierarchy) ?? []
  return (
    <Row>
      {site && (
        <>
          <Open
            text={plans.title}
            onPress={() => openRow(plans, { navigation, node: { Id: site.id }, customerId })}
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
