import { useEffect, useState } from 'react';
import { apiRequest } from '@/core/api';
import { formatNow } from '@/core/dates';
import { StoredOrNew, useFields, useLookups, useSubmit, useToList, useUnsavedForm } from '@/core/forms';
import { useRouteParams } from '@/core/nav';
import { numberOf } from '@/core/numbers';
import {
  AddedInView,
  actionSheet,
  alertBox,
  BottomBar,
  Button,
  Cell,
  DateCell,
  Group,
  NoteField,
  Page,
  PickerCell,
  Pointed,
  Sheet,
  scrollableAlert,
} from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import { CustomerPicker } from '@/documents';
import { goodsOf, timeOf } from '../../rules/programme';
import { payWays } from '../../rules/retail/application';
import {
  type EntryForm,
  formOfStyle,
  newRetailEntry,
  openedEntry,
  type RetailEntry,
  retailBody,
  retailProblems,
  withCustomer,
} from '../../rules/retail/entry';
import { ApplicationHead } from '../programmes/ApplicationHead';
import { storeChoices } from '../programmes/choices';
import { useFollowUp } from '../programmes/useFollowUp';
import { loadApplication } from './loadApplication';
import { RetailFormCard } from './RetailFormCard';

const warn = (text: string) => alertBox({ title: '警告', text });

/** A salesman applies for displays in a store, and says how the store is paid. */
export default function RetailDisplayEntryScreen() {
  const { id = 0, customerId } = useRouteParams<'retaildisplayapplyadd'>();
  return (
    <StoredOrNew id={id} load={loadApplication}>
      {(stored) =>
        stored ? (
          <Entry id={id} open={() => openedEntry(stored.application, stored.activity)} />
        ) : (
          <Entry customerId={customerId} open={() => newRetailEntry(formatNow('yyyy-MM-dd'))} />
        )
      }
    </StoredOrNew>
  );
}

interface EntryProps {
  id?: number;
  /** Chosen from the start. */
  customerId?: number;
  open: () => RetailEntry;
}

function Entry({ id, customerId: given, open }: EntryProps) {
  const [start] = useState(open);
  const fields = useFields(start);
  const { values, change, problemOf } = fields;
  const { activity, customer, worker, forms } = values;
  const { lists } = useLookups(storeChoices);
  const programme = useFollowUp();
  const { follow: followCustomer, waiting: awaitsCustomer } = useFollowUp();
  const [picking, setPicking] = useState(false);
  const locked = id !== undefined;

  const pickCustomer = (customerId: number) =>
    followCustomer(
      () => apiRequest('/customer/detail', { customerId }),
      ({ name, area, businessArea, workerList = [] }) => {
        // The size that his own form asks for is the latter.
        const chosen = { id: customerId, name, area: numberOf(area) ? area : businessArea };
        change((now) => withCustomer(now, values, chosen, workerList[0]));
      },
    );
  const pickGiven = useLatest(pickCustomer);
  useEffect(() => {
    if (given) void pickGiven.current(given);
  }, [given]);

  const addForm = async () => {
    if (!activity?.displayStyles) return warn('请先选择陈列活动');
    if (!customer) return warn('请选择门店客户');
    const { displayStyles } = activity;
    const actions = displayStyles.map(({ displayTypeName }) => ({ text: displayTypeName }));
    const style = displayStyles[await actionSheet({ title: '陈列类型', actions })];
    if (!style) return;
    // Another customer may have arrived meanwhile, with other prices.
    change((now) => ({ forms: [...now.forms, formOfStyle(style, now.customer?.area)] }));
  };
  const replace = (next: EntryForm) =>
    change((now) => ({ forms: now.forms.map((form) => (form.key === next.key ? next : form)) }));

  const toList = useToList('retaildisplayapplys', { event: '门店陈列' });
  const { submit, busy } = useSubmit({
    send: (post, status: 0 | 2) => post('/display/apply/retail/save', retailBody(values, status, id)),
    refuse: (words) => scrollableAlert('警告', words),
    on: {
      0: () => {
        alertBox({ title: '提示', text: '陈列申请保存成功' });
        toList();
      },
    },
  });
  useUnsavedForm(values !== start);
  const save = (status: 0 | 2) => {
    const problems = retailProblems(values);
    const first = fields.point(problems);
    if (!first) return void submit(status);
    // Of the head the first problem speaks, of the forms each one.
    const inForms = forms.some(({ key }) => key === problems[0]?.field);
    for (const text of inForms ? [...problems.map((one) => one.text), '陈列形式不正确'] : [first]) warn(text);
  };
  const waiting = busy || programme.waiting || awaitsCustomer;
  return (
    <Page
      frozen={busy}
      footer={
        <BottomBar>
          <Button
            kind="quiet"
            flex={1.4}
            title="添加陈列"
            disabled={programme.waiting}
            onPress={() => void addForm()}
          />
          <Button kind="quiet" title="暂存" disabled={waiting} onPress={() => save(0)} />
          <Button title="保存" busy={waiting} onPress={() => save(2)} />
        </BottomBar>
      }
    >
      <ApplicationHead
        lists={lists}
        activity={activity}
        customer={customer}
        worker={worker}
        locked={locked}
        problemOf={problemOf}
        programme={programme}
        refuse={(words) => scrollableAlert('警告', words)}
        hint="请选择门店"
        onActivity={(chosen) => change({ activity: chosen })}
        onCustomer={() => setPicking(true)}
        onWorker={(chosen) => change({ worker: chosen })}
      >
        <Pointed problem={problemOf('payType')}>
          <PickerCell
            required
            label="兑现方式"
            options={payWays}
            value={values.payType}
            locked={locked}
            onPick={(payType) => change({ payType })}
          />
        </Pointed>
        <Pointed problem={problemOf('startDate')}>
          <DateCell
            required
            label="开始时间"
            value={values.startDate}
            locked={locked}
            onPick={(startDate) => change({ startDate })}
          />
        </Pointed>
        <Pointed problem={problemOf('endDate')}>
          <DateCell
            required
            label="截止时间"
            value={values.endDate}
            locked={locked}
            onPick={(endDate) => change({ endDate })}
          />
        </Pointed>
      </ApplicationHead>
      {activity && (
        <Group divided>
          <Cell label="商品" value={goodsOf(activity)} />
          <Cell label="活动时间" value={timeOf(activity)} />
        </Group>
      )}
      <NoteField
        value={values.description}
        placeholder="请输入备注"
        onChange={(description) => change({ description })}
      />
      {problemOf('forms') && <Pointed problem={problemOf('forms')} />}
      <AddedInView rows={forms}>
        {(form) => (
          <RetailFormCard
            form={form}
            problem={problemOf(form.key)}
            onChange={replace}
            onRemove={() => change((now) => ({ forms: now.forms.filter(({ key }) => key !== form.key) }))}
          />
        )}
      </AddedInView>
      <Sheet visible={picking} height={1} onClose={() => setPicking(false)}>
        <CustomerPicker
          close={(chosen) => {
            setPicking(false);
            if (chosen?.[0]) void pickCustomer(chosen[0].id);
          }}
        />
      </Sheet>
    </Page>
  );
}
