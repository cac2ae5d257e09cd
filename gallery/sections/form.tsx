/*
 * Builds the gallery's samples of form fields and rows and exports them as one section. Where a
 * sample can be changed, a Held keeps its value: the field reports a change to hold, and the
 * render function draws the field again with the new value. Samples without a Held show fixed
 * values, or leave the typed text to the field itself. Nothing is saved, and handlers that have
 * nothing to do here share one empty function.
 */
import type { Id } from '@/app/core/common/id'
import { RadioChoices } from '@/app/ui/form/RadioChoices'
import { appTheme } from '@/app/ui/theme/appTheme'
import { DateRow } from '@/app/ui/form/DateRow'
import { OptionGrid } from '@/app/ui/form/OptionGrid'
import { PlaceFilter } from '@/app/ui/form/PlaceFilter'
import { SwitchRow } from '@/app/ui/form/SwitchRow'
import { TextField } from '@/app/ui/form/TextField'
import { ValueRow } from '@/app/ui/form/ValueRow'
import { groupByLetter } from '@/app/ui/format/letterGroups'
import { PlainText } from '@/app/ui/widgets/PlainText'
import type { Entry, Section } from '../entry'
import { Held, Page, say } from '../samples'

/**
 * Passed where a component takes a handler but the gallery has nothing to do: for the rows that
 * lead to another screen, the disabled switch, and the retry and apply of the place filter.
 */
const onPress = () => {}
/**
 * Milliseconds in 24 hours: 24 * 60 * 60 * 1000. The length is fixed, so a span that crosses a
 * change of daylight saving time ends at another hour of the clock.
 */
const DAY = 86_400_000

/**
 * Makes 40 places with Ids from 0 to 39. Id % 10 picks the first character, so each of the ten
 * initials gets four places: "A plant 1", "A plant 11", "A plant 21" and "A plant 31". Both
 * strings need ten characters in the same order, as the Chinese ones are chosen to begin with the
 * same letters in pinyin. A shorter string would put "undefined" into some names.
 */
const places = () =>
  groupByLetter(
    Array.from({ length: 40 }, (_, Id) => ({
      Id,
      Name: say(
        `${'ABCDEFGHKL'[Id % 10]} plant ${Id + 1}`,
        `${'安北成东鄂福广杭昆兰'[Id % 10]}${Id + 1}厂`,
      ),
    })),
  )

/**
 * Keeps its choice in a Held of its own, apart from the filter that contains it. The cast gives
 * the state the type readonly number[], so that hold accepts a readonly list as well as a mutable
 * one.
 */
const Kinds = () => (
  <Held start={[0] as readonly number[]}>
    {(chosen, hold) => (
      <OptionGrid
        testID="gallery.kinds"
        title={say('Kind', '类型')}
        options={[say('Factory', '工厂'), say('Office', '办公楼'), say('Store', '仓库')]}
        chosen={chosen}
        onChange={hold}
      />
    )}
  </Held>
)

