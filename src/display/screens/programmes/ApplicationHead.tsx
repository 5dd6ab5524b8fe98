import type { ReactNode } from 'react';
import { apiRequest } from '@/core/api';
import { type Choices, mapChoices, optionsOf } from '@/core/choices';
import type { Fields } from '@/core/forms';
import { Cell, Group, PickerCell, Pointed } from '@/core/ui';
import type { DisplayActivity, Person } from '../../rules/programme';
import type { useFollowUp } from './useFollowUp';

interface Props {
  lists: {
    activities: Choices<{ displayId: number; displayName: string }>;
    workers: Choices<{ id: number; name: string }>;
  };
  activity?: DisplayActivity;
  customer?: Person;
  worker?: Person;
  /** Stored: these three stay as they are. */
  locked: boolean;
  problemOf: Fields<object>['problemOf'];
  /** Loads the chosen programme. */
  programme: ReturnType<typeof useFollowUp>;
  /** Says why it did not load; else it is told like other refusals. */
  refuse?: (words: string) => void;
  hint: string;
  onActivity: (activity: DisplayActivity) => void;
  onCustomer: () => void;
  onWorker: (worker: Person | undefined) => void;
  children: ReactNode;
}

/** What every application begins with: its programme, the customer and his salesman. */
export function ApplicationHead(props: Props) {
  const { lists, activity, customer, worker, locked, problemOf, programme, children } = props;
  return (
    <Group divided>
      <Pointed problem={problemOf('activity')}>
        <PickerCell
          required
          label="活动主题"
          options={mapChoices(lists.activities, ({ displayId, displayName }) => ({
            value: displayId,
            label: displayName,
          }))}
          value={activity?.id}
          name={activity?.name}
          locked={locked}
          onPick={(id) =>
            programme.follow(() => apiRequest('/display/info', { id }), props.onActivity, props.refuse)
          }
        />
      </Pointed>
      <Pointed problem={problemOf('customer')}>
        <Cell
          required
          label="客户"
          value={customer?.name}
          placeholder={props.hint}
          onPress={locked ? undefined : props.onCustomer}
        />
      </Pointed>
      <PickerCell
        label="业务员"
        options={optionsOf(lists.workers)}
        value={worker?.id}
        name={worker?.name}
        locked={locked}
        onPick={(workerId) => props.onWorker(lists.workers.find(({ id }) => id === workerId))}
      />
      {children}
    </Group>
  );
}
