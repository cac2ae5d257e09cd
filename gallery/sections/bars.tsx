import { localStr } from '@/app/core/texts/localization'
import { appTheme } from '@/app/ui/theme/appTheme'
import { BottomActionBar } from '@/app/ui/widgets/BottomActionBar'
import { BottomBar } from '@/app/ui/widgets/BottomBar'
import { Button } from '@/app/ui/widgets/Button'
import { ScanSearchBar } from '@/app/ui/widgets/ScanSearchBar'
import { SearchBar } from '@/app/ui/widgets/SearchBar'
import { Toolbar } from '@/app/ui/widgets/Toolbar'
import type { Entry, Section } from '../entry'
import { Held, say } from '../samples'

const TITLE = () => say('Devices', '设备台账')
const LONG = () =>
  say('Low-voltage distribution room, panel 2', '一期工程低压配电室二号进线柜设备台账')
const onPress = () => {}
const LABELS = {
  add: 'app_add',
  edit: 'app_edit',
  delete: 'app_delete',
  filter: 'app_filter',
  share: 'app_share',
  calender: 'app_calendar',
  icon_more: 'app_more',
} as const

const actions = (...icons: (keyof typeof LABELS)[]) =>
  icons.map(icon => ({ icon, label: localStr(LABELS[icon]), onPress }))

const entries: readonly Entry[] = [
  {
    name: 'Toolbar',
    about: 'The app bar at the top of a tab’s page. A pushed screen has it in its frame.',
    states: () => ({
      'title only': <Toolbar title={TITLE()} />,
      'back, pictures': (
        <Toolbar title={TITLE()} navIcon="back" actions={actions('add', 'edit', 'delete')} />
      ),
      'the other pictures, a glyph': (
        <Toolbar
          title={TITLE()}
          navIcon="back"
          actions={actions('filter', 'share', 'calender', 'icon_more')}
        />
      ),
      'close, text action enabled and disabled': (
        <Toolbar
          title={TITLE()}
          navIcon="close"
          actions={[
            { label: localStr('app_edit'), onPress },
            { label: say('Save', '保存'), onPress, isDisabled: true },
          ]}
        />
      ),
      'disabled glyph and picture': (
        <Toolbar
          title={TITLE()}
          navIcon="icon"
          actions={actions('icon_more', 'edit').map(action => ({ ...action, isDisabled: true }))}
        />
      ),
      'suffix, pressable title': (
        <Toolbar title={TITLE()} navIcon="back" titleSuffix="(12)" titleClick={onPress} />
      ),
      'long title': (
        <Toolbar
          title={LONG()}
          navIcon="back"
          titleClick={onPress}
          actions={actions('icon_more')}
        />
      ),
      'transparent, own title colour': (
        <Toolbar
          title={TITLE()}
          navIcon="back"
          color="transparent"
          titleColor={appTheme.vhTextTitle}
          tintColor={appTheme.vhTextTitle}
        />
      ),
    }),
  },
  {
    name: 'ScanSearchBar',
    about: 'A search field with a button that scans a code instead. Focus shows the clear button.',
    states: () => {
      const placeholder = say('Name or number', '名称或编号')
      return {
        'with scan button': (
          <Held start="">
            {(text, hold) => (
              <ScanSearchBar
                value={text}
                placeholder={placeholder}
                onSearchTextChange={hold}
                onPressClear={() => hold('')}
              />
            )}
          </Held>
        ),
        'without scan button': (
          <Held start={LONG()}>
            {(text, hold) => (
              <ScanSearchBar
                isHiddenScan
                value={text}
                onSearchTextChange={hold}
                onPressClear={() => hold('')}
              />
            )}
          </Held>
        ),
        'read only': <ScanSearchBar isDisables placeholder={placeholder} />,
      }
    },
  },
  {
    name: 'SearchBar',
    about: 'The older search field, with a text that cancels the search.',
    states: () => ({
      'empty, filled, with cancel': ['', TITLE(), LONG()].map((start, index) => (
        <Held key={index} start={start}>
          {(text, hold) => (
            <SearchBar
              value={text}
              hint={say('Keyword', '输入关键字')}
              showCancel={index === 2}
              onChangeText={hold}
              onClear={() => hold('')}
              onCancel={() => hold('')}
            />
          )}
        </Held>
      )),
    }),
  },
  {
    name: 'BottomBar',
    about: 'Holds the action buttons of a screen at its bottom edge.',
    states: () => ({
      'default colours': (
        <BottomBar height={54}>
          <Button text={say('Submit', '提交')} onClick={onPress} style={{ minWidth: 200 }} />
        </BottomBar>
      ),
    }),
  },
  {
    name: 'BottomActionBar',
    about: 'The buttons at the foot of a detail screen.',
    states: () => {
      const create = { title: say('Create ticket', '创建工单'), kind: 'primary' } as const
      return {
        'one button': <BottomActionBar actions={[create]} />,
        'two buttons': <BottomActionBar actions={[{ title: say('Ignore', '忽略') }, create]} />,
        busy: <BottomActionBar actions={[{ ...create, isBusy: true }]} />,
      }
    },
  },
]

export const bars: Section = { name: 'Bars', folder: 'app/ui/widgets', entries }
