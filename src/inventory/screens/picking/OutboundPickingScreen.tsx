import ListChecks from 'lucide-react-native/icons/list-checks';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRouteParams } from '@/core/nav';
import {
  BottomBar,
  Button,
  EmptyView,
  Facts,
  FieldScroll,
  Figure,
  Group,
  IconButton,
  space,
} from '@/core/ui';
import { DocumentEntry, GoodsName, PickedGoods, pickingKinds, SendScanned } from '@/documents';
import { labelOf, placeOf } from '../../rules/picking/pickingGoods';
import { AllGoodsSheet } from './AllGoodsSheet';
import { usePicking } from './usePicking';

/** Picks the goods of a sales document and checks them out of the warehouse. */
export default function OutboundPickingScreen() {
  const { id = 0, merchantName, code, createdTime } = useRouteParams<'拣货'>();
  const picking = usePicking(id);
  const { list, goods, busy, go } = picking;
  const [over, setOver] = useState<'scanner' | 'all'>();
  const close = () => setOver(undefined);
  const done = list.filter((one) => one.done).length;
  const [first] = goods?.items ?? [];

  const body = (
    <FieldScroll contentStyle={styles.page} style={styles.fill}>
      <Group inset>
        <Facts lines={[[['客户名称：', merchantName]], [['单号：', code]], [['单据时间：', createdTime]]]} />
      </Group>
      {goods ? (
        <Group inset>
          <View style={styles.goods}>
            <View style={styles.progress}>
              <View style={styles.counts}>
                <Figure caption="当前拣货单序号：" value={placeOf(goods)} />
                <Figure caption="拣货进度：" value={`${done}/${list.length}`} />
              </View>
              <IconButton icon={ListChecks} label="查看全部" text onPress={() => setOver('all')} />
            </View>
            <GoodsName size={17} name={goods.goodsName} label={labelOf(goods)} norms={goods.packNorms} />
            <Facts
              lines={[
                [
                  ['条码:', first?.barcode],
                  ['单位:', first?.unit],
                ],
              ]}
            />
            <PickedGoods record={goods} kind={pickingKinds.document} onChange={picking.change} calendar />
          </View>
        </Group>
      ) : (
        <EmptyView title="没有需要拣货的产品" between />
      )}
    </FieldScroll>
  );
  const footer = goods && (
    <BottomBar>
      <Button kind="quiet" title="上一个" disabled={busy} onPress={() => go('previous')} />
      <Button kind="quiet" title="暂存" disabled={busy} onPress={() => go('pause')} />
      <Button kind="quiet" title="完成" disabled={busy} onPress={() => go('finish')} />
      <Button title="下一个" busy={busy} onPress={() => go('next')} />
    </BottomBar>
  );
  return (
    <>
      <DocumentEntry
        record={picking.record}
        saving={busy}
        pages={[{ name: 'goods', body, footer, onScan: () => setOver('scanner') }]}
      />
      <SendScanned
        type={9}
        params={{ businessId: id }}
        visible={over === 'scanner'}
        send={picking.sendScanned}
        onClose={close}
      />
      <AllGoodsSheet
        visible={over === 'all'}
        list={list}
        onClose={close}
        onPick={(chosen) => {
          close();
          picking.choose(chosen);
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { padding: space.m },
  goods: { gap: space.m },
  progress: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  counts: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: space.xl },
});
