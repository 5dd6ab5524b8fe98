import { getTypeName, jsTP } from '@/core/dictionaries';

/** The state of a statement, and of a document in it. */
export const statementState = (status: number | undefined): string => getTypeName(jsTP, status) || '无状态';
