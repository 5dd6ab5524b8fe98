import { View } from 'react-native';
import type { ApiResult, PageResult } from '@/core/api';
import { GrowingListView, useGrowingList } from '@/core/lists';
import { Txt } from '@/core/ui';

interface Row {
  id: number;
  name: string;
}

const rows: Row[] = Array.from({ length: 5000 }, (_, index) => ({
  id: index,
  name: `溪澄天然饮用水 ${index}`,
}));
const load = async (): Promise<ApiResult<PageResult<Row>>> => ({
  code: 0,
  item: { list: rows, total: rows.length },
});

/** A list row of the usual size: a name, two captions and a number. */
export default function LongList() {
  const list = useGrowingList<Row>({ load, start: rows.length, growOn: 'never' });
  return (
    <GrowingListView
      list={list}
      keyOf={(item) => String(item.id)}
      row={(item) => (
        <View testID="row" style={{ padding: 12, backgroundColor: '#fff' }}>
          <Txt size={16} bold>
            {item.name}
          </Txt>
          <Txt size={14}>规格：550ml×24</Txt>
          <Txt size={14}>库存：{item.id}</Txt>
        </View>
      )}
    />
  );
}
