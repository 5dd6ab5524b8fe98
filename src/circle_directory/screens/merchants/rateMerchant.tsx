import { openRoute } from '@/core/nav';
import type { RecordAction } from '@/core/records';
import { openSheet } from '@/core/ui';
import { MerchantRatingPopup } from './MerchantRatingPopup';

/** `id`: of what is published about the merchant. */
export const rateMerchant = (id: number, kind: number | undefined, onSaved: () => void): void =>
  openSheet((close) => <MerchantRatingPopup id={id} kind={kind} onClose={close} onSaved={onSaved} />);

export const showRatings = (id: number) =>
  openRoute('商圈模块', { screen: '商户评价信息', params: { key: id } });

/** What lists of merchants offer for a row. */
export const ratingActions = (
  { companyInfoId, type }: { companyInfoId: number; type?: number },
  onSaved: () => void,
): RecordAction[] => [
  { text: '评价', run: () => rateMerchant(companyInfoId, type, onSaved) },
  { text: '查看评价', run: () => showRatings(companyInfoId) },
];
