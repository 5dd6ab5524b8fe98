import { formatNow } from '@/core/dates';
import { useRecord, useSubmit } from '@/core/forms';
import { replaceRoute, useLeave, useRouteParams } from '@/core/nav';
import { refresh } from '@/core/refresh';
import { BottomBar, Button, confirm, LoadingView, Page, scrollableAlert, toast } from '@/core/ui';
import { useVisit, useVisitNote, VisitedCustomer, VisitNotes } from '@/field_work';
import {
  endVisit,
  getKhbfDetail,
  getKhbfVisiting,
  getLastNoteAndCommentText,
  type OfflineVisit,
  startVisit,
} from '@/offline_store';

const toCustomers = () => replaceRoute('离线客户拜访');

function tellLists(): void {
  refresh('离线客户拜访');
  refresh('离线正在拜访');
}

async function loadCard(customerId: number) {
  const answer = await getKhbfDetail({ customerId });
  if (answer.code !== 0) toast.fail(answer.msg ?? '', 2000);
  return answer;
}

/** One visit to a store, from entering it to leaving it. */
export default function OfflineStoreVisitScreen() {
  const { customerId = 0, customerName = '' } = useRouteParams<'离线进店拜访'>();
  useLeave({ to: { header: '离线客户拜访', system: '离线应用' } });
  const ending = useSubmit({
    send: (_post, ended: { id: number; note: string }) => endVisit(ended),
    on: { 0: tellLists },
  });
  const { customer, visit, state, begin } = useVisit<OfflineVisit>(
    { id: customerId, name: customerName },
    {
      doing: getKhbfVisiting,
      today: () => formatNow('yyyy-MM-dd'),
      end: ({ id }, words) => ending.submit({ id, note: words }),
      leave: toCustomers,
    },
  );
  const starting = useSubmit({
    send: () => startVisit({ customerId: customer.id }),
    refuse: (words) => scrollableAlert('警告', words),
    on: {
      0: ({ item }) => {
        tellLists();
        if (item) begin(item);
      },
    },
  });
  const ready = state === 'ready';
  const card = useRecord(() => loadCard(customer.id), customer.id, ready);
  const last = useRecord(() => getLastNoteAndCommentText({ customerId: customer.id }), customer.id, ready);
  const { note, setNote, forget } = useVisitNote('offlineVisitNote', visit?.id);

  const end = async (id: number) => {
    if (!(await confirm({ title: '确认', text: '确定结束拜访吗?' }))) return;
    if (!(await ending.submit({ id, note }))) return;
    forget();
    toCustomers();
  };
  return (
    <Page
      frozen={ending.busy}
      footer={
        ready && (
          <BottomBar>
            {visit ? (
              <Button title="结束拜访" busy={ending.busy} onPress={() => end(visit.id)} />
            ) : (
              <Button title="开始拜访" busy={starting.busy} onPress={starting.submit} />
            )}
          </BottomBar>
        )
      }
    >
      <VisitedCustomer name={customer.name} card={card.value} />
      {visit && <VisitNotes last={last.value} note={note} onChange={setNote} />}
      <LoadingView loading={state === 'checking'} />
    </Page>
  );
}
