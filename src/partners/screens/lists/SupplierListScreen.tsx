/*
 * Describes suppliers to the shared partner list and loads them by search text, without needing a
 * position. Whether a supplier has an onlineId decides the first action on his row: with one, a
 * sheet shows the related company and can end the relation; without one, a sheet searches for a
 * company to relate. Either way the list's reload is handed on.
 */
import { apiRequest } from '@/core/api';
import { cgjsfsTP, getTypeName } from '@/core/dictionaries';
import { confirm, Txt, toast } from '@/core/ui';
import { isValid, type Stored, type Supplier } from '../../rules/partner';
import { showAccount } from './AccountSheet';
import { PartnerList, type PartnerListKind } from './PartnerList';
import { askForRelation } from './RelationSheet';

const supplierList: PartnerListKind<Stored<Supplier>> = {
  noun: '供货商',
  placeholder: '供货商名称、采购员、联系人',
  start: 20,
  refused: 'fail',
  events: '供货商列表',
  titled: false,
  // The text for the account tests onlineId just as relation does below, so the card and the
  // action offered agree.
  facts: ({ name, supplierTypeName, contactor, phone, worker, money, onlineId, settlement, valid }) => ({
    name,
    caption: '供货商：',
    lines: [
      [['供货商类型：', supplierTypeName]],
      [['联系人：', contactor]],
      [
        ['电话：', phone],
        ['采购员：', worker],
      ],
      [
        [
          '可用账余：',
          <Txt key="money" size={14} bold>
            {money}
          </Txt>,
        ],
        ['供货商账户：', onlineId ? '查看' : '关联'],
      ],
      [
        ['结算方式：', getTypeName(cgjsfsTP, settlement) || '销结'],
        ['状态：', isValid({ valid }) ? '有效' : '无效'],
      ],
    ],
    addressCaption: '地址：',
  }),
  relation: ({ id, phone = '', onlineId }, reload) => [
    onlineId
      ? {
          text: '查看供货商关联',
          run: () =>
            showAccount({
              companyId: onlineId,
              // Asked before cancel is called; a no keeps the relation.
              sure: () => confirm({ title: '确认取消关联供货商吗', text: '', danger: true }),
              cancel: () => apiRequest('/supplier/relate/off', { supplierId: id }),
              reload,
            }),
        }
      : {
          text: '供货商关联',
          // A missing phone arrives as an empty text, which fails the length check there, so no
          // request goes out on opening.
          run: () => askForRelation({ supplierId: id, phone, reload }),
        },
  ],
  switchStatus: (post, supplierId) => post('/supplier/status/switch', { supplierId }),
  remove: (id) => apiRequest('/supplier/del', [id]),
  // A refused removal shows as a toast here, where customers get a scrollable alert.
  refuseRemoval: (msg) => toast.fail(msg),
};

export default function SupplierListScreen() {
  return (
    <PartnerList
      kind={supplierList}
      load={({ text, size }) =>
        apiRequest('/supplier/list', { criteria: text, currentPage: '1', pageSize: size })
      }
    />
  );
}
