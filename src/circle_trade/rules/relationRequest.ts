/*
 * Carries a company's request to become a customer through to the approval that answers it. The
 * form opens from the request in create mode, is built afresh by `inMode` for a given mode, and
 * takes over a known customer's data through the patch from `linkedTo`. `approvalProblems` then
 * checks the result according to its mode.
 */
import { problemsOf } from '@/core/problem';

export const requestStates = ['待审核', '已通过', '已拒绝'] as const;
export const requestStatus = { waiting: 1, refused: 3 } as const;

interface Region {
  provinceId?: number | string;
  cityId?: number | string;
  countyId?: number | string;
}

/** A company that wants to become a customer of the signed-in one. */
export interface AccountRelationRequest extends Region {
  id: number;
  name: string;
  contactor?: string;
  phone?: string;
  address?: string;
  /** A position text. */
  location?: string;
  status?: number;
  /** When it was answered. */
  checkTime: string;
}

/** A customer record that the company keeps already. */
export interface KnownCustomer extends Region {
  id: number;
  name: string;
  customerLevelId?: number;
  customerTypeId?: number;
  settlement?: number;
  address?: string;
}

/**
 * Status counts from 1 while the array counts from 0: 1 reads index 0, '待审核'. A missing status
 * becomes 0, looks up index -1 and falls back to '已拒绝', as does a number above 3.
 */
export const requestState = ({ status = 0 }: AccountRelationRequest) => requestStates[status - 1] ?? '已拒绝';

/** Numbered unlike those of customer records. */
export const approvalSettlements = ['先款后货', '货到付款', '销结', '账期'].map((label, index) => ({
  label,
  value: index + 1,
}));

export const approvalModes = { create: 1, link: 2 } as const;

export interface Approval extends Region {
  customerCreateType: number;
  customerId?: number | '';
  customerName: string;
  customerLevelId?: number | '';
  customerTypeId?: number | '';
  workerId?: number | '';
  settlement?: number | '';
  address: string;
  quotationId?: number | '';
}

export const openedApproval = (request: Partial<AccountRelationRequest>): Approval => ({
  customerCreateType: approvalModes.create,
  customerName: request.name ?? '',
  address: request.address ?? '',
  provinceId: request.provinceId,
  cityId: request.cityId,
  countyId: request.countyId,
});

/**
 * Every key is present with an empty string, so spreading this over earlier values overwrites them
 * too; leaving a key out would let the old value through.
 */
const emptied = {
  customerId: '',
  customerLevelId: '',
  customerTypeId: '',
  workerId: '',
  settlement: '',
  address: '',
  quotationId: '',
  provinceId: '',
  cityId: '',
  countyId: '',
} as const;

export const inMode = (
  customerCreateType: number,
  { name = '' }: Partial<AccountRelationRequest>,
): Approval => ({
  ...emptied,
  customerCreateType,
  customerName: customerCreateType === approvalModes.create ? name : '',
});

/**
 * `KnownCustomer` has no worker or quotation, so both are emptied rather than left over from an
 * earlier choice.
 */
export const linkedTo = (customer: KnownCustomer): Partial<Approval> => ({
  customerId: customer.id,
  customerName: customer.name,
  customerLevelId: customer.customerLevelId,
  customerTypeId: customer.customerTypeId,
  settlement: customer.settlement,
  address: customer.address ?? '',
  provinceId: customer.provinceId,
  cityId: customer.cityId,
  countyId: customer.countyId,
  workerId: '',
  quotationId: '',
});

/**
 * Only a new customer needs these three choices. The checks are for falsy values, so '', undefined
 * and 0 all count as not chosen.
 */
export function approvalProblems(approval: Approval) {
  if (approval.customerCreateType === approvalModes.link) return [];
  return problemsOf<keyof Approval>(
    [!approval.customerLevelId, 'customerLevelId', '请选择客户等级！'],
    [!approval.customerTypeId, 'customerTypeId', '请选择客户类型！'],
    [!approval.settlement, 'settlement', '请选择结算方式！'],
  );
}
