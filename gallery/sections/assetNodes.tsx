import { useEffect, useState } from 'react'
import { Animated, View } from 'react-native'
import { useSelector } from 'react-redux'
import { openNoticedAlarm } from '@/app/alarms/older/openNoticedAlarm'
import type { InfoSection } from '@/app/assets/data/infoRows'
import { InfoList } from '@/app/assets/detail/common/InfoList'
import { InfoToolbar } from '@/app/assets/detail/common/InfoToolbar'
import { AssetDocumentCell } from '@/app/assets/detail/documents/AssetDocumentCell'
import { ProgressCircle } from '@/app/assets/device/runtime/ProgressCircle'
import { selectCustomer } from '@/app/core/session/customerSlice'
import { openPhotos } from '@/app/media/viewer/openPhotos'
import { toast } from '@/app/ui/dialogs/toast'
import { useScene } from '@/app/ui/scene/scene'
import { appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'
import type { Section } from '../entry'
import { Held, Open, Page, Row, say } from '../samples'

/** The local service has one older alarm for each kind of node, and numbers them alike everywhere. */
const ALARMS = [
  say('A power room', '配电室'),
  say('A floor', '楼层'),
  say('A panel', '配电柜'),
  say('A distribution box', '配电箱'),
  say('A device', '设备'),
  say('A circuit', '回路'),
  say('A spare panel', '备用柜'),
  say('A smart breaker', '智能断路器'),
  say('A drive', '变频器'),
]
const FIRST = 9001

function OpenAlarms() {
  const { navigation } = useScene()
  const { Id: customerId } = useSelector(selectCustomer)
  const open = (index: number) =>
    openNoticedAlarm(navigation, {
      alarmId: String(Number(customerId) * 10_000 + FIRST + index),
      onPostingCallback: () => {},
    })
  return (
    <Row>
      {ALARMS.map((text, index) => (
        <Open key={text} text={text} onPress={() => open(index)} />
      ))}
    </Row>
  )
}

const ROWS: readonly InfoSection[] = [
  {
    key: 'contacts',
    title: say('Contacts', '联系人'),
    data: [
      {
        title: say('Manager', '经理'),
        name: '陈杰',
        type: 'buildingAdmin',
        phone: '13912345678',
        email: 'chen.jie@amperio.example',
      },
      { title: '', name: '林悦', type: 'buildingAdmin' },
    ],
  },
  {
    key: 'rows',
    title: say('Live values', '实时数据'),
    hasHistory: true,
    data: [
      { title: say('Current', '电流'), value: '126A', type: 'historydata', formula: '(最大值)' },
      {
        title: say('Page', '网址'),
        value: 'https://example.com',
        type: 'web',
        actionLabel: '访问',
      },
    ],
  },
  { key: 'warranty', hasWarranty: true, data: [] },
]

/** The service has all but the last. */
const DOCUMENTS = [
  { Id: 1, FileName: 'Panel.png', ImageId: 'photo-panel.png' },
  { Id: 2, FileName: '', ImageId: 'photo-breaker.png' },
  { Id: 3, FileName: 'Protocol.pdf', PictureId: 'guide-transformer.pdf' },
  { Id: 4, FileName: 'Single-line diagram of substation 4.dwg', PictureId: 'diagram.dwg' },
]

function Documents() {
  const { navigation } = useScene()
  const open = (_: unknown, rowId: string) =>
    openPhotos(navigation, 'photo_show', {
      type: 'singlePhoto',
      arrPhotos: DOCUMENTS,
      index: Number(rowId),
    })
  return (
    <View style={{ flexDirection: 'row' }}>
      {DOCUMENTS.map((document, index) => (
        <AssetDocumentCell
          key={document.Id}
          rowData={document}
          rowId={String(index)}
          onRowClick={open}
        />
      ))}
    </View>
  )
}

function Rings() {
  const [progress] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const filling = Animated.loop(
      Animated.timing(progress, {
        toValue: 1,
        duration: 5000,
        useNativeDriver: false,
        isInteraction: false,
      }),
    )
    filling.start()
    return () => filling.stop()
  }, [progress])
  const look = {
    size: 88,
    thickness: 8,
    color: appTheme.vhBrandNomarl,
    unfilledColor: appTheme.vhBorderSplit,
  }
  return (
    <Row>
      <ProgressCircle
        {...look}
        progress={0.7}
        borderWidth={2}
        borderColor={appTheme.vhTextSecondary}
      />
      <ProgressCircle {...look} progress={0} indeterminate />
      <ProgressCircle {...look} progress={progress}>
        {share => (
          <PlainText style={{ color: look.color }}>{Math.round(100 * (share ?? 0))}%</PlainText>
        )}
      </ProgressCircle>
    </Row>
  )
}

export const assetNodes: Section = {
  name: 'Asset nodes',
  folder: 'app/assets/detail',
  entries: [
    {
      name: 'An older alarm about a node',
      about: 'A notice opens it on a phone. The name under its title leads to the node.',
      states: () => <OpenAlarms />,
    },
    {
      name: 'InfoList',
      about: 'What is known of a node, here with the rows that are rare.',
      states: () => (
        <Page style={{ height: 560 }}>
          <InfoList
            sections={ROWS}
            isFetching={false}
            onRefresh={() => {}}
            onOpen={() => {}}
            onHistory={() => toast.showInfo(say('History', '历史曲线'), undefined, 1)}
          />
        </Page>
      ),
    },
    {
      name: 'InfoToolbar',
      about: 'The bar of such a list without a frame, with a way to rename and to delete.',
      states: () => (
        <Held start={say('Panel 1', '1号柜')}>
          {(name, rename) => (
            <InfoToolbar
              node={{ Id: 1, Type: 4 }}
              name={name}
              logbookPermission
              onBack={() => {}}
              onRename={(_, entered) => rename(entered)}
              onRemove={() => toast.showInfo(say('Deleted', '已删除'), undefined, 1)}
            />
          )}
        </Held>
      ),
    },
    {
      name: 'AssetDocumentCell',
      about: 'Documents of a node, four in a row.',
      states: () => <Documents />,
    },
    {
      name: 'ProgressCircle',
      about: 'A ring with a border, one that turns, and one that follows an animation.',
      states: () => <Rings />,
    },
  ],
}
