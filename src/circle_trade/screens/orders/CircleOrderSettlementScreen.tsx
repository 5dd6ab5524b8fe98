import House from 'lucide-react-native/icons/house';
import Plus from 'lucide-react-native/icons/plus';
import { useMemo } from 'react';
import { getGoodsKey } from '@/core/keys';
import { type RouteParams, stepBack, useHeader, useRouteParams } from '@/core/nav';
import { toFixed } from '@/core/numbers';
import { BottomBar, Button, IconButton, NoteField } from '@/core/ui';
import {
  type GoodsList,
  InvoiceFields,
  ListEntry,
  linesIn,
  PageSums,
  SaleUnitGoodsPicker,
  SaveButton,
  unsavedQuestion,
} from '@/documents';
import { isDraft, type OrderLine, orderStates } from '../../rules/orders/circleOrder';
import { countedEven } from '../../rules/orders/orderLines';
import { isChanged } from '../../rules/orders/storedOrder';
import { CompletedOrderCard, OrderCard } from './OrderCard';
import { OrderHead } from './OrderHead';
import { OrderMoney } from './OrderMoney';
import { useCircleOrder } from './useCircleOrder';
import { useSaveOrder } from './useSaveOrder';

/** Leads where a step back leads, and asks like one. */
const home = <IconButton icon={House} label="我的订单" onPress={stepBack} />;

type Opened = RouteParams['报货单的销售订单'];

export default function CircleOrderSettlementScreen() {
  const { supplierId = 0, orderId = 0, supplierName = '' } = useRouteParams<'报货单的销售订单'>();
  // Another order opened over this one has nothing of what was done here.
  return (
    <CircleOrderEntry
      key={`${supplierId}-${orderId}`}
      supplierId={supplierId}
      orderId={orderId}
      supplierName={supplierName}
    />
  );
}

/** An order with a supplier: the buyer changes, keeps and completes it as long as it is a draft. */
function CircleOrderEntry({ supplierId, orderId, supplierName }: Opened) {
  const supplier = useMemo(() => ({ supplierId, supplierName }), [supplierId, supplierName]);
  useHeader({ title: `${supplierName ?? ''}销售订单`, left: home });
  const opened = useCircleOrder(supplierId, orderId);
  const { work, page } = opened;
  const { document, noteHeader } = work;
  const { header, promotionGifts, gifts } = document;
  const { keep, complete, saving, wrong } = useSaveOrder(opened, supplier);
  const busy = saving !== undefined;
  const draft = isDraft(document);

  const sold = linesIn(work, 'sales');
  const given = linesIn(work, 'gifts');
  const goods: GoodsList<OrderLine> = {
    ...sold,
    given: useMemo(() => [...promotionGifts, ...gifts], [promotionGifts, gifts]),
    remove: (line) => (line.gift === 1 ? given : sold).remove(line),
    Card: draft ? OrderCard : CompletedOrderCard,
    // Counted already: one that was stored rounded stays as long as nobody changes it.
    mark: (line) => line,
    recount: countedEven,
    picker: (slot) => <SaleUnitGoodsPicker type={20} params={{ supplierId }} {...slot} />,
    scan: draft ? { type: 8, params: { supplierId }, keyOf: getGoodsKey } : undefined,
  };
  const sums = <PageSums title="合计：" quantity={header.totalNumber} amount={toFixed(header.totalAmount)} />;
  return (
    <ListEntry
      record={page}
      saving={busy}
      back={{ name: 'mysupplierorders', params: supplier }}
      leaving={() => (!busy && isChanged(document) ? { ...unsavedQuestion, to: undefined } : null)}
      list={goods}
      empty="请添加商品"
      wrong={wrong}
      above={() => <OrderHead work={work} />}
      below={() => (
        <>
          <OrderMoney work={work} />
          <InvoiceFields
            title="我要发票"
            wanted={header.invoice === 1}
            header={header}
            readOnly={!draft}
            onToggle={(wanted) => noteHeader({ invoice: wanted ? 1 : 0 })}
            onNote={noteHeader}
          />
          {draft || header.note ? (
            <NoteField
              value={header.note}
              placeholder="输入备注"
              lines={5}
              readOnly={!draft}
              onChange={(note) => noteHeader({ note })}
            />
          ) : null}
        </>
      )}
      footer={(addGoods) =>
        draft ? (
          <BottomBar above={sums}>
            <Button title="商品" label="添加商品" kind="chosen" icon={Plus} onPress={addGoods} />
            <SaveButton title="暂存" kind="quiet" busy={saving === orderStates.draft} onPress={keep} />
            <SaveButton title="完成" busy={saving === orderStates.waiting} onPress={complete} />
          </BottomBar>
        ) : (
          <BottomBar above={sums} />
        )
      }
    />
  );
}
