import { ObjSetDefaultVal } from '@/core/keys';
import type { Row } from '../schema/rows';
import type { GivenLine } from './givenDocument';

type Goods = Partial<Row<'company_goods'>>;
type GoodsById = Readonly<Record<number | string, Goods | undefined>>;

const goodsOf = (line: GivenLine, goods: GoodsById) => goods[Number(line.goodsId)];

/** Fills the fields that a line has, but empty, from its goods, and notes what the goods cost the company. */
export function completeGoodsInfo<Line extends GivenLine>(
  lines: readonly Line[],
  goodsById: GoodsById,
): Line[] {
  return lines.map((line) => {
    const goods = goodsOf(line, goodsById);
    if (!goods) return line;
    const { name: goodsName, platGoodsId, brandName, barcode, code, packNorms, norms, days, unit } = goods;
    const known = { goodsName, platGoodsId, brandName, barcode, code, packNorms, norms, days, unit };
    const complete: GivenLine = ObjSetDefaultVal({ ...line }, known as Partial<Line>);
    return { ...complete, reservedNumber3: goods.reserved4 || goods.arrivePrice } as Line;
  });
}

/** The first line without the batch or the production date that the company and its goods demand. */
export function checkBatchAndProduceDate(
  company: Pick<Partial<Row<'company_conf'>>, 'batchEnable' | 'productionTime'> | undefined,
  lines: readonly GivenLine[],
  goodsById: GoodsById,
): { code: 0 } | { code: 1; msg: string } {
  if (!lines.length) return { code: 1, msg: '没有找到要校验的商品' };
  if (!company?.batchEnable && !company?.productionTime) return { code: 0 };
  for (const [index, line] of lines.entries()) {
    const goods = goodsOf(line, goodsById);
    const refusal = (msg: string) => ({ code: 1, msg }) as const;
    if (!goods) return refusal(`未查询到第 ${index + 1}行的商品：${line.goodsName}`);
    const named = `第 ${index + 1}行的商品:${line.goodsName}`;
    if (company.batchEnable && goods.batch === 1 && !line.batch) return refusal(`${named}批次不能为空`);
    if (goods.productionTimeEnable === 1 && !line.produceDate) return refusal(`${named}生产日期不能为空`);
  }
  return { code: 0 };
}
