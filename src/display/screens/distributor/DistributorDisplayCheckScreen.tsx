import Camera from 'lucide-react-native/icons/camera';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { StoredRecord, useRecord } from '@/core/forms';
import { openRoute, useRouteParams } from '@/core/nav';
import { exact, numberOf, trimSpace } from '@/core/numbers';
import { Facts, Group, IconButton, Page, SearchBar, toast } from '@/core/ui';
import { LineCards } from '@/documents';
import type { DisplayStore, DistributorDisplayApplication } from '../../rules/distributor/application';
import { currentRound, roundTimes } from '../../rules/distributor/checkRound';
import { unlessNone } from '../../rules/programme';
import { LinesCell } from '../programmes/LinesCell';
import type { WithProgramme } from '../programmes/withProgramme';
import { loadApplication } from './loadApplication';

/** The stores of an application, whose displays are photographed in each round of the month. */
export default function DistributorDisplayCheckScreen() {
  const { id = 0 } = useRouteParams<'displayapplycheck'>();
  const record = useRecord(() => loadApplication(id), id);
  return <StoredRecord record={record}>{(opened) => <Stores {...opened} />}</StoredRecord>;
}

function Stores({ application, activity }: WithProgramme<DistributorDisplayApplication>) {
  const { id, customerId, customerName, name, salesman, startTime, displaySalesmanVoList = [] } = application;
  const [text, setText] = useState('');
  const [today] = useState(() => new Date().getDate());
  const rounds = activity?.inspecConfigList ?? [];
  const round = currentRound(rounds, today);
  const wanted = trimSpace(text) ?? '';
  const shown = displaySalesmanVoList.filter(({ salesroom = '' }) => salesroom.includes(wanted));
  const check = (store: DisplayStore) => {
    if (!round) return toast.info('当前不在检核时间内，暂不能进行检核！');
    openRoute('displayapplycheckstore', {
      salesroom: store,
      displayApplyId: id,
      customerId,
      customerName,
      checkIndex: round.indx,
    });
  };
  const above = (
    <Group divided>
      <View style={styles.facts}>
        <Facts
          lines={[
            [['活动主题:', activity?.name]],
            [['活动名称:', name]],
            [['客户名称:', customerName]],
            [
              ['业务员:', salesman],
              ['陈列年月:', startTime?.slice(0, 7)],
            ],
            [['当前检核：', `第${round?.indx ?? ''}次`]],
          ]}
        />
      </View>
      <LinesCell
        label="应检核次数:"
        value={unlessNone(activity?.checkTimes)}
        title="检核次数详情"
        lines={roundTimes(rounds)}
      />
    </Group>
  );
  const card = (store: DisplayStore) => (
    <Group
      divided
      title={`门店:${store.salesroom ?? ''}`}
      right={
        <IconButton
          icon={Camera}
          label={`检核 ${store.salesroom ?? ''}`}
          text="检核"
          color={round ? 'accent' : 'ink3'}
          onPress={() => check(store)}
        />
      }
    >
      {(store.displayApplyStyleVoList ?? []).map((form) => (
        <View key={form.id} style={styles.facts}>
          <Facts
            lines={[
              [
                ['陈列形式：', form.displayTypeName],
                ['陈列费用：', form.price],
              ],
              [
                ['数量：', form.displayNumber],
                ['金额：', exact(numberOf(form.price) * numberOf(form.displayNumber)).toFixed(2)],
              ],
              [['检核数量:', form.checkNumber]],
            ]}
          />
        </View>
      ))}
    </Group>
  );
  return (
    <Page
      scroll={false}
      banner={<SearchBar value={text} onChange={setText} onSearch={() => {}} placeholder="门店名过滤" />}
    >
      <LineCards lines={shown} keyOf={({ id }) => String(id)} above={above} card={card} />
    </Page>
  );
}

const styles = StyleSheet.create({ facts: { gap: 3, paddingHorizontal: 12, paddingVertical: 10 } });
