/*
 * Types the service's calls for customers, suppliers and the lists that their forms choose from.
 * It has no effect at run time: the entries are merged into `ServiceContract` of the core, keyed
 * by path, with what is sent first and what comes back second. The two save calls take their body
 * from the return types of `customerBody` and `supplierBody`, so a change there changes the
 * contract too.
 */
import type { Call, PageResult, Posting } from '@/core/api';
import type { customerBody } from './rules/customer';
import type { Customer, Named, OnlineCompany, Stored, Supplier } from './rules/partner';
import type { supplierBody } from './rules/supplier';

/** 1 types of suppliers, 2 types of customers, 3 levels of customers. */
type TypeKind = 1 | 2 | 3;

interface CustomerQuery {
  /**
   * A literal type: the first page is the one that can be asked for, and `pageSize` decides how
   * much comes. The supplier list wants the same number as text.
   */
  currentPage: 1;
  pageSize: number;
  /** Customer or salesman. */
  name: string | null;
  /**
   * This and the next two filters must be present in the query, but can't be set to anything
   * except null.
   */
  customerTypeId: null;
  settlement: null;
  valid: null;
}

declare module '@/core/api' {
  // An interface of the same name is merged with the core's, so these entries add to those
  // declared elsewhere.
  interface ServiceContract {
    '/common/company/worker/list': Call<
      { jobTitleType?: -1 | null; keyword?: string; lvl?: null; salePartmentId?: null; name?: string | null },
      Named[]
    >;
    '/company/cus/type/list': Call<TypeKind, Named[]>;

    '/customer/list': Call<CustomerQuery, PageResult<Stored<Customer>>>;
    '/customer/detail': Call<{ customerId: number }, Stored<Customer>>;
    '/customer/save': Posting<ReturnType<typeof customerBody>, null>;
    '/customer/del': Call<number[], null>;
    '/customer/status/switch': Posting<{ customerId: number }, null>;
    '/customer/relate/off': Call<{ customerId: number }, null>;
    '/customer/visit/line/list': Call<{ condition: ''; currentPage: 1; pageSize: 10 }, PageResult<Named>>;

    '/supplier/list': Call<
      { criteria: string | null; currentPage: '1'; pageSize: number },
      PageResult<Stored<Supplier>>
    >;
    '/supplier/detail': Call<{ supplierId: number }, Stored<Supplier>>;
    '/supplier/save': Posting<ReturnType<typeof supplierBody>, null>;
    '/supplier/del': Call<number[], null>;
    '/supplier/status/switch': Posting<{ supplierId: number }, null>;
    /** Member companies with this telephone that the supplier is not related to. */
    '/supplier/relate/apply/no/list': Call<{ phone: string }, OnlineCompany[]>;
    '/supplier/relate/apply': Call<{ companyId: number; supplierId: number }, null>;
    '/supplier/relate/off': Call<{ supplierId: number }, null>;
    '/supplier/apply/related/company/detail': Call<{ companyId: number }, OnlineCompany>;
  }
}
