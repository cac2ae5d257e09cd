import { act, renderHook } from '@testing-library/react-native'
import { useAnswer } from '@/app/core/common/useAnswer'
import { testReply } from '@/app/core/net/testReply'
import { http } from '@/platform/http'
import { session } from './session'
import { loadDeviceTemplate, loadParameterTree } from './templateService'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

test('on a slow line, the choices for a found device come late, and still count', async () => {
  jest.useFakeTimers()
  session.change({ host: 'https://cloud.example' })
  const Data = { datas: [{ id: 5, name: '设备' }], groups: [{ fields: [] }] }
  jest.mocked(http).mockImplementation(async () => {
    await new Promise(resolve => setTimeout(resolve, 25_000))
    return testReply({ Code: '0', Data })
  })
  const { result } = renderHook(() => [useAnswer(loadParameterTree), useAnswer(loadDeviceTemplate)])
  const after = async (seconds: number) => {
    await act(() => jest.advanceTimersByTimeAsync(1000 * seconds))
    return result.current.map(({ status }) => status)
  }
  const askAnew = () => act(() => void result.current[0]!.reload())

  expect(await after(21)).toEqual(['failed', 'loading'])
  expect(await after(5)).toEqual(['ready', 'loading'])
  askAnew()
  expect(await after(21)).toEqual(['failed', 'loading'])
  askAnew()
  expect(await after(5)).toEqual(['ready', 'ready'])
})
