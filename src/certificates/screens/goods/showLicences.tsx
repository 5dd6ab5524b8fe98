/*
 * Waits for a running licence request and shows its outcome: a failure toast, a notice when there
 * are no licences, or a sheet with a section for each of two licence types. The caller supplies
 * the promise and a `shown` test that decides whether the outcome still appears.
 */
import type { ApiResult } from '@/core/api';
import { FileStrip } from '@/core/pickers';
import { FieldCard, openSheet, Page, Sheet, toast } from '@/core/ui';
import type { FactoryCertificate } from '../../rules/goodsReports';

const sections = [
  { type: 1, label: '营业执照：' },
  { type: 2, label: '生产许可：' },
] as const;

/** The licences of a manufacturer, or the word that nobody has them. */
export async function showLicences(
  producer: string,
  reply: Promise<ApiResult<FactoryCertificate[]>>,
  shown: () => boolean,
): Promise<void> {
  const loaded = toast.loading(undefined, true);
  const { code, msg = '', item = [] } = await reply;
  // Comes before the `shown` test, so the loading toast goes away even when the outcome is
  // dropped.
  loaded();
  // Asked after the wait, because the result of `shown` can change while the request runs.
  if (!shown()) return;
  if (code !== 0) toast.fail(msg);
  else if (item.length === 0) toast.info(`生产厂家：${producer} 没有查到证件，无法查看！`, 1000);
  else
    openSheet((close) => (
      <Sheet visible title={producer} height={0.5} closeWith="关闭" onClose={close}>
        <Page>
          {sections.map(({ type, label }) => {
            const found = item.filter((certificate) => certificate.type === type);
            return (
              <FieldCard key={type} title={label} lines={found.length === 0 ? [[['', '无']]] : []}>
                {found.map(({ fileList = [] }, index) => (
                  <FileStrip key={index} files={fileList} height={70} />
                ))}
              </FieldCard>
            );
          })}
        </Page>
      </Sheet>
    ));
}
