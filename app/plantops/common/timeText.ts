import dayjs from 'dayjs'
import { TimeFormatYMD, TimeFormatYMDHMS } from '@/app/core/common/commonUtils'

// As the services want them. For a time that people read there is `shownTime`.

export const today = (): string => dayjs().format(TimeFormatYMD)

export const presentTime = (): string => dayjs().format(TimeFormatYMDHMS)
