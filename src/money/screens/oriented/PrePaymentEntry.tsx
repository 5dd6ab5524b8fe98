import { useState } from 'react';
import { optionsOf } from '@/core/choices';
import { useFields, useLookups } from '@/core/forms';
import { notLoaded } from '@/core/problem';
import { BottomBar, Button, Cell, Group, Page, PickerCell, PlusRow, Pointed } from '@/core/ui';
import { LineCards, named, postAs, SupplierPicker, useWriter } from '@/documents';
import { isAmount } from '../../rules/isAmount';
import { type OrientedPrepayment, strategy } from '../../rules/oriented/orientedPrepayment';
import { openedPrePayment, prePaymentBody, prePaymentProblems } from '../../rules/oriented/prePayment';
import { AddPrepaidGoods } from './AddPrepaidGoods';
import { orientedLookups } from './lookups';
import { PaidAccounts } from './PaidAccounts';
import { PrePaymentTerms } from './PrePaymentTerms';
import { PrepaidGoodsCard } from './PrepaidGoodsCard';
import { useOrientedSave } from './useOrientedSave';
import { usePrepaidGoods } from './usePrepaidGoods';

/** We pay a supplier in advance, for a bonus or for goods that he holds for us. */
export function PrePaymentEntry({ stored }: { stored?: OrientedPrepayment }) {
  const [start] = useState(() => openedPrePayment(stored));
  const fields = useFields(start);
  const { values, change, problemOf } = fields;
  const { supplierName, workerId, type, payMoney, goods, accounts } = values;
  const { realname } = useWriter();
  const { lists, refilling } = useLookups(orientedLookups);
  const buyer = named(lists.workers, workerId, { id: stored?.workerId, name: stored?.worker });
  const lines = usePrepaidGoods(change);

  const { busy, operate } = useOrientedSave({
    list: '定向预付款',
    checks: [
      () => lines.awaited() && notLoaded,
      refilling(() => fields.point(prePaymentProblems(values, buyer))),
    ],
    checkMs: values.code && values.name && isAmount(payMoney) ? 1000 : 2000,
    send: (post, as) =>
      postAs(
        post,
        as,
        { kept: '/company/orient/payment/save', audited: '/company/orient/payment/check' },
        prePaymentBody(values, { status: as === 'audited' ? 4 : 0, worker: buyer, stored }),
      ),
  });

  const head = (
    <>
      <Group divided>
        <Pointed problem={problemOf('supplierName')}>
          <PlusRow
            label="供货商名称："
            value={supplierName}
            fixed={stored !== undefined}
            picker={(close) => (
              <SupplierPicker
                close={(chosen) => {
                  close();
                  if (chosen?.[0]) change({ supplierId: chosen[0].id, supplierName: chosen[0].name });
                }}
              />
            )}
          />
        </Pointed>
        <Pointed problem={problemOf('workerId')}>
          <PickerCell
            label="采购人："
            options={optionsOf(lists.workers)}
            value={workerId}
            name={stored?.worker}
            locked={stored !== undefined}
            onPick={(id) => change({ workerId: id })}
          />
        </Pointed>
        <Cell label="付款人：" value={stored ? stored.createdByName : realname} />
      </Group>
      <PrePaymentTerms fields={fields} />
      <PaidAccounts
        way="付款"
        rows={accounts}
        accounts={lists.cashAccounts}
        problem={problemOf('accounts')}
        onChange={(rows) => change({ accounts: rows })}
      />
      <AddPrepaidGoods fields={fields} addBrand={lines.addBrand} />
    </>
  );
  const footer = (
    <BottomBar>
      <Button title="操作" busy={busy} onPress={operate} />
    </BottomBar>
  );
  return (
    <Page scroll={false} frozen={busy} footer={footer}>
      {/* A brand brings hundreds of goods. */}
      <LineCards
        lines={goods}
        keyOf={({ key }) => key}
        above={head}
        card={(line) => (
          <PrepaidGoodsCard
            line={line}
            counted={type === strategy.goods}
            onChange={lines.replace}
            onDelete={lines.remove}
          />
        )}
      />
    </Page>
  );
}
