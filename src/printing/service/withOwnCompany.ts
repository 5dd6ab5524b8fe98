import { getLoginState } from '@/core/login';

/** Tickets of purchases are headed by the company of whoever prints them. */
export function withOwnCompany<Document extends { companyName?: string | null }>(
  document: Document,
): Document {
  return { ...document, companyName: getLoginState().login.companyName };
}
