import type { FlashListRef } from '@shopify/flash-list';
import { useCallback, useRef, useState } from 'react';
import { apiRequest } from '@/core/api';
import { isAwaited } from '@/core/choices';
import { StoredOrNew, useFields, useLookups, useSubmit, useToList, useUnsavedForm } from '@/core/forms';
import { useRouteParams } from '@/core/nav';
import type { Problem } from '@/core/problem';
import {
  alertBox,
  BottomBar,
  Button,
  CellField,
  DateCell,
  Page,
  Pointed,
  Sheet,
  scrollableAlert,
} from '@/core/ui';
import { CustomerPicker, LineCards } from '@/documents';
import {
  composedName,
  type DistributorEntry,
  distributorBody,
  distributorProblems,
  type EntryStore,
  newDistributorEntry,
  openedEntry,
  withCustomer,
  withStores,
} from '../../rules/distributor/entry';
import { DisplayStorePicker } from '../DisplayStorePicker';
import { ApplicationHead } from '../programmes/ApplicationHead';
import { distributorChoices } from '../programmes/choices';
import { useFollowUp } from '../programmes/useFollowUp';
import { ActivityRows } from './ActivityRows';
import { loadApplication } from './loadApplication';
import { StoreForms } from './StoreForms';

/** A salesman applies for a distributor: displays in his stores, for one month of a programme. */
export default function DistributorDisplayEntryScreen() {
  const { id = 0 } = useRouteParams<'displayapplyadd'>();
  return (
    <StoredOrNew id={id} load={loadApplication}>
      {(stored) =>
        stored ? (
          <Entry id={id} open={() => openedEntry(stored.application, stored.activity)} />
        ) : (
          <Entry open={() => newDistributorEntry} />
        )
      }
    </StoredOrNew>
  );
}

function Entry({ id, open }: { id?: number; open: () => DistributorEntry }) {
  const [start] = useState(open);
  const fields = useFields(start);
  const { values, change, problemOf } = fields;
  const { activity, customer, salesman, stores } = values;
  const view = useRef<FlashListRef<EntryStore>>(null);
  const changeStore = useCallback(
    (next: EntryStore) =>
      change((now) => ({ stores: now.stores.map((one) => (one.key === next.key ? next : one)) })),
    [change],
  );
  const removeStore = useCallback(
    (gone: string) => change((now) => ({ stores: now.stores.filter(({ key }) => key !== gone) })),
    [change],
  );
  const { lists } = useLookups(distributorChoices);
  const programme = useFollowUp();
  const chosenCustomer = useFollowUp();
  const [picking, setPicking] = useState<'customer' | 'stores'>();
  const locked = id !== undefined;

  const pickCustomer = (customerId: number) =>
    chosenCustomer.follow(
      () => apiRequest('/customer/detail', { customerId }),
      ({ name, workerList = [] }) =>
        change((now) => withCustomer(now, values, { id: customerId, name }, workerList[0])),
    );

  const toList = useToList('displayapplys', { event: '经销商陈列' });
  const { submit, busy } = useSubmit({
    send: (post, status: 0 | 2) =>
      post('/display/apply/distributor/save', distributorBody(values, status, lists.workers, id)),
    refuse: (words) => scrollableAlert('错误信息', words),
    on: {
      0: () => {
        alertBox({ title: '保存成功', text: '恭喜!' });
        toList();
      },
    },
  });
  useUnsavedForm(values !== start);
  /** A store that is out of view is not drawn, and could not point at what it lacks. */
  const pointAt = async (problems: readonly Problem[]) => {
    const index = stores.findIndex(({ forms }) => forms.some(({ key }) => key === problems[0]?.field));
    if (index >= 0) await view.current?.scrollToIndex({ index });
    fields.point(problems);
  };
  const save = (status: 0 | 2) => {
    const problems = distributorProblems(values);
    if (!problems[0]) return void submit(status);
    alertBox({ title: '错误信息', text: problems[0].text });
    void pointAt(problems);
  };
  // They tell the department of the salesman.
  const awaitsWorkers = salesman !== undefined && isAwaited(lists.workers);
  const waiting = busy || programme.waiting || chosenCustomer.waiting || awaitsWorkers;
  return (
    <Page
      scroll={false}
      frozen={busy}
      footer={
        <BottomBar>
          <Button kind="quiet" flex={1.4} title="添加门店" onPress={() => setPicking('stores')} />
          <Button kind="quiet" title="暂存" disabled={waiting} onPress={() => save(0)} />
          <Button title="保存" busy={waiting} onPress={() => save(2)} />
        </BottomBar>
      }
    >
      <LineCards
        view={view}
        lines={stores}
        keyOf={({ key }) => key}
        above={
          <>
            <ApplicationHead
              lists={lists}
              activity={activity}
              customer={customer}
              worker={salesman}
              locked={locked}
              problemOf={problemOf}
              programme={programme}
              hint="请选择客户"
              onActivity={(chosen) => change({ activity: chosen })}
              onCustomer={() => setPicking('customer')}
              onWorker={(worker) => change({ salesman: worker })}
            >
              <Pointed problem={problemOf('month')}>
                <DateCell
                  required
                  mode="month"
                  label="陈列年月"
                  value={values.month}
                  locked={locked}
                  onPick={(month) => change((now) => ({ month, name: composedName({ ...now, month }) }))}
                />
              </Pointed>
              <CellField
                required
                label="活动名称"
                placeholder="请输入活动名称"
                readOnly={locked}
                value={values.name}
                error={problemOf('name')?.text}
                onChangeText={(name) => change({ name })}
              />
            </ApplicationHead>
            {activity && <ActivityRows activity={activity} />}
            {problemOf('stores') && <Pointed problem={problemOf('stores')} />}
          </>
        }
        card={(store) => (
          <StoreForms
            store={store}
            activity={activity}
            awaitsActivity={programme.waiting}
            problemOf={problemOf}
            onChange={changeStore}
            onRemove={removeStore}
          />
        )}
      />
      <Sheet visible={picking !== undefined} height={1} onClose={() => setPicking(undefined)}>
        {picking === 'customer' ? (
          <CustomerPicker
            close={(chosen) => {
              setPicking(undefined);
              if (chosen?.[0]) void pickCustomer(chosen[0].id);
            }}
          />
        ) : (
          <DisplayStorePicker
            multiple
            close={(chosen = []) => {
              setPicking(undefined);
              const next = withStores(stores, chosen);
              change({ stores: next });
              // He goes on with the first new one.
              const index = stores.length;
              if (next.length > index)
                requestAnimationFrame(() => view.current?.scrollToIndex({ index, animated: true }));
            }}
          />
        )}
      </Sheet>
    </Page>
  );
}
