import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Badge } from '../Badge';
import { Checkbox } from '../choices/Checkbox';
import { Chip } from '../choices/Chip';
import { Switch } from '../choices/Switch';
import { SearchBar } from '../fields/SearchBar';
import { Group } from '../Group';
import { toast } from '../overlay/toast';
import { Status } from '../Status';
import { TabHeaderView } from '../TabHeaderView';

export function ChoiceStates() {
  const [text, setText] = useState('');
  const [agreed, setAgreed] = useState(true);
  const [on, setOn] = useState(true);
  const [tab, setTab] = useState(0);
  return (
    <>
      <Group>
        <SearchBar
          value={text}
          onChange={setText}
          onSearch={() => toast.info(`搜索 ${text}`)}
          placeholder="客户名/单号/产品名/条码"
          filter={{ count: 2, onPress: () => toast.info('筛选') }}
        />
      </Group>
      <Group>
        <View style={styles.row}>
          <Checkbox checked={agreed} onChange={setAgreed} name="同意" />
          <Checkbox checked="half" onChange={setAgreed} name="部分" />
          <Checkbox checked={false} disabled name="不可选" />
          <Switch value={on} onChange={setOn} label="发票" />
          <Switch value disabled label="不可用" />
        </View>
        <Switch row value={on} onChange={setOn} label="开具发票" />
      </Group>
      <Group>
        <TabHeaderView data={['当日数据', '当月数据', '经营日报']} value={tab} onChange={setTab} />
        <View style={styles.row}>
          <Status kind="draft" text="草稿" />
          <Status kind="waiting" text="待出库" />
          <Status kind="audit" text="待审核" />
          <Status kind="done" text="已审核" />
          <Status kind="warning" text="警告" />
          <Chip text="周建平" onRemove={() => toast.info('移除 周建平')} />
        </View>
        <View style={styles.row}>
          <Badge count={3} />
          <Badge count={100} />
          <Badge />
          <Badge count={2} kind="choice" />
        </View>
      </Group>
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 6,
    paddingHorizontal: 12,
    paddingVertical: 6,
  },
});
