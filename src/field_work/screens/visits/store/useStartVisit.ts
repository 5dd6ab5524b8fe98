import { apiRequest, type BodyOf, type ReplyOf } from '@/core/api';
import { settingsKnown } from '@/core/company';
import { type ChangingRecord, recordProblem, useLock, useSubmit } from '@/core/forms';
import { useShown } from '@/core/nav';
import { type LocatedFix, positionText, refusePosition, type useHeldPosition } from '@/core/position';
import { notLoaded } from '@/core/problem';
import { confirm, scrollableAlert, toast } from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import type { VisitRecord } from '../../../rules/visits/visitRecord';
import { startVisit } from './keptVisits';
import type { GatePhoto } from './useGatePhoto';

interface Door {
  customerId: number;
  /** Without it nobody knows whether the customer has a position that must not be lost. */
  card: ChangingRecord<ReplyOf<'/customer/detail'>>;
  held: ReturnType<typeof useHeldPosition>;
  gate: GatePhoto;
  /** Without the visit where the service only says that it has begun. */
  begun: (visit?: VisitRecord) => void;
}

/** Whether the salesman stands still at the door; if not, he is told what to do. */
async function standsStill({ check }: Door['held']): Promise<LocatedFix | undefined> {
  const { state, fresh } = await check();
  if (state === 'no fix')
    toast.fail('未找到定位信息，不能开始拜访！请打开手机定位，到门外或窗边再试。', 3000);
  else if (state !== 'ok') refusePosition(state);
  return state === 'ok' ? fresh : undefined;
}

/** The customer's place on the map; one who has none gets the salesman's, if he says so. */
async function placeCustomer({ customerId, card }: Door, location: string): Promise<boolean> {
  if (card.value?.location) return true;
  const agreed = await confirm({
    title: '提示',
    text: '当前客户没有经纬度定位，点击开始拜访后系统会把当前定位更新为客户定位。请您确保定位准确 ！',
    ok: '开始拜访',
  });
  if (!agreed) return false;
  const { code, msg } = await apiRequest('/customer/location/update', { customerId, location });
  if (code === 0) card.change((customer) => ({ ...customer, location }));
  else scrollableAlert('错误', msg);
  return code === 0;
}

/** Begins the visit once the position, the customer and the photo of his door allow it. Each press checks all of it again. */
export function useStartVisit(door: Door) {
  // The position and the photo may come while a press is under way.
  const latest = useLatest(door);
  const shown = useShown();
  const { run, busy } = useLock();
  const { submit, busy: sending } = useSubmit({
    send: (post, body: BodyOf<'/visiting/daily/create'>) => startVisit(post, body),
    refuse: (words) => scrollableAlert('警告', words),
    on: { 0: ({ item }) => door.begun(item) },
  });
  // Whoever leaves before the visit is sent may be at another customer's by now.
  const prepare = async () => {
    const fresh = await standsStill(door.held);
    if (!fresh || !shown()) return;
    // The company decides whether a visit needs a photo of the door.
    if (!settingsKnown()) return toast.fail(notLoaded, 1000);
    const { customerId, held, gate } = latest.current;
    const position = held.here.current ?? fresh;
    const location = positionText(position);
    if (!(await placeCustomer(latest.current, location)) || !shown()) return;
    const url = gate.needed ? await gate.ready() : undefined;
    if ((gate.needed && !url) || !shown()) return;
    const gateImg = url ? { url } : undefined;
    await submit({ customerId, location, address: position.address, gateImg });
  };
  return {
    start: () => {
      const problem = recordProblem(door.card);
      if (problem) toast.fail(problem, 1000);
      else void run(prepare);
    },
    busy,
    sending,
  };
}
