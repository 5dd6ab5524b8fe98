import { apiRequest } from '@/core/api';
import { getTypeName, shTP } from '@/core/dictionaries';
import { useRecord } from '@/core/forms';
import { useRouteParams } from '@/core/nav';
import type { FactsProps } from '@/core/ui';
import { useItem } from '@/core/useAnswer';
import { type Customer, hasIndustry, isDistributor, type Named } from '../../rules/partner';
import { PartnerDetail } from './PartnerDetail';

function customerLines(customer: Customer, visitLines: readonly Named[]): FactsProps['lines'] {
  const line = visitLines.find(({ id }) => id === Number(customer.visitLineId));
  return [
    [
      ['联系人：', customer.contactor],
      ['联系电话：', customer.phone],
    ],
    [
      ['客户类型：', customer.customerTypeName],
      ['客户等级：', customer.customerLevelName],
    ],
    [
      ['经营范围：', customer.businessScope],
      ['经营品牌：', customer.brandStr],
    ],
    [
      ['经营类型：', getTypeName(shTP, customer.type)],
      ['经营面积：', `${customer.businessArea ?? ''}㎡`],
    ],
    [
      ['业务员：', customer.workerNames],
      ['拜访线路：', line?.name],
    ],
    [
      ['发票抬头：', customer.invoiceTitle],
      ['税号：', customer.taxCode],
    ],
    [
      ['期初金额：', `${customer.initialMoney ?? ''}元`],
      hasIndustry(customer) && ['行业分类：', customer.industryTypeList?.[0]?.name],
    ],
    [isDistributor(customer) && ['客户车辆：', customer.vehicles]],
    [['省市：', [customer.province, customer.city, customer.county].join('')]],
    [['详细地址：', customer.address]],
    [['销售区域：', customer.customerAreaList?.map(({ name }) => `${name ?? ''} `).join('')]],
    [
      ['法人：', customer.legal],
      ['户名：', customer.accountPerson],
    ],
    [
      ['账号：', customer.accountNumber],
      ['开户行：', customer.accountName],
    ],
  ];
}

export default function CustomerDetailScreen() {
  const { id = 0 } = useRouteParams<'客户详情'>();
  const record = useRecord(() => apiRequest('/customer/detail', { customerId: id }));
  const visitLines = useItem(true, () =>
    apiRequest('/visit/line/list', { condition: '', currentPage: 1, pageSize: 10 }),
  );
  return (
    <PartnerDetail
      record={record}
      show={(customer) => ({
        name: ['客户名称：', customer.name],
        lines: customerLines(customer, visitLines?.list ?? []),
        photos: [
          { label: '客户LOGO：', files: [customer.logoFile] },
          { label: '企业照片：', files: [customer.imgFile] },
        ],
        note: [[['备注：', customer.note]]],
      })}
    />
  );
}
