import {
  badDate,
  fewerThan,
  type LineCheck,
  type LineTest,
  laterThan,
  noBatch,
  noDate,
} from '../checks/checkLines';

interface Policy {
  /** When a price is missing; nothing for goods that are only moved. */
  noPrice?: LineTest;
  /** Whether goods may come with a production date after today. */
  future?: boolean;
}

/** What the lines of purchase and stock documents must hold. */
export function stockLineChecks({ noPrice, future = false }: Policy = {}): readonly LineCheck[] {
  const price = noPrice && { fails: noPrice, text: '没有填写价格' };
  const ahead = { fails: laterThan(0), text: '的生产日期不能大于今天！' };
  return [
    { fails: fewerThan(0.001), text: '没有填写数量' },
    ...(price ? [price] : []),
    { fails: noDate, text: '的生产日期请输入2000-01-01格式的生产日期!' },
    { fails: badDate, text: '生产日期格式不正确' },
    ...(future ? [] : [ahead]),
    { fails: noBatch, text: '没有填写批次' },
  ];
}
