import { View } from 'react-native'
import { privilege } from '@/app/core/session/privilege'
import { appTheme } from '@/app/ui/theme/appTheme'
import { Button } from '@/app/ui/widgets/Button'
import { Card } from '@/app/ui/widgets/Card'
import { FailureNotice } from '@/app/ui/widgets/FailureNotice'
import { FoldedText } from '@/app/ui/widgets/FoldedText'
import { IconTextList } from '@/app/ui/widgets/IconTextList'
import { layoutStyles } from '@/app/ui/widgets/layoutStyles'
import { NoContent } from '@/app/ui/widgets/NoContent'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { PlainTextInput } from '@/app/ui/widgets/PlainTextInput'
import { PrivilegeGate } from '@/app/ui/widgets/PrivilegeGate'
import { SectionHeaderText } from '@/app/ui/widgets/SectionHeaderText'
import { SeparatorLine } from '@/app/ui/widgets/SeparatorLine'
import type { Entry, Section } from '../entry'
import { Held, Page, Row, say } from '../samples'

const LONG_EN = 'The circuit breaker of the second low-voltage panel was inspected and is in order.'
const LONG_ZH =
  '二号低压配电柜的断路器已完成巡检，触头、灭弧罩与操作机构均正常，未发现过热或放电痕迹。'

const KINDS = ['primary', 'secondary', 'danger', 'quiet'] as const
const onClick = () => {}

const { cel, negL, negT, g1, p8 } = layoutStyles
const cell = [cel, negL, negT, g1, p8]
const cellText = () => ({ color: appTheme.vhTextPrimary })

const entries: readonly Entry[] = [
  {
    name: 'PlainText',
    about: 'A text that always shows its parent’s background.',
    states: () => {
      const style = { marginHorizontal: 16, color: appTheme.vhTextPrimary }
      return {
        'long text': <PlainText style={style}>{say(LONG_EN, LONG_ZH)}</PlainText>,
        'one line': (
          <PlainText style={style} numberOfLines={1}>
            {say(LONG_EN, LONG_ZH)}
          </PlainText>
        ),
      }
    },
  },
  {
    name: 'IconTextList',
    about: 'Names in a text. Each stands behind the icon of its kind.',
    states: () => (
      <View style={{ marginHorizontal: 16 }}>
        <IconTextList
          assets={['1#低压配电室', 'AA1 进线柜', 'AA2 电容补偿柜', '干式变压器']}
          assetIcons={['icon_room', 'icon_panel', 'icon_panel', 'icon_device']}
          separator="、"
        />
      </View>
    ),
  },
  {
    name: 'FoldedText, LinkedText',
    about: 'A long text shows its first lines; web addresses in it open.',
    states: () => {
      const text = `${say(LONG_EN, LONG_ZH)} https://example.com/manual?id=7 `
      return {
        'folds after 3 lines': (
          <Page>
            <Card>
              <FoldedText lines={3} text={text.repeat(4)} />
            </Card>
          </Page>
        ),
        'short enough': (
          <Page>
            <Card>
              <FoldedText lines={3} text={text} />
            </Card>
          </Page>
        ),
      }
    },
  },
  {
    name: 'Card',
    about: 'One subject of a detail page.',
    states: () => (
      <Page>
        <Card
          title={say('Work logs', '日志')}
          aside={<PlainText style={{ color: appTheme.vhTextSecondary }}>3/5</PlainText>}
        >
          <PlainText style={{ color: appTheme.vhTextPrimary }}>{say(LONG_EN, LONG_ZH)}</PlainText>
        </Card>
      </Page>
    ),
  },
  {
    name: 'Button',
    about: 'A text button of one of four kinds.',
    states: () => {
      const row = (state?: { isBusy?: boolean; disabled?: boolean }) => (
        <Row>
          {KINDS.map(kind => (
            <Button
              key={kind}
              kind={kind}
              text={say('Save', '保存')}
              onClick={onClick}
              {...state}
            />
          ))}
        </Row>
      )
      return {
        'primary, secondary, danger, quiet': row(),
        busy: row({ isBusy: true }),
        disabled: row({ disabled: true }),
        'long text': (
          <Row>
            <Button text={say(LONG_EN, LONG_ZH)} onClick={onClick} />
          </Row>
        ),
      }
    },
  },
  {
    name: 'NoContent',
    about: 'Stands where a page or a list has nothing to show. The wheel comes after 200 ms.',
    states: () => {
      const state = (status: Parameters<typeof NoContent>[0]['status']) => (
        <Page style={{ height: 180 }}>
          <NoContent status={status} onRetry={onClick} />
        </Page>
      )
      return { waiting: state('loading'), failed: state('failed'), empty: state('ready') }
    },
  },
  {
    name: 'FailureNotice',
    about: 'The same failure above what is held, or below the rows of a list.',
    states: () => <FailureNotice onRetry={onClick} />,
  },
  {
    name: 'PlainTextInput',
    about: 'The platform’s text field.',
    states: () => {
      const style = { marginHorizontal: 16, minHeight: 44, color: appTheme.vhTextTitle }
      const hint = { placeholder: say('Device name', '设备名称') }
      return {
        'empty, filled': (
          <>
            <PlainTextInput
              {...hint}
              style={style}
              placeholderTextColor={appTheme.vhTextDisabled}
            />
            <Held start={say('Main switch 1', '主开关 1')}>
              {(text, hold) => (
                <PlainTextInput {...hint} style={style} value={text} onChangeText={hold} />
              )}
            </Held>
          </>
        ),
      }
    },
  },
  {
    name: 'SeparatorLine',
    about: 'The line between the rows of older lists.',
    states: () => ({
      'full width': <SeparatorLine />,
      'inset by 16': <SeparatorLine marginWithLeft={16} />,
    }),
  },
  {
    name: 'SectionHeaderText',
    about: 'A grey title on a strip above a section.',
    states: () => ({
      'with a text': <SectionHeaderText text={say('Basic information', '基本信息')} />,
      'long text': <SectionHeaderText text={say(LONG_EN, LONG_ZH)} />,
    }),
  },
  {
    name: 'layoutStyles',
    about: 'Style atoms for tables: neighbouring borders are one line.',
    states: () => ({
      'two rows of cells': (
        <View style={layoutStyles.p16}>
          {[1, 2].map(row => (
            <View key={row} style={layoutStyles.r}>
              {['A', 'B', 'C'].map(column => (
                <View key={column} style={cell}>
                  <PlainText style={cellText()}>{`${column}${row}`}</PlainText>
                </View>
              ))}
            </View>
          ))}
        </View>
      ),
    }),
  },
  {
    name: 'PrivilegeGate',
    about: 'Shows its content only to users who hold the privilege.',
    states: () => {
      const { AlarmRead, AlarmFull } = privilege.CodeMap
      const content = (
        <PlainText style={[cellText(), layoutStyles.mh16]}>{say('Content', '内容')}</PlainText>
      )
      return {
        'held by the user': <PrivilegeGate code={AlarmRead}>{content}</PrivilegeGate>,
        'not held: nothing': <PrivilegeGate code={AlarmFull}>{content}</PrivilegeGate>,
      }
    },
  },
]

export const basics: Section = { name: 'Basics', folder: 'app/ui/widgets', entries }
