/*
 * Draws the four signatures under the safety measures as a single table row with two cells, the
 * issuer and receiver on the left, the two later signatures on the right. Whether the bill has
 * been received is read from `TABLE_SIGN2` and changes only the left cell.
 */
import { StyleSheet, View } from 'react-native'
import { Table } from '@/app/bills/widgets/Table'
import { isFilled } from '../jobBillKeys'
import { Label, Line } from './lines'
import { WorkItem, type Paper } from './WorkItem'

/** Below the safety measures: who has issued them, and who answers for them. */
export function TableSignatures(paper: Paper) {
  const { bill } = paper
  // The receiver's signature stands for the receipt itself: once filled, the time of receipt
  // appears and the caption gets shorter. The `label` given to the item stays the same in both
  // cases.
  const isReceived = isFilled(bill, 'TABLE_SIGN2')
  const receiver = isReceived ? '值班负责人：' : '值班负责人收到工作票：'
  return (
    // Its upper line is the last one of the table above.
    <View style={styles.joined}>
      <Table grid="6;6">
        <View style={styles.cell}>
          <Line>
            <Label>工作票签发人签名：</Label>
            <WorkItem {...paper} name="TABLE_SIGN1" label="工作票签发人签名" />
          </Line>
          {isReceived && (
            <Line>
              <Label>收到工作票时间：{bill.safetyMeasure?.safetyAcceptTime}</Label>
            </Line>
          )}
          <Line>
            <Label>{receiver}</Label>
            <WorkItem {...paper} name="TABLE_SIGN2" label="值班负责人收到工作票" />
          </Line>
        </View>
        <View style={styles.cell}>
          <Line>
            <Label>工作许可人签名：</Label>
            <WorkItem {...paper} name="TABLE_SIGN3" label="工作许可人签名" />
          </Line>
          <Line>
            <Label>值班负责人签名：</Label>
            <WorkItem {...paper} name="TABLE_SIGN4" label="值班负责人签名" />
          </Line>
        </View>
      </Table>
    </View>
  )
}

/**
 * The minimum height belongs to the cell, so the row keeps its size when the time line appears, as
 * long as the lines fit.
 */
const styles = StyleSheet.create({
  joined: { marginTop: -1 },
  cell: { minHeight: 120, paddingVertical: 4 },
})
