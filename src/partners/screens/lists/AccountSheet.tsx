/*
 * Loads the details of a related company into a sheet and ends the relation from its footer. One
 * lock covers the question, the request and the closing, and the sheet is frozen meanwhile. The
 * answer goes through showOutcome, which decides whether the caller's list loads again.
 */
import { StyleSheet, View } from 'react-native';
import { type ApiResult, apiRequest } from '@/core/api';
import { useLock, useRecord } from '@/core/forms';
import { BottomBar, Button, Facts, LoadingRows, openSheet, Refused, Sheet, space } from '@/core/ui';
import { companyFacts } from './companyFacts';
import { showOutcome } from './showOutcome';

interface Relation {
  companyId: number;
  /** False when the user thinks better of it. */
  sure?: () => Promise<boolean>;
  /**
   * Must send the request only when called, since the user can still say no before that.
   */
  cancel: () => Promise<ApiResult<unknown>>;
  reload: () => void;
}

/** Shows the member company that a partner is, and lets the user end the relation. */
export function showAccount(relation: Relation): void {
  openSheet((close) => <AccountSheet {...relation} onClose={close} />);
}

function AccountSheet({ companyId, sure, cancel, reload, onClose }: Relation & { onClose: () => void }) {
  const record = useRecord(() => apiRequest('/supplier/apply/related/company/detail', { companyId }));
  const { run, busy } = useLock();
  const end = () =>
    run(async () => {
      // Without sure nothing is asked and the first press ends the relation. A no leaves the sheet
      // open.
      if (sure && !(await sure())) return;
      await showOutcome(cancel(), reload);
      // Also reached after a refusal, because showOutcome reports it and returns normally.
      onClose();
    });
  return (
    <Sheet
      visible
      title="查看账户信息"
      frozen={busy}
      onClose={onClose}
      footer={
        <BottomBar>
          <Button title="取消关联" kind="danger" busy={busy} onPress={end} />
          <Button title="返回" kind="quiet" onPress={onClose} />
        </BottomBar>
      }
    >
      <View style={styles.content}>
        {record.value && <Facts size={15} lines={companyFacts(record.value)} />}
        {record.state === 'loading' && <LoadingRows rows={1} />}
        {record.state === 'refused' && <Refused text={record.msg} onRetry={record.retry} />}
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({ content: { gap: space.m, padding: space.l } });
