/*
 * Lays out points 1 to 4 of the bill in two columns, each item beside its caption. It holds no
 * logic: the whole `paper` is spread into each `WorkItem`, which picks its content by `name`. The
 * crew and the head count are separate items here, though both are derived from one list, so
 * editing the crew changes the count as well.
 */
import { StyleSheet, View } from 'react-native'
import { Heading, Label, Line } from './lines'
import { WorkItem, type Paper } from './WorkItem'

/** Who works, at what, where and when. */
export const LeftBlock = (paper: Paper) => (
  <View style={styles.columns}>
    <View style={styles.column}>
      <Heading text="1.工作负责人：">
        <WorkItem {...paper} name="GZFZR" label="工作负责人" width={176} />
      </Heading>
      <Line>
        <Label>班组：</Label>
        <WorkItem {...paper} name="BZ" label="班组" width={176} />
      </Line>
      <Heading text="2.工作班人员：">
        <WorkItem {...paper} name="GZBYY" label="工作班人员" width={176} />
      </Heading>
      <Line>
        <Label>人数：</Label>
        <WorkItem {...paper} name="RS" label="人数" />
      </Line>
    </View>
    <View style={styles.column}>
      <Heading text="3.工作内容：">
        <WorkItem {...paper} name="GZNR" label="工作内容" width={214} />
      </Heading>
      <Line>
        <Label>工作地点：</Label>
        <WorkItem {...paper} name="GZDD" label="工作地点" width={214} />
      </Line>
      <Heading text="4.计划工作时间" />
      <Line>
        <Label>开始时间：</Label>
        <WorkItem {...paper} name="JH_START" label="开始时间" width={214} />
      </Line>
      <Line>
        <Label>结束时间：</Label>
        <WorkItem {...paper} name="JH_END" label="结束时间" width={214} />
      </Line>
    </View>
  </View>
)

/**
 * `flex: 1` on both columns splits the width evenly, whatever the items inside ask for.
 */
const styles = StyleSheet.create({
  columns: { flexDirection: 'row', gap: 12 },
  column: { flex: 1, gap: 4 },
})
