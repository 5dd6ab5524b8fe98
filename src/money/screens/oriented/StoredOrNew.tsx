import type { ReactElement } from 'react';
import type { ApiResult } from '@/core/api';
import { StoredRecord, useRecord } from '@/core/forms';
import { useRouteParams } from '@/core/nav';
import type { OrientedPrepayment } from '../../rules/oriented/orientedPrepayment';

interface Props {
  load: (id: number) => Promise<ApiResult<OrientedPrepayment>>;
  /** Gets the stored record, or nothing for a new one. */
  children: (stored?: OrientedPrepayment) => ReactElement;
}

/** The record that a route names is changed, under the id that it was asked for; without one a new record is written. */
export function StoredOrNew({ load, children }: Props) {
  const { id = 0 } = useRouteParams<'修改定向预收款'>();
  return id > 0 ? (
    <Stored id={id} load={load}>
      {children}
    </Stored>
  ) : (
    children()
  );
}

function Stored({ id, load, children }: Props & { id: number }) {
  const record = useRecord(() => load(id));
  return <StoredRecord record={record}>{(stored) => children({ ...stored, id })}</StoredRecord>;
}
