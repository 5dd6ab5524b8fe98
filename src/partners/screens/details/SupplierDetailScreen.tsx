import { apiRequest } from '@/core/api';
import { cgjsfsTP, getTypeName } from '@/core/dictionaries';
import { useRecord } from '@/core/forms';
import { useRouteParams } from '@/core/nav';
import type { FactsProps } from '@/core/ui';
import { useItem } from '@/core/useAnswer';
import { businessTypes, hasIndustry, type Named, type Supplier, settledMonthly } from '../../rules/partner';
import { PartnerDetail } from './PartnerDetail';

function supplierLines(supplier: Supplier, workers: readonly Named[]): FactsProps['lines'] {
  const { reconciliationStartDate: day = '', reconciliationDays: days = '' } = supplier;
  return [
    [
      ['联系人：', supplier.contactor],
      ['电话：', supplier.phone],
    ],
    [['供货商类型：', supplier.supplierTypeName]],
    [['经营范围：', supplier.businessScope]],
    [
      ['经营品牌：', supplier.brandStr],
      ['结算方式：', getTypeName(cgjsfsTP, supplier.settlement)],
    ],
    settledMonthly(supplier)
      ? [
          ['对账日： ', `${day} `],
          ['账期天数：', `${days}  `],
        ]
      : [],
    [
      ['经营面积(㎡)：', supplier.businessArea],
      ['采购员：', workers.find(({ id }) => id === Number(supplier.workerId))?.name],
    ],
    [
      ['期初预付款：', supplier.initialMoney],
      ['经营类型：', businessTypes.find(({ id }) => id === Number(supplier.type))?.name],
    ],
    [hasIndustry(supplier) && ['行业分类：', supplier.industryTypeList?.[0]?.name]],
    [['省市区：', [supplier.province, supplier.city, supplier.county].join('')]],
    [['详细地址：', supplier.address]],
    [
      ['户名：', supplier.accountPerson],
      ['账号：', supplier.accountNumber],
    ],
    [
      ['开户行：', supplier.accountName],
      ['法人：', supplier.legal],
    ],
    [['备注:', supplier.note]],
  ];
}

export default function SupplierDetailScreen() {
  const { id = 0 } = useRouteParams<'供货商详情'>();
  const record = useRecord(() => apiRequest('/supplier/detail', { supplierId: id }));
  const workers = useItem(true, () => apiRequest('/common/company/worker/list', {}));
  return (
    <PartnerDetail
      record={record}
      show={(supplier) => ({
        name: ['供货商名称：', supplier.name],
        lines: supplierLines(supplier, workers ?? []),
        photos: [
          { label: '法人身份证:', files: supplier.legalCardImgFileList ?? [] },
          { label: '供货商logo：', files: [supplier.logoFile] },
          { label: '企业照片：', files: [supplier.imgFile] },
          { label: '营业执照：', files: supplier.licenseList ?? [] },
          { label: '经营许可证：', files: supplier.permitsList ?? [] },
        ],
      })}
    />
  );
}
