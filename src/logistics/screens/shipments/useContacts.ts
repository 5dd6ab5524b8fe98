import { useRef } from 'react';
import { apiRequest } from '@/core/api';
import type { Fields } from '@/core/forms';
import { notLoaded } from '@/core/problem';
import { toast } from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import { useNewest } from '@/core/useNewest';
import { contactsOf, type ShipmentForm, withoutFound, withoutTyped } from '../../rules/shipment';

/** Finds out who sends and who receives the goods of the business document that is shipped. */
export function useContacts({ values, change }: Pick<Fields<ShipmentForm>, 'values' | 'change'>) {
  const begin = useNewest();
  const latest = useLatest(values);
  const awaited = useRef(false);
  const found = useRef<Partial<ShipmentForm>>({});
  const find = async () => {
    // A copied number brings blanks with it.
    const businessCode = values.businessCode.trim();
    if (!businessCode) {
      toast.fail('请输入业务单号搜索业务单据!');
      return;
    }
    const isNewest = begin();
    awaited.current = true;
    const looked = toast.loading();
    const {
      code,
      msg = '',
      item,
    } = await apiRequest('/send/goods/get/contacts/by/business', { businessCode });
    looked();
    if (!isNewest()) return;
    awaited.current = false;
    if (code === 0) {
      found.current = withoutTyped(contactsOf(item), values, latest.current);
      change(found.current);
    } else toast.fail(msg);
  };
  const changeCode = (businessCode: string) => {
    if (businessCode.trim() === values.businessCode.trim()) {
      change({ businessCode });
      return;
    }
    // Another document has other people, also those who are still looked for.
    begin();
    awaited.current = false;
    change({ businessCode, ...withoutFound(values, found.current) });
  };
  return { find, changeCode, check: () => awaited.current && notLoaded };
}
