import { numberOf } from '@/core/numbers';
import type { DisplayCheckRound } from '../programme';

/** The first round whose days hold this day of the month. */
export const currentRound = (rounds: readonly DisplayCheckRound[], day: number) =>
  rounds.find(({ startDate, endDate }) => numberOf(startDate) <= day && day <= numberOf(endDate));

export const roundName = ({ indx, startDate, endDate }: DisplayCheckRound) =>
  `第${indx}次,${startDate ?? ''}日-${endDate ?? ''}日`;

/** One line for each round, by its place in the programme. */
export const roundTimes = (rounds: readonly DisplayCheckRound[]) =>
  rounds.map(
    ({ startDate, endDate }, index) => `第${index + 1}次核检时间： ${startDate ?? ''} --- ${endDate ?? ''}`,
  );
