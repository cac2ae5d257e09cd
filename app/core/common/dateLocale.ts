import dayjs from 'dayjs'
import 'dayjs/locale/zh-cn'

// In the whole app weeks begin on Monday, and days have Chinese names.
dayjs.locale('zh-cn')
