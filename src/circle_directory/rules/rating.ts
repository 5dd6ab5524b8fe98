import type { NumberLike } from '@/core/numbers';
import { problemsOf } from '@/core/problem';

/** Scores by the place of their criterion; the same field means something else for another kind of merchant. */
const scoreFields = ['item1Score', 'item2Score', 'item3Score', 'item4Score'] as const;

export type Scores = { [Field in (typeof scoreFields)[number]]?: NumberLike };

const criteria: Partial<Record<number, readonly string[]>> = {
  1: ['销售额', '成长潜力', '产品品质', '诚信度'],
  2: ['销售额', '成长潜力', '运营能力', '诚信度'],
  3: ['诚信度', '店内环境', '服务态度', '销售额'],
  4: ['综合评分'],
};

const distributors = 2;

interface Criterion {
  name: string;
  field: (typeof scoreFields)[number];
}

const withFields = (names: readonly string[] = []): Criterion[] =>
  scoreFields.slice(0, names.length).map((field, place) => ({ field, name: names[place] ?? '' }));

/** What a merchant of a kind is rated for; one of an unknown kind as a distributor. */
export const criteriaOf = (kind?: number) =>
  withFields(criteria[kind ?? distributors] ?? criteria[distributors]);

/** What the ratings of a merchant tell beside the overall score, which is all that a carrier has. */
export const listedCriteria = (kind?: number) => (kind === 4 ? [] : withFields(criteria[kind ?? 0]));

export interface Rating extends Scores {
  companyInfoId: number;
  comment?: string;
}

export const ratingProblems = (rating: Rating, kind?: number) =>
  problemsOf(...criteriaOf(kind).map(({ name, field }) => [!rating[field], field, `请评价${name}`] as const));
