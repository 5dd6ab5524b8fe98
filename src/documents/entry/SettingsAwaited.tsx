import { initBasicConfigs } from '@/core/company';
import { useLock } from '@/core/forms';
import { Page, Refused, useLate, Waiting } from '@/core/ui';

/** Stands in for a document until the settings of the company are known; they are asked for again behind it. */
export function SettingsAwaited() {
  const { run, busy } = useLock();
  // Mostly they are a moment away.
  const late = useLate();
  return (
    <Page>
      {late && !busy ? (
        <Refused text="公司设置还没有加载，暂时不能开单。" onRetry={() => run(initBasicConfigs)} />
      ) : (
        <Waiting />
      )}
    </Page>
  );
}
