import { useCallback, useEffect, useState } from 'react';
import { type ApiResult, answerCodes, untilReached } from '@/core/api';
import { useSecondTry } from '@/core/login';
import { useLatest } from '@/core/useLatest';
import { useNewest } from '@/core/useNewest';
import { type OpenVisit, resolveOpenVisit } from '../../../rules/visits/openVisit';
import { askAboutOpenVisit } from './askAboutOpenVisit';

interface Customer {
  id: number;
  name: string;
}

/** Who keeps the salesman's visits: the service or the device. */
interface VisitKeeper<Visit extends OpenVisit> {
  /** The visit that he has not ended. */
  doing: () => Promise<ApiResult<Visit>>;
  /** Ends a visit or says why not; true once it has ended. */
  end: (visit: Visit, note: string) => Promise<boolean>;
  /** Where each day has visits of its own: about one that was left open on another day he is asked. */
  today?: () => string;
  /** To where the customer was chosen. */
  leave: () => void;
}

interface State<Visit> {
  /** Whose store this is: not the one asked for where the salesman goes on with another visit. */
  customer: Customer;
  visit?: Visit;
  /** `ready` once it is known which visit is open; then the customer's data can load. */
  state: 'checking' | 'asking' | 'ready';
}

/** The visit to a customer, after the salesman decided about one that is still open. */
export function useVisit<Visit extends OpenVisit>({ id, name }: Customer, keeper: VisitKeeper<Visit>) {
  const [now, setNow] = useState<State<Visit>>({ customer: { id, name }, state: 'checking' });
  const latest = useLatest(keeper);
  const begin = useNewest();
  const [code, setCode] = useState(0);

  const check = useCallback(async (): Promise<void> => {
    const isNewest = begin();
    const asked = { customer: { id, name } };
    setNow({ ...asked, state: 'checking' });
    const answer = await untilReached(
      () => latest.current.doing(),
      isNewest,
      () => {
        setCode(answerCodes.notReached);
        setNow({ ...asked, state: 'ready' });
      },
    );
    if (!isNewest()) return;
    setCode(answer.code);
    const doing = answer.code === 0 ? answer.item : undefined;
    const today = latest.current.today?.();
    const found = resolveOpenVisit(doing, id, today);
    if (!doing || found !== 'ask') {
      setNow({ ...asked, visit: doing, state: 'ready' });
      return;
    }
    setNow({ ...asked, state: 'asking' });
    const other = { id: doing.customerId ?? 0, name: doing.customerName ?? '' };
    const since = today && doing.visitDate !== today ? doing.visitDate : undefined;
    const decision = await askAboutOpenVisit(other.name, since);
    if (!isNewest()) return;
    if (decision === 'back') latest.current.leave();
    else if (decision === 'goOn') setNow({ customer: other, visit: doing, state: 'ready' });
    else {
      const ended = await latest.current.end(doing, '终止该拜访重新开始新拜访');
      if (!isNewest()) return;
      if (ended) setNow({ ...asked, state: 'ready' });
      else await check();
    }
  }, [id, name]);

  useEffect(() => {
    void check();
    return () => {
      begin();
    };
  }, [check]);

  // Nobody answered whether a visit is open.
  useSecondTry(code, check);

  return {
    ...now,
    check,
    begin: (visit: Visit) => {
      // It is known now: another look would take the visit off the screen, and what was noted about it.
      begin();
      setCode(0);
      setNow((old) => ({ ...old, visit }));
    },
  };
}
