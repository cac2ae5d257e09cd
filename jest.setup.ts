import { configure } from '@testing-library/react-native'
import '@/app/core/common/dateLocale'

// The edges that a phone gives: each test runs with fresh ones of its own.
jest.mock('@/platform/cookies')
jest.mock('@/platform/DatePicker')
jest.mock('@/platform/digest')
jest.mock('@/platform/files')
jest.mock('@/platform/modals')
jest.mock('@/platform/secureStore')
jest.mock('@/platform/network')
jest.mock('@/platform/sqlite')
jest.mock('@/platform/settings')

// A busy machine takes longer than the usual second.
configure({ asyncUtilTimeout: 30_000 })

// The development log of each request would bury what a test has to say.
console.info = () => {}
