import { datePattern } from '@/core/dates';
import { problemsOf } from '@/core/problem';

interface HeatSpotForm {
  startTime: string;
  endTime: string;
  /** The region's code and its names from the province down. */
  code?: string;
  codeName: string;
}

export const emptyHeatSpot: HeatSpotForm = { startTime: '', endTime: '', codeName: '' };

/** What stops a heat spot from being made. */
export function heatSpotProblems({ startTime, endTime }: HeatSpotForm) {
  const missing = '开始时间和结束时间不能为空！';
  return problemsOf<keyof HeatSpotForm>(
    [!startTime, 'startTime', missing, '请输入开始时间'],
    [!endTime, 'endTime', missing, '请输入结束时间'],
    [!datePattern.test(startTime), 'startTime', '注意时间日期格式！'],
    [!datePattern.test(endTime), 'endTime', '注意时间日期格式！'],
    [startTime > endTime, 'endTime', '开始时间不能大于结束时间！'],
  );
}
