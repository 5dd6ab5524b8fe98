import { apiRequest } from '@/core/api';
import { trimSpace } from '@/core/numbers';
import { RecordPicker } from '@/core/pickers';
import type { OpenDocument } from '../contract';

interface Props {
  merchantId?: number;
  close: (chosen?: OpenDocument[]) => void;
}

/** The customer's documents that are still to be paid. */
export function OpenDocumentPicker({ merchantId, close }: Props) {
  return (
    <RecordPicker<OpenDocument>
      list={{
        load: ({ text, size }) =>
          apiRequest('/payment/business/receipt/list', {
            merchantId,
            keyword: trimSpace(text),
            currentPage: 1,
            pageSize: size,
            type: 0,
          }),
        search: { on: 'key' },
      }}
      placeholder="单据编号"
      rowTitle={({ code }) => code}
      rowNote={({ merchantName, totalAmount }) => `${merchantName} ${totalAmount}`}
      onClose={close}
    />
  );
}