const entries: readonly Entry[] = [
  {
    name: 'TextField',
    about: 'A row to type in. The line below shows where one types, and what is wrong.',
    // In the first state only the name is controlled, through value and hold; the serial number
    // and the current, which starts at 630, keep their own text. In the second, the error is
    // worked out from the text at each redraw: the empty start shows the message, and one typed
    // character, even a space, makes it undefined. Clearing the field brings the message back.
    states: () => ({
      'with a label': (
        <Held start={say('Main switch 1', '一号主开关')}>
          {(text, hold) => (
            <>
              <TextField label={say('Name', '名称')} isRequired value={text} onChangeText={hold} />
              <TextField
                label={say('Serial number', '序列号')}
                placeholder={say('Please input', '请输入')}
              />
              <TextField
                label={say('Rated current', '额定电流')}
                keyboardType="numeric"
                defaultValue="630"
              >
                <PlainText
                  style={{
                    marginLeft: 8,
                    fontSize: 16,
                    lineHeight: 24,
                    color: appTheme.vhTextSecondary,
                  }}
                >
                  A
                </PlainText>
              </TextField>
            </>
          )}
        </Held>
      ),
      'wrong while the text is empty': (
        <Held start="">
          {(text, hold) => (
            <TextField
              testID="gallery.wrong"
              label={say('Time estimate', '预计耗时')}
              value={text}
              onChangeText={hold}
              placeholder={say('Please input', '请输入')}
              error={text ? undefined : say('Please input time estimate', '请输入预计耗时')}
            />
          )}
        </Held>
      ),
      'read only': <TextField label={say('Name', '名称')} value="QF-102" editable={false} />,
      'several lines': (
        <Held start={say('Check the contacts of the circuit breaker.', '检查断路器触头与灭弧罩。')}>
          {(text, hold) => (
            <TextField
              testID="gallery.lines"
              multiline
              maxLength={1000}
              value={text}
              onChangeText={hold}
              placeholder={say('Description', '请详细描述工单任务')}
            />
          )}
        </Held>
      ),
    }),
  },
  {
    name: 'ValueRow',
    about: 'A value that is read, or that another screen changes.',
    // The rows differ in what they are given: a value without a handler, a handler without a
    // value, a value long enough to test the layout, and an error. They hold no state, so the
    // error stays after a press.
    states: () => (
      <>
        <ValueRow label={say('Building', '建筑')} value={say('Plant 1', '一号厂房')} />
        <ValueRow label={say('Manufacturer', '生产厂家')} onPress={onPress} isRequired />
        <ValueRow
          label={say('Executor', '执行人')}
          value={say(
            'Chen Jie, Lin Yue, Zhao Lei, Sun Hao, Wu Jianguo',
            '陈杰，林悦，赵磊，孙浩，吴建国，何婷，马国强',
          )}
          onPress={onPress}
        />
        <ValueRow
          label={say('Asset Range', '资产范围')}
          onPress={onPress}
          error={say('Please select assets', '请选择资产')}
        />
      </>
    ),
  },
  {
    name: 'RadioChoices',
    about: 'One out of a few, side by side.',
    // Each choice is a pair of value and label. Here false is a value that can be chosen and does
    // not mean that nothing is chosen.
    states: () => (
      <Page>
        <Held start={true}>
          {(chosen, hold) => (
            <RadioChoices
              testID="gallery.radio"
              choices={[
                [true, say('In order', '正常')],
                [false, say('Faulty', '异常')],
              ]}
              chosen={chosen}
              onChange={hold}
            />
          )}
        </Held>
      </Page>
    ),
  },
  {
    name: 'DateRow',
    about: 'A day, a time or both, from the dialog that also stands alone: DateDialog.',
    // All rows share one date, so a change in one shows in the others. Months count from 0, which
    // makes 6 July. The limits are worked out from the current date and move with it: day 15
    // allows days 10 to 20, and after choosing day 20 the range is 15 to 25. hold has to be given
    // a Date, since getTime is called on it at the next redraw. The last row has no onChange.
    states: () => (
      <Held start={new Date(2026, 6, 15, 9, 30)}>
        {(date, hold) => (
          <>
            <DateRow
              testID="gallery.date"
              label={say('Production date', '生产日期')}
              value={date}
              onChange={hold}
            />
            <DateRow
              testID="gallery.time"
              mode="time"
              label={say('Time', '时间')}
              value={date}
              onChange={hold}
            />
            <DateRow
              testID="gallery.limited"
              mode="datetime"
              label={say('Within ten days', '十天之内')}
              value={date}
              minimum={new Date(date.getTime() - 5 * DAY)}
              maximum={new Date(date.getTime() + 5 * DAY)}
              onChange={hold}
            />
            <DateRow label={say('Fixed', '不可修改')} value={date} />
          </>
        )}
      </Held>
    ),
  },
  {
    name: 'SwitchRow',
    about: 'A row that is on or off.',
    // A bare start means start={true}; the type argument widens the state to boolean, so that hold
    // takes false as well.
    states: () => (
      <>
        <Held<boolean> start>
          {(isOn, hold) => (
            <SwitchRow label={say('Notify me', '接收通知')} value={isOn} onChange={hold} />
          )}
        </Held>
        <SwitchRow
          label={say('Not to change', '不可修改')}
          value={false}
          onChange={onPress}
          isDisabled
        />
      </>
    ),
  },
  {
    name: 'PlaceFilter',
    about: 'The filter of an older list. A touch of the letters jumps to their places.',
    // Starts with Id 1 chosen, which is "B plant 2". places() runs again at each redraw, but it
    // yields the same Ids, so the choice still matches its places. Reset empties the chosen places
    // only: the kinds live in the Held inside Kinds and are not touched by it.
    states: () => (
      <Page style={{ height: 480 }}>
        <Held start={[1] as readonly Id[]}>
          {(chosen, hold) => (
            <PlaceFilter
              fields={[[say('Kind', '类型'), <Kinds key="kinds" />]]}
              groups={places()}
              chosen={chosen}
              onChoose={hold}
              status="ready"
              onRetry={onPress}
              onReset={() => hold([])}
              onApply={onPress}
            />
          )}
        </Held>
      </Page>
    ),
  },
]

export const form: Section = { name: 'Form', folder: 'app/ui/form', entries }
