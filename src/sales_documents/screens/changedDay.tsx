import type { ComponentProps } from 'react';
import { toast } from '@/core/ui';
import { BusinessDateRow } from '@/documents';

/** The day on which goods left or came back. Its row stands in a detail that loads again once the day was changed. */
export function changedDay(
  label: string,
  document: ComponentProps<typeof BusinessDateRow>['document'],
  stored: { reservedStr6?: string | null; createdTime?: string | null },
  reload: () => void,
) {
  const changed = () => {
    toast.info('修改成功', 1000);
    reload();
  };
  return (
    <BusinessDateRow
      key={document.id}
      label={label}
      document={document}
      value={stored.reservedStr6 || stored.createdTime}
      onChanged={changed}
    />
  );
}
