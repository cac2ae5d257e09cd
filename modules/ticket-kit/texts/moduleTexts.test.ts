import { emitAppEvent } from '@/app/core/common/appEvents'
import { secureStore } from '@/app/core/session/secureStore'
import { stateLabel } from './labels'
import { createModuleTexts, SupportLanguage } from './moduleTexts'

test('all ticket pages change their language together, until the device decides again', async () => {
  const { localFormatStr } = createModuleTexts({ files: { en: '{0} files', zh: '{0}个附件' } })
  const texts = () => [localFormatStr('files', 2), stateLabel(10)]

  emitAppEvent('language_changed', SupportLanguage.zh)
  expect(texts()).toEqual(['2个附件', '待执行'])
  expect(await secureStore.getItem('lang_setting')).toBe('zh')

  emitAppEvent('language_changed', SupportLanguage.auto)
  expect(texts()).toEqual(['2 files', 'To Do'])
})
