import { getTypeName } from '@/core/dictionaries';
import type { CardFact, RecordFacts } from '@/core/records';
import type { ProductHeatSpot } from '../../contract';

const levels = [
  { id: 0, name: '国家' },
  { id: 1, name: '省(直辖市)' },
  { id: 2, name: '地级市' },
  { id: 3, name: '区县' },
];

export const sources = ['销售数据', '上传数据'];

const isGiven = (value: unknown) => value !== undefined && value !== null && value !== '';

/** Nothing where the service has nothing; 0 is a value. */
const fact = (label: string, given: unknown, value: CardFact['value']): CardFact | false =>
  isGiven(given) && { label, value };

/** What lists tell of a goods and its heat spot. */
export const heatSpotFacts = (spot: ProductHeatSpot): RecordFacts => {
  const { startTime, endTime, totalNumber, sourceFrom, districtLevel } = spot;
  const level = Number(districtLevel) >= 0 ? districtLevel : undefined;
  const lines = [
    [fact('条码：', spot.barcode, spot.barcode), fact('单位：', spot.unit, spot.unit)],
    [fact('热点时间：', startTime || endTime, `${startTime ?? ''}${endTime ? `~${endTime}` : ''}`)],
    [fact('总销售量：', totalNumber, totalNumber), fact('数据来源：', sourceFrom, sources[sourceFrom ?? -1])],
    [
      fact('行政级别：', level, getTypeName(levels, level)),
      fact('所属行政区：', spot.districtName, spot.districtName),
    ],
  ];
  return {
    name: { label: '', value: `${spot.goodsName ?? ''}${spot.packNorms ? `（${spot.packNorms}）` : ''}` },
    lines: lines.filter((line) => line.some(Boolean)),
  };
};
