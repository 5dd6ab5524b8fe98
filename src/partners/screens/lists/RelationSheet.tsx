/*
 * Finds member companies by phone number and asks for the pressed one to be related to a supplier.
 * The supplier's own number is searched for on opening, and whatever stands in the search bar when
 * the user starts a search. Only the newest search may change what is shown. Question, request and
 * closing run under one lock that freezes the sheet.
 */
import { useCallback, useEffect, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { apiRequest } from '@/core/api';
import { useLock } from '@/core/forms';
import {
  colors,
  confirm,
  EmptyView,
  Facts,
  FieldScroll,
  LoadingRows,
  openSheet,
  SearchBar,
  Sheet,
  space,
  toast,
} from '@/core/ui';
import { useNewest } from '@/core/useNewest';
import type { OnlineCompany } from '../../rules/partner';
import { companyFacts } from './companyFacts';
import { showOutcome } from './showOutcome';

interface Asking {
  supplierId: number;
  /** The supplier's own number: his company is looked for at once. */
  phone: string;
  reload: () => void;
}

const phoneLength = 11;

/** Asks a member company to be related to a supplier. */
export function askForRelation(asking: Asking): void {
  openSheet((close) => <RelationSheet {...asking} onClose={close} />);
}

/**
 * companies stays undefined until a search succeeds, which keeps "not searched yet" apart from an
 * empty result: only the latter shows the empty view.
 */
function useCompanies(first: string) {
  const [companies, setCompanies] = useState<readonly OnlineCompany[]>();
  const [searching, setSearching] = useState(false);
  const begin = useNewest();
  const search = useCallback(async (phone: string) => {
    // Checked before begin, so a number of the wrong length doesn't displace a search still
    // running. Only the length counts, not whether these are digits.
    if (phone.length !== phoneLength) {
      toast.fail('请输入11位手机号！');
      return;
    }
    const isNewest = begin();
    setSearching(true);
    const { code, msg, item } = await apiRequest('/supplier/relate/apply/no/list', { phone });
    // An overtaken search must not reach setSearching either, or it would hide the loading rows of
    // the newer one.
    if (!isNewest()) return;
    setSearching(false);
    // A refusal leaves the companies found before on the screen.
    if (code === 0) setCompanies(item ?? []);
    else toast.fail(msg ?? '');
  }, []);
  // search keeps its identity through its empty dependencies, so typing doesn't start this again;
  // only another first number does.
  useEffect(() => void search(first), [search, first]);
  return { companies, searching, search };
}

function RelationSheet({ supplierId, phone, reload, onClose }: Asking & { onClose: () => void }) {
  const [typed, setTyped] = useState(phone);
  const { companies, searching, search } = useCompanies(phone);
  const { run, busy } = useLock();
  const relate = ({ id = 0, name = '' }: OnlineCompany) =>
    run(async () => {
      if (!(await confirm({ title: '确认', text: `确认关联客户:${name}吗？`, ok: '确认' }))) return;
      await showOutcome(apiRequest('/supplier/relate/apply', { companyId: id, supplierId }), reload);
      // The sheet closes after a refusal as well, but stays open when the user declines the
      // question above.
      onClose();
    });
  return (
    <Sheet visible title="关联账户信息" height={0.7} frozen={busy} onClose={onClose} closeWith="返回">
      <SearchBar
        value={typed}
        onChange={setTyped}
        placeholder="输入手机号"
        onSearch={() => void search(typed)}
      />
      <FieldScroll>
        {searching && <LoadingRows rows={1} />}
        {companies?.map((company) => (
          <Pressable
            key={company.id}
            role="button"
            onPress={() => relate(company)}
            style={({ pressed }) => [styles.company, pressed && styles.pressed]}
          >
            <Facts lines={companyFacts(company)} />
          </Pressable>
        ))}
        {companies?.length === 0 && <EmptyView />}
      </FieldScroll>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  company: { gap: space.xs, padding: space.l, borderBottomWidth: 1, borderBottomColor: colors.hairline },
  pressed: { backgroundColor: colors.field },
});
