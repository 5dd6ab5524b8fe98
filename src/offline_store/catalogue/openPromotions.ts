import { type Condition, every, where } from '../conditions';

const lists = (kind: 'level' | 'type') => `(select 1 from promotion_customer_${kind} listed
  where listed.companyId = p.companyId and listed.promotionId = p.id`;

/** A promotion `p` that names no customer levels is open to all of them; the same holds for customer types. */
const opensFor = (kind: 'level' | 'type', column: 'customerLevelId' | 'customerTypeId', customerId: number) =>
  where(
    `not exists ${lists(kind)}) or exists ${lists(kind)}
       and listed.${column} = (select ${column} from customer where id = ?))`,
    customerId,
  );

/** Which rows of `promotion p` a customer is offered. Their dates are the service's business. */
export const openPromotions = (companyId: number, customerId: number): Condition =>
  every(
    where('p.companyId = ? and p.status = 1 and p.type in (1, 2, 3)', companyId),
    opensFor('level', 'customerLevelId', customerId),
    opensFor('type', 'customerTypeId', customerId),
  );

/** Which rows of `customer_orient_payment o` with its goods `item` still have money or goods left. */
export const openPrepayments = (companyId: number, customerId: number): Condition =>
  where(
    `o.companyId = ? and o.customerId = ? and o.status = 2
       and (o.type = 1 and o.remainMoney > 0 or o.type = 2 and item.remainNumber > 0)`,
    companyId,
    customerId,
  );
