import dayjs from 'dayjs'
import { useEffect, useMemo, useState } from 'react'
import { useSelector } from 'react-redux'
import { OPEN, type CommandBill } from '@/app/bills/data/billRecords'
import { checkSubstation } from '@/app/bills/substation/checkSubstation'
import { TimeFormatYMDHM } from '@/app/core/common/commonUtils'
import { selectCustomer } from '@/app/core/session/customerSlice'
import { selectSubstation } from '@/app/core/session/userSlice'
import { useScene } from '@/app/ui/scene/scene'

/** A new bill belongs to the substation at which the user works: without one, they choose it first. */
export function useNewCommandBill(initData?: CommandBill): CommandBill | undefined {
  const { navigation } = useScene()
  const substation = useSelector(selectSubstation)
  const customerId = useSelector(selectCustomer).Id
  const [createTime] = useState(() => dayjs().format(TimeFormatYMDHM))
  const isNew = initData !== undefined

  useEffect(() => {
    if (isNew) checkSubstation(navigation, substation)
  }, [isNew, navigation, substation])

  return useMemo(
    () =>
      initData && {
        organizationHierarchyId: substation?.id,
        organization: substation?.name,
        customerId,
        createTime,
        status: OPEN,
        ...initData,
      },
    [initData, substation, customerId, createTime],
  )
}
