/*
 * The hook returns a function that waits for a running licence request and then opens a sheet, or
 * a toast for a refusal or an empty result. The wait goes through `whileShown`, and when that
 * yields nothing the call ends without a message.
 */
import type { ApiResult } from '@/core/api';
import { useWhileShown } from '@/core/nav';
import { FileStrip } from '@/core/pickers';
import { FieldCard, openSheet, Page, Sheet, toast } from '@/core/ui';
import type { FactoryCertificate } from '../../rules/goodsReports';

/**
 * Licences of other types get no section: if only such ones arrive, the sheet opens with 无 in
 * both.
 */
const sections = [
  { type: 1, label: '营业执照：' },
  { type: 2, label: '生产许可：' },
] as const;

const show = (producer: string, licences: FactoryCertificate[]) =>
  openSheet((close) => (
    <Sheet visible title={producer} height={0.5} closeWith="关闭" onClose={close}>
      <Page>
        {sections.map(({ type, label }) => {
          const found = licences.filter((licence) => licence.type === type);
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

/** Shows the licences of a manufacturer, or says that nobody has them. */
export function useLicences() {
  const whileShown = useWhileShown();
  return async (producer: string, asked: Promise<ApiResult<FactoryCertificate[]>>) => {
    const answer = await whileShown(asked);
    // Has to come before the destructuring, which would throw on undefined.
    if (!answer) return;
    const { code, msg = '', item = [] } = answer;
    if (code !== 0) toast.fail(msg);
    else if (item.length === 0) toast.info(`生产厂家：${producer} 没有查到证件，无法查看！`, 1000);
    else show(producer, item);
  };
}
