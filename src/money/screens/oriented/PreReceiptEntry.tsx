import Eye from 'lucide-react-native/icons/eye';
import { useState } from 'react';
import { apiRequest } from '@/core/api';
import { awaited, optionsOf, refusedChoices } from '@/core/choices';
import { getTypeName, yhclsTP } from '@/core/dictionaries';
import { FormPage, useFields, useLookups } from '@/core/forms';
import { notLoaded } from '@/core/problem';
import { Cell, colors, Group, PickerCell, PlusRow, toast } from '@/core/ui';
import { CustomerPicker, MoneyField, postAs } from '@/documents';
import { type OrientedPrepayment, strategy } from '../../rules/oriented/orientedPrepayment';
import {
  atAmount,
  forCustomer,
  openedPreReceipt,
  type PreReceipt,
  preReceiptBody,
  preReceiptProblems,
  underPromotion,
} from '../../rules/oriented/preReceipt';
import { usePartnerRecord } from '../usePartnerRecord';
import { orientedLookups } from './lookups';
import { OrientedGoodsCard } from './OrientedGoodsCard';
import { PaidAccounts } from './PaidAccounts';
import { TierSheet } from './TierSheet';
import { useOrientedSave } from './useOrientedSave';

/** A customer pays in advance what one of our promotions asks for. */
export function PreReceiptEntry({ stored }: { stored?: OrientedPrepayment }) {
  const [start] = useState(() => openedPreReceipt(stored));
  const fields = useFields(start);
  const { values, change, problemOf } = fields;
  const { customerId, customerName, workerId, promotionId, payMoney, tier, bonus, goods, accounts } = values;
  const { lists, refilling } = useLookups(orientedLookups);
  const offers = usePartnerRecord(customerId, async (id) => {
    const { item = [], ...result } = await apiRequest('/customer/orient/payment/promotion/list', {
      customerId: id,
    });
    return { ...result, item };
  });
  const promotions =
    offers.value ?? (offers.state === 'refused' ? refusedChoices(offers.msg, offers.retry) : awaited);
  const promotion = promotions.find(({ id }) => id === promotionId);
  const [showsTiers, showTiers] = useState(false);

  // Until the promotion is there the record tells its strategy itself.
  const loading = offers.state === 'loading' ? stored?.type : undefined;
  const type = promotion?.subType ?? loading ?? (stored ? undefined : strategy.bonus);

  const { busy, operate } = useOrientedSave({
    list: '定向预收款',
    record: customerId ? offers : undefined,
    checks: [refilling(() => fields.point(preReceiptProblems(values, promotion)))],
    send: (post, as) =>
      postAs(
        post,
        as,
        { kept: '/customer/orient/payment/save', audited: '/customer/orient/payment/check' },
        preReceiptBody(values, { status: as === 'audited' ? 2 : 0, type, stored }),
      ),
  });

  const take = (changes: Partial<PreReceipt>) => {
    change(changes);
    if (changes.tier) toast.info('您已经选择的对应坎级', 1000);
  };
  const enterAmount = (typed: string) => {
    if (promotion) take(atAmount(promotion, typed));
    else toast.fail(stored && !offers.value ? notLoaded : '请先选择活动', 1000);
  };
  const noPromotions = () => toast.info('未查询到符合当前客户的活动！！', 1000);

  return (
    <FormPage button="操作" busy={busy} onPress={operate}>
      <Group divided>
        <PlusRow
          label="客户名称："
          value={customerName}
          fixed={stored !== undefined}
          picker={(close) => (
            <CustomerPicker
              close={(chosen) => {
                close();
                if (chosen?.[0]) change(forCustomer(chosen[0], values));
              }}
            />
          )}
        />
        <PickerCell
          label="收款人："
          options={optionsOf(lists.workers)}
          value={workerId}
          name={stored?.worker}
          locked={stored !== undefined}
          onPick={(id) => change({ workerId: id })}
        />
        {stored || !customerId || offers.value?.length === 0 ? (
          <Cell
            label="活动名称："
            value={stored?.name}
            placeholder={stored ? undefined : '请选择'}
            onPress={stored ? undefined : noPromotions}
          />
        ) : (
          <PickerCell
            label="活动名称："
            options={optionsOf(promotions)}
            value={promotionId}
            onPick={(id) => {
              const chosen = promotions.find((one) => one.id === id);
              if (chosen) take(underPromotion(chosen, values));
            }}
          />
        )}
        <Cell
          label="优惠策略："
          value={getTypeName(yhclsTP, type)}
          arrow={false}
          right={promotion && <Eye size={20} color={colors.accent} />}
          onPress={promotion && (() => showTiers(true))}
        />
      </Group>
      <Group divided>
        <MoneyField
          label="预收金额："
          placeholder="0.00"
          value={payMoney}
          error={problemOf('payMoney')?.text}
          onChange={enterAmount}
        />
        {type === strategy.bonus && (
          <Cell label="赠送金额：" value={`${tier ? (tier.promotionValue ?? 0) : bonus}元`} />
        )}
      </Group>
      <PaidAccounts
        way="收款"
        rows={accounts}
        accounts={lists.cashAccounts}
        problem={problemOf('accounts')}
        onChange={(rows) => change({ accounts: rows })}
      />
      {type === strategy.bonus &&
        promotion?.goodsList?.map((one, index) => <OrientedGoodsCard key={index} goods={one} />)}
      {type === strategy.goods &&
        goods.map((one, index) => (
          <OrientedGoodsCard key={index} goods={one} more={['数量:', one.number ?? one.goodsNumber]} />
        ))}
      {promotion && <TierSheet promotion={promotion} visible={showsTiers} onClose={() => showTiers(false)} />}
    </FormPage>
  );
}
