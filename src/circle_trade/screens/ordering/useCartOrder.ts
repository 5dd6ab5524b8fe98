import { useRef } from 'react';
import { answerCodes } from '@/core/api';
import { buildVersion } from '@/core/constants';
import { useSubmit } from '@/core/forms';
import { refresh } from '@/core/login';
import { openRoute } from '@/core/nav';
import { alertBox, toast } from '@/core/ui';
import { type Cart, readCart } from '../../rules/ordering/cart';
import type { CartKeeper } from './cartKeeper';

interface Options {
  cart: CartKeeper;
  supplierId: number;
  supplierName?: string;
  /** The service has made the orders. */
  onOrdered: () => void;
}

/** Lets the service make orders of the cart. */
export function useCartOrder({ cart, supplierId, supplierName, onOrdered }: Options) {
  const toOrders = () => openRoute('mysupplierorders', { supplierId, supplierName });
  const confirmed = useRef<Cart>(readCart());
  const { submit, busy } = useSubmit<{ id: number }[]>({
    send: (post) =>
      cart.order(confirmed.current, () =>
        post('/business/circle/purchase/cart/gen/order', supplierId, true, { bsv_api_version: buildVersion }),
      ),
    on: {
      [answerCodes.notReached]: () =>
        alertBox({
          title: '提示',
          text: '没有收到答复，订单可能已经生成，请去订单列表查看！',
          buttons: [{ text: '取消' }, { text: '去查看', onPress: toOrders }],
        }),
      0: ({ item: orders = [] }) => {
        onOrdered();
        refresh('商圈订单');
        refresh('报货单的销售订单');
        const [order, ...others] = orders;
        if (!order) return;
        if (others.length === 0) {
          toast.success('订单生成成功', 1000);
          openRoute('报货单的销售订单', { supplierId, orderId: order.id, supplierName });
          return;
        }
        alertBox({
          title: '提示',
          text: `订单生成成功。因为购物车商品包含多个营销部门，已拆分为${orders.length}个销售订单，请去订单列表查看！`,
          buttons: [{ text: '去查看', onPress: toOrders }],
        });
      },
    },
  });
  return {
    order: (shown: Cart) => {
      confirmed.current = shown;
      return submit();
    },
    busy,
  };
}
