/*
 * Turns a company into four labelled lines, one fact on each.
 */
import type { FactsProps } from '@/core/ui';
import type { OnlineCompany } from '../../rules/partner';

export const companyFacts = ({ name, address, contactor, phone }: OnlineCompany): FactsProps['lines'] => [
  [['企业名称:', name]],
  [['地址:', address]],
  [['联系人:', contactor]],
  [['联系电话:', phone]],
];
