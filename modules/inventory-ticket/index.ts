export { configCookie, updateInventoryCustomerId } from './service/session'
