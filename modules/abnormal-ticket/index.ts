export { configCookie } from './configure'
export { updateAbnormalCustomerId } from './service/session'
