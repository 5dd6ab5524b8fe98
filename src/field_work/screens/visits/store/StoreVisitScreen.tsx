import { apiRequest } from '@/core/api';
import { useRecord, useSubmit } from '@/core/forms';
import { replaceRoute, useLeave, useReturn, useRouteParams, useShown } from '@/core/nav';
import { useHeldPosition } from '@/core/position';
import { BottomBar, Button, Group, LoadingView, Page, Refused } from '@/core/ui';
import { useItem } from '@/core/useAnswer';
import type { VisitRecord } from '../../../rules/visits/visitRecord';
import { PlaceLine } from '../PlaceLine';
import { GatePhotoField } from './GatePhotoField';
import { doing, endVisit, tellLists } from './keptVisits';
import { useGatePhoto } from './useGatePhoto';
import { useStartVisit } from './useStartVisit';
import { useVisit } from './useVisit';
import { useVisitNote } from './useVisitNote';
import { forgetPhotos, mayEnd, useVisitPhotos } from './useVisitPhotos';
import { VisitedCustomer } from './VisitedCustomer';
import { VisitLinks } from './VisitLinks';
import { VisitNotes } from './VisitNotes';
import { VisitPhotosCell } from './VisitPhotos';

/** One visit to a store, from the door to its end. */
export default function StoreVisitScreen() {
  const opened = useRouteParams<'进店拜访'>();
  const { customerId = 0, customerName = '', visitlineId = '', visitlineName = '' } = opened;
  const line = { name: '拜访线路客户', params: { visitlineId, visitlineName } } as const;
  useLeave({
    to: { header: visitlineId ? line : { name: '拜访线路', params: { type: 2 } }, system: '应用' },
  });
  const shown = useShown();
  const ending = useSubmit({
    send: (_post, { id, note }: { id: number; note: string }) => endVisit(id, note),
    on: {
      0: (_, { id }) => {
        forgetPhotos(id);
        tellLists();
      },
    },
  });
  const { customer, visit, state, begin, check } = useVisit<VisitRecord>(
    { id: customerId, name: customerName },
    {
      doing,
      end: async ({ id }, note) => (await mayEnd(id, false, shown)) && ending.submit({ id, note }),
      leave: () => replaceRoute('应用'),
    },
  );
  // The position decides about the start; after it the phone's battery is worth more.
  const held = useHeldPosition({ fixes: visit ? 1 : Number.POSITIVE_INFINITY });
  const ready = state === 'ready';
  const about = { customerId: customer.id };
  const card = useRecord(() => apiRequest('/customer/detail', about), customer.id, ready);
  const last = useItem(ready && customer.id, () => apiRequest('/visiting/comment/note', about));
  useReturn(() => {
    // An order or a receipt written in the store changes what its customer owes.
    if (ready) card.retry();
  });
  const gate = useGatePhoto(customer, visit !== undefined);
  const photos = useVisitPhotos(customer.name, visit?.id);
  const { note, setNote, forget } = useVisitNote('visitNote', visit?.id);

  const starting = useStartVisit({
    customerId: customer.id,
    card,
    held,
    gate,
    begun: (begun) => {
      tellLists();
      if (begun?.customerId === customer.id) begin({ ...begun, gateImgUrl: begun.gateImgUrl || gate.url });
      else void check();
    },
  });

  const end = async (id: number) => {
    if (!(await mayEnd(id, true, shown)) || !(await ending.submit({ id, note }))) return;
    forget();
    if (!shown()) return;
    if (visitlineId) replaceRoute(line.name, line.params);
    else replaceRoute('拜访线路', { type: 1 });
  };
  // Who goes on with another customer's visit writes his order.
  const order =
    visit && customer.id !== customerId
      ? {
          ...about,
          customerName: customer.name,
          visitlineId: visit.visitlineId,
          visitlineName: visit.visitlineName,
        }
      : opened;
  return (
    <Page
      frozen={starting.sending || ending.busy}
      footer={
        ready && (
          <BottomBar>
            {visit ? (
              <Button title="结束拜访" busy={ending.busy} onPress={() => end(visit.id)} />
            ) : (
              <Button title="开始拜访" busy={starting.busy} onPress={starting.start} />
            )}
          </BottomBar>
        )
      }
    >
      <Group>
        <PlaceLine position={held.position} locating={held.waiting} />
      </Group>
      <VisitedCustomer name={customer.name} card={card.value} />
      {card.state === 'refused' && <Refused text={card.msg} onRetry={card.retry} />}
      <VisitLinks customer={customer} order={order} onPhoto={photos.offer} />
      {visit && <VisitPhotosCell photos={photos} />}
      {gate.needed && <GatePhotoField photo={gate} visit={visit} />}
      {visit && <VisitNotes last={last} note={note} onChange={setNote} />}
      <LoadingView loading={state === 'checking'} />
    </Page>
  );
}
