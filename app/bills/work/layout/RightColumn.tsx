import { StyleSheet, View } from 'react-native'
import { isFilled, type ItemKey } from '../jobBillKeys'
import { Heading, Label, Line } from './lines'
import { WorkItem, type Paper } from './WorkItem'

/** From the permit to the return of the bill. */
export function RightColumn(paper: Paper) {
  const { bill, state } = paper
  const item = (name: ItemKey, label: string, width: number) => (
    <WorkItem {...paper} name={name} label={label} width={width} />
  )
  const sign = (label: string, name: ItemKey) => (
    <Line>
      <Label>{label}：</Label>
      <WorkItem {...paper} name={name} label={label} />
    </Line>
  )
  return (
    <View style={styles.column}>
      <Heading text="7.许可开始工作时间" />
      <Line>{item('XK_TIME', '许可开始工作时间', 313)}</Line>
      {sign('工作许可人', 'XK_SIGN1')}
      {sign('工作负责人', 'XK_SIGN2')}

      <Heading text="8.工作负责人变动" />
      <Line>
        <Label>原工作负责人</Label>
        {item('BD_OLD', '原工作负责人', 174)}
        <Label>离去</Label>
      </Line>
      <Line>
        <Label>变更</Label>
        {item('BD_NOW', '变更后工作负责人', 174)}
        <Label>为工作负责人</Label>
      </Line>
      <Line>
        <Label>变更时间</Label>
        {item('BD_TIME', '变更时间', 174)}
      </Line>
      {sign('工作票签发人签名', 'BD_SIGN')}

      <Heading text="9.工作票延期" />
      <Line>
        <Label>有效期延长到</Label>
        {item('YQ_TIME', '有效期延长到', 218)}
      </Line>
      {sign('工作负责人', 'YQ_SIGN1')}
      {sign('值班负责人', 'YQ_SIGN2')}

      <Heading text="10.工作终结" />
      <Line>
        <Label>工作人员已全部撤离,现场清理完毕</Label>
      </Line>
      <Line>
        <Label>全部工作于</Label>
        {item('ZJ_TIME', '全部工作结束时间', 189)}
        <Label>结束</Label>
      </Line>
      {sign('工作负责人', 'ZJ_SIGN1')}
      {sign('工作许可人', 'ZJ_SIGN2')}
      <Line>
        <Label>接地刀</Label>
        {item('ZJ_JDD', '接地刀号', 64)}
        <Label>号等共</Label>
        {item('ZJ_GROUP', '接地刀组数', 64)}
        <Label>组已拆除</Label>
      </Line>
      {sign('值班负责人', 'ZJ_SIGN3')}

      <Heading text="11.检修和试验结果" />
      <Line>{item('JX_RESULT', '检修和试验结果', 313)}</Line>
      <Heading text="12.备注（选填）" />
      <Line>{item('REMARK', '备注', 313)}</Line>

      {isFilled(bill, 'HS_SIGN') ? (
        <>
          <Heading
            text={`13.工作票已于${bill.completeTime ?? ''}${state === 'WAITING_RECYCLE' ? '检查无误，' : ''}回收`}
          />
          {sign('工作票签发人', 'HS_SIGN')}
        </>
      ) : (
        <Heading text="13.工作票签发人收回工作票：">
          <WorkItem {...paper} name="HS_SIGN" label="工作票签发人" />
        </Heading>
      )}
    </View>
  )
}

const styles = StyleSheet.create({ column: { width: 340, gap: 4 } })
