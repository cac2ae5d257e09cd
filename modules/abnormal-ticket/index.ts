export { configCookie, updateAbnormalCustomerId } from './service/session'
