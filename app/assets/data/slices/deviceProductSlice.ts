import type { FailureTable } from '@/app/core/common/failureTable'
import { heldRecord } from '@/app/core/common/heldRecord'
import { getLogbookDevice } from '@/app/assets/data/actions/deviceActions'
import type { InfoSection } from '@/app/assets/data/infoRows'
import type { DeviceReply } from './deviceRecord'

type ProductReply = Pick<DeviceReply, 'CR' | 'SN' | 'WebUrl'>

const toProduct = ({ CR, SN, WebUrl }: ProductReply): InfoSection => ({
  key: 'product',
  hasWarranty: true,
  data: [
    // It is not settled yet which field describes the product.
    { title: '产品描述', value: '字段还未确定，先占位' },
    { title: '订货号(CR)', value: CR },
    { title: '产品序列号(SN)号', value: SN },
    { title: '设备网址', value: WebUrl, type: 'web', actionLabel: '访问' },
  ],
})

/** Whatever went wrong, the rows' place says this, and the alert says why. */
const failures: FailureTable = {
  meaningOf: () => ({ screen: '获取信息失败' }),
  restate: ({ error }) => error,
}

/**
 * What the logbook knows of a device's product. No screen shows it: on the log page, these rows would
 * take the place of the open work orders.
 */
export const heldProduct = heldRecord(getLogbookDevice, {
  idOf: ({ body }) => body.id,
  read: reply => (reply ? toProduct(reply as ProductReply) : undefined),
  failures,
})
