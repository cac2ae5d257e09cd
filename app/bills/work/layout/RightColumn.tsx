/*
 * Lays out points 7 to 13 of the bill, from the permit to its return, in one narrow column.
 * `paper` is handed down unchanged through `Permit`, `End` and `Return` to the items, which decide
 * by `name` how they look. `Sign` covers the common case where one label serves as both the
 * caption and the name of the item. Only `Return` looks at the bill and its state itself, because
 * its heading changes once the bill is signed back.
 */
import { StyleSheet, View } from 'react-native'
import { isFilled } from '../jobBillKeys'
import { Heading, Label, Line } from './lines'
import { WorkItem, type ItemProps, type Paper } from './WorkItem'

/** Who signs here. */
const Sign = (item: ItemProps) => (
  <Line>
    <Label>{item.label}：</Label>
    <WorkItem {...item} />
  </Line>
)

/** Since when people work, and who answers for them. */
const Permit = (paper: Paper) => (
  <>
    <Heading text="7.许可开始工作时间" />
    <Line>
      <WorkItem {...paper} name="XK_TIME" label="许可开始工作时间" width={313} />
    </Line>
    <Sign {...paper} name="XK_SIGN1" label="工作许可人" />
    <Sign {...paper} name="XK_SIGN2" label="工作负责人" />

    <Heading text="8.工作负责人变动" />
    <Line>
      <Label>原工作负责人</Label>
      <WorkItem {...paper} name="BD_OLD" label="原工作负责人" width={174} />
      <Label>离去</Label>
    </Line>
    <Line>
      <Label>变更</Label>
      <WorkItem {...paper} name="BD_NOW" label="变更后工作负责人" width={174} />
      <Label>为工作负责人</Label>
    </Line>
    <Line>
      <Label>变更时间</Label>
      <WorkItem {...paper} name="BD_TIME" label="变更时间" width={174} />
    </Line>
    <Sign {...paper} name="BD_SIGN" label="工作票签发人签名" />
  </>
)

/** How the work ended, and the return of the bill. */
const End = (paper: Paper) => (
  <>
    <Heading text="9.工作票延期" />
    <Line>
      <Label>有效期延长到</Label>
      <WorkItem {...paper} name="YQ_TIME" label="有效期延长到" width={218} />
    </Line>
    <Sign {...paper} name="YQ_SIGN1" label="工作负责人" />
    <Sign {...paper} name="YQ_SIGN2" label="值班负责人" />

    <Heading text="10.工作终结" />
    <Line>
      <Label>工作人员已全部撤离,现场清理完毕</Label>
    </Line>
    <Line>
      <Label>全部工作于</Label>
      <WorkItem {...paper} name="ZJ_TIME" label="全部工作结束时间" width={189} />
      <Label>结束</Label>
    </Line>
    <Sign {...paper} name="ZJ_SIGN1" label="工作负责人" />
    <Sign {...paper} name="ZJ_SIGN2" label="工作许可人" />
    <Line>
      <Label>接地刀</Label>
      <WorkItem {...paper} name="ZJ_JDD" label="接地刀号" width={64} />
      <Label>号等共</Label>
      <WorkItem {...paper} name="ZJ_GROUP" label="接地刀组数" width={64} />
      <Label>组已拆除</Label>
    </Line>
    <Sign {...paper} name="ZJ_SIGN3" label="值班负责人" />

    <Heading text="11.检修和试验结果" />
    <Line>
      <WorkItem {...paper} name="JX_RESULT" label="检修和试验结果" width={313} />
    </Line>
    <Heading text="12.备注（选填）" />
    <Line>
      <WorkItem {...paper} name="REMARK" label="备注" width={313} />
    </Line>
    <Return {...paper} />
  </>
)

/**
 * Until `HS_SIGN` is filled, the heading asks for the signature and holds the item itself.
 * Afterwards the heading states the return, and the signature moves to a line of its own.
 */
const Return = (paper: Paper) => {
  const { bill, state } = paper
  if (!isFilled(bill, 'HS_SIGN')) {
    return (
      <Heading text="13.工作票签发人收回工作票：">
        <WorkItem {...paper} name="HS_SIGN" label="工作票签发人" />
      </Heading>
    )
  }
  // With a complete time T, the heading reads 13.工作票已于T检查无误，回收 while the bill is open for its
  // return, and 13.工作票已于T回收 in other states. A missing time leaves a gap instead of the word
  // "undefined".
  const isChecked = state === 'WAITING_RECYCLE' ? '检查无误，' : ''
  return (
    <>
      <Heading text={`13.工作票已于${bill.completeTime ?? ''}${isChecked}回收`} />
      <Sign {...paper} name="HS_SIGN" label="工作票签发人" />
    </>
  )
}

/**
 * `isWhole` is taken off before the rest is passed on, so the sections receive a plain `Paper`.
 * Without it `End` is not rendered at all, which leaves out points 9 to 13.
 */
type Props = Paper & {
  /** Without it, only what a phone shows first. */
  readonly isWhole: boolean
}

/** From the permit to the return of the bill. */
export const RightColumn = ({ isWhole, ...paper }: Props) => (
  <View style={styles.column}>
    <Permit {...paper} />
    {isWhole && <End {...paper} />}
  </View>
)

/**
 * Fixed width: the widest items above ask for 313 of these 340, so change them together.
 */
const styles = StyleSheet.create({ column: { width: 340, gap: 4 } })
