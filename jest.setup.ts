// The edges that a phone gives: each test runs with fresh ones of its own.
jest.mock('@/platform/secureStore')
jest.mock('@/platform/network')
jest.mock('@/platform/sqlite')
