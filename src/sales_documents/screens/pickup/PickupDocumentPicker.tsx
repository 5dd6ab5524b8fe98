/*
 * Lets the user choose documents to take out, filtered by salesman, customer and days. Everything
 * that stays the same is kept in `kind`, outside the component, and the caller adds just the
 * earlier choice and the two ways out. The tab titles double as the names of the filters that
 * `load` receives.
 */
import { apiRequest } from '@/core/api';
import { cgjsfsTP, getTypeName } from '@/core/dictionaries';
import { daysTab, searchedTab, type TitleOf } from '@/core/pickers';
import { DocumentPicker, type DocumentPickerProps, workerTab } from '@/documents';
import { type PickupDocumentRow, pickupStatuses } from '../../rules/pickup/documentPickup';

/**
 * Built from the titles of `tabs`, so a renamed tab must be renamed in `load` as well.
 */
type PickerProps = DocumentPickerProps<PickupDocumentRow, TitleOf<typeof tabs>>;

interface Props extends Pick<PickerProps, 'close' | 'leave'> {
  /** The documents chosen before. */
  predata?: readonly PickupDocumentRow[];
}

/**
 * The customer tab searches with a blank keyword until something is typed.
 */
const tabs = [
  workerTab('业务员'),
  searchedTab('客户', (keyword = '') => apiRequest('/customer/name/list', { keyword })),
  daysTab('时间'),
];

const kind: Omit<PickerProps, 'close' | 'leave'> = {
  tabs,
  behaviour: { search: { on: 'submit', size: 'keep' }, pull: 'restart' },
  // Untouched tabs count as empty lists. Without days both dates are sent as null; with only a
  // first day, the end alone is null.
  load: ({ text, size, filters: { 业务员: workerIds = [], 客户: customerIds = [], 时间: dates = [] } }) =>
    apiRequest('/worker/business/busi/list', {
      startDate: dates[0] || null,
      endDate: dates[1] || null,
      condition: text,
      workerIds,
      customerIds,
      pageSize: size,
      currentPage: 1,
    }),
  // The code identifies a document, matching how the entry form tells its rows apart.
  codeOf: ({ code }) => code,
  partnerOf: ({ customerName = '' }) => `客户名称：${customerName}`,
  facts: (row) => [
    [
      ['业务员:', row.workerName],
      ['数量：:', row.totalNumber],
    ],
    [
      ['金额:', row.totalAmount],
      ['优惠后金额:', row.arrears],
    ],
    [
      ['结算方式:', getTypeName(cgjsfsTP, row.settlement)],
      ['单据状态:', getTypeName(pickupStatuses, row.status)],
    ],
  ],
};

/** Chooses the documents that somebody takes out. */
export function PickupDocumentPicker({ predata, ...answers }: Props) {
  // `chosen` comes after the spreads, so nothing in them can override the earlier choice.
  return <DocumentPicker {...kind} {...answers} chosen={predata} />;
}
