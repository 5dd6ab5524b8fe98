import type { Answers } from '@/core/api';
import { answering } from './answering';
import { customerPromotions } from './catalogue/customerPromotions';
import { salesGoods } from './catalogue/salesGoods';
import { unitsForCustomer } from './catalogue/unitsForCustomer';
import { every, holds, where } from './conditions';
import { customerTerms } from './people/customerTerms';
import { store } from './store';

const answer: typeof answering = (work) => answering(work, '账号已退出，请重新登录！');

/** What the shared parts of documents ask, answered from the device; see `AnsweredBy`. */
export const offlineAnswers: Answers = {
  '/common/company/goods/list2': (body) => answer((worker) => salesGoods(worker, body, 'sale')),
  '/common/company/goods/list2t': (body) => answer((worker) => salesGoods(worker, body, 'return')),
  '/category/list': () =>
    answer(({ companyId }) =>
      store.all('select * from category where companyId = ? order by lft', [companyId]),
    ),
  '/customer/promotion/list': ({ customerId }) => answer((worker) => customerPromotions(worker, customerId)),
  '/common/customer/get/one': ({ id }) => answer((worker) => customerTerms(worker, id)),
  '/business/sale/customer/info': ({ customerId, goodsIdList }) =>
    answer(async ({ companyId }) =>
      [...(await unitsForCustomer(companyId, goodsIdList, customerId))].map(([goodsId, gus]) => ({
        goodsId,
        gus,
      })),
    ),
  '/customer/name/list': ({ keyword }) =>
    answer(({ companyId }) => {
      const wanted = every(
        where('companyId = ? and valid = 1 and coalesce(del, 0) = 0', companyId),
        keyword && holds(keyword, 'name', 'pinyin', 'pyjc'),
      );
      return store.all(
        `select id, name, address, contactor, phone from customer where ${wanted.sql} order by id limit 50`,
        wanted.values,
      );
    }),
  '/common/warehouse/list': () =>
    answer(({ companyId }) =>
      store.all('select * from warehouse where companyId = ? order by id', [companyId]),
    ),
  '/common/sale/partment/list': () =>
    answer(({ companyId }) =>
      store.all('select * from sale_partment where companyId = ? order by id', [companyId]),
    ),
  '/common/company/worker/list/by/jobtitle/type': ({ jobTitleType }) =>
    answer(({ companyId }) => {
      const wanted = every(
        where('companyId = ?', companyId),
        jobTitleType >= 0 && where('jobTitleId in (select id from job_title where type = ?)', jobTitleType),
      );
      return store.all(
        `select id, userId, name, salePartmentId from company_worker where ${wanted.sql} order by id`,
        wanted.values,
      );
    }),
  '/company/cash/account/list': () =>
    answer(async ({ companyId }) => {
      const list = await store.all<{ id: number; shortName: string; accountName: string }>(
        'select * from company_cash_account where companyId = ? order by createdTime desc, id',
        [companyId],
      );
      return { list, total: list.length };
    }),
};
