import { datePattern } from '@/core/dates';

interface HeatSpotForm {
  startTime: string;
  endTime: string;
  /** The region's code and its names from the province down. */
  code?: string;
  codeName: string;
}

export const emptyHeatSpot: HeatSpotForm = { startTime: '', endTime: '', codeName: '' };

/** What stops a heat spot from being made. */
export function heatSpotProblem({ startTime, endTime }: HeatSpotForm): string | undefined {
  if (!startTime || !endTime) return '开始时间和结束时间不能为空！';
  if (!datePattern.test(startTime) || !datePattern.test(endTime)) return '注意时间日期格式！';
  return startTime > endTime ? '开始时间不能大于结束时间！' : undefined;
}
