/*
 * Lists the suppliers of the signed-in company with balances and contacts, searchable by text. A
 * supplier's actions lead to its orders, announcements and other screens, its address opens the
 * map, and a mark on the card shows unread announcements. The button at the foot opens the sheet
 * that looks for new suppliers; that sheet sits beside the list and shares nothing with it but the
 * `adding` flag.
 */
import Megaphone from 'lucide-react-native/icons/megaphone';
import { useCallback, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { apiRequest } from '@/core/api';
import { pageSizeNum } from '@/core/constants';
import { whileTyping } from '@/core/lists';
import { openRoute } from '@/core/nav';
import { PlaceCard, type PlaceFacts } from '@/core/places';
import { showPlace } from '@/core/position';
import { RecordList } from '@/core/records';
import { BottomBar, Button, colors, Status, touch } from '@/core/ui';
import type { CircleSupplier } from '../../rules/supplier';
import { useUnreadAnnouncements } from '../announcements/useUnreadAnnouncements';
import { AddSupplierSheet } from './AddSupplierSheet';
import { supplierEntries } from './supplierEntries';

/**
 * The spread stands after `start` and `pull`, so a setting of the same name in whileTyping would
 * win over those two, but not over `refused`.
 */
const behaviour = {
  start: pageSizeNum,
  pull: 'restart',
  ...whileTyping,
  refused: { rows: 'clear', show: 'none' },
} as const;

/**
 * The routes know the supplier as supplierId and supplierName, so the row's id and name are
 * renamed in this one place for the actions and the announcement mark.
 */
const paramsOf = ({ id, name }: CircleSupplier) => ({ supplierId: id, supplierName: name });

/**
 * Object.values keeps the order in which supplierEntries lists its entries, so that order is the
 * order of the actions, with the way to the full menu added last.
 */
const actionsOf = (supplier: CircleSupplier) => {
  const params = paramsOf(supplier);
  return [
    ...Object.values(supplierEntries(params)),
    { text: '更多...', run: () => openRoute('mysuppliercenter', params) },
  ];
};

const showAddress = (supplier: CircleSupplier) => showPlace(supplier, '当前供货商没有设置经纬度，无法查看！');

/** The companies that the signed-in one buys from, and the way to all that it does with each. */
export default function MySupplierListScreen() {
  const [adding, setAdding] = useState(false);
  const { unread } = useUnreadAnnouncements();
  // Kept between renders and made anew when `unread` changes, so the cards get a new function
  // exactly when their counts may differ. A supplier without an entry in `unread` counts as 0.
  const facts = useCallback(
    (supplier: CircleSupplier): PlaceFacts => ({
      caption: '供货商名称：',
      name: supplier.name,
      aside: <AnnouncementMark supplier={supplier} count={unread.get(supplier.id) ?? 0} />,
      lines: [
        [
          ['业务员：', supplier.contactor],
          ['电话：', supplier.phone],
        ],
        [
          ['资金余额：', supplier.money],
          ['费用余额：', supplier.cost],
        ],
        [['定向预付款：', supplier.sumMoney]],
      ],
      addressCaption: '地址：',
    }),
    [unread],
  );
  return (
    <>
      <RecordList<CircleSupplier>
        placeholder="企业名称、业务员"
        behaviour={behaviour}
        load={({ text, size }) =>
          apiRequest('/business/circle/supplier/list', { condition: text, currentPage: 1, pageSize: size })
        }
        card={(card) => <PlaceCard {...card} facts={facts} onAddress={showAddress} />}
        title={({ name }) => `供货商:${name}`}
        actions={actionsOf}
        back="商圈"
        footer={
          <BottomBar>
            <Button title="新增" onPress={() => setAdding(true)} />
          </BottomBar>
        }
      />
      <AddSupplierSheet visible={adding} onClose={() => setAdding(false)} />
    </>
  );
}

interface MarkProps {
  supplier: CircleSupplier;
  /** Of announcements that were not opened yet. */
  count: number;
}

function AnnouncementMark({ supplier, count }: MarkProps) {
  // One digit is the limit: 9 shows as '9', 12 as '9+', and 0 as the word for none. The same text
  // goes into the accessibility label, so the count is also read aloud.
  const shown = count > 9 ? '9+' : count > 0 ? String(count) : '无';
  // A pressable of its own within the card, leading straight to the announcements; it works with a
  // count of 0 too, where just the colours are quieter.
  return (
    <Pressable
      role="button"
      aria-label={`${supplier.name} 公告 ${shown}`}
      onPress={() => openRoute('供货商公告列表', paramsOf(supplier))}
      style={styles.mark}
    >
      <Megaphone size={20} color={count > 0 ? colors.out : colors.ink3} />
      <Status kind={count > 0 ? 'warning' : 'draft'} text={shown} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  mark: { flexDirection: 'row', alignItems: 'center', gap: 2, height: touch, marginTop: -10 },
});
