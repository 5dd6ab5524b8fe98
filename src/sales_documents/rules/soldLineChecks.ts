import { badDate, type LineCheck, noBatch, noDate, noQuantity } from '@/documents/rules';

/** What a line of goods that were sold before must hold. Their production date may be any day. */
export function soldLineChecks(prices: readonly LineCheck[]): readonly LineCheck[] {
  return [
    { fails: noQuantity, text: '没有填写数量' },
    ...prices,
    { fails: noDate, text: '的生产日期请输入2000-01-01格式的生产日期!' },
    { fails: badDate, text: '生产日期格式不正确' },
    { fails: noBatch, text: '没有填写批次' },
  ];
}
