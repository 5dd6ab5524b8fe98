import { answerCodes } from '@/core/api';
import { buildVersion } from '@/core/constants';
import { useSubmit } from '@/core/forms';
import { openRoute, useShown } from '@/core/nav';
import { refresh } from '@/core/refresh';
import { alertBox, toast } from '@/core/ui';
import type { Cart } from '../../rules/ordering/cart';
import type { CartKeeper } from './cartKeeper';

interface Options {
  cart: CartKeeper;
  supplierId: number;
  supplierName?: string;
  /** The service has made the orders. */
  onOrdered: () => void;
}

/** Lets the service make orders of the cart as its buyer has confirmed it. */
export function useCartOrder({ cart, supplierId, supplierName, onOrdered }: Options) {
  const shown = useShown();
  const offer = (text: string, buttons: { text: string }[] = []) =>
    alertBox({
      title: '提示',
      text,
      buttons: [
        ...buttons,
        { text: '去查看', onPress: () => openRoute('mysupplierorders', { supplierId, supplierName }) },
      ],
    });
  const { submit, busy } = useSubmit<{ id: number }[], Cart>({
    send: (post, confirmed) =>
      cart.order(confirmed, () =>
        post('/business/circle/purchase/cart/gen/order', supplierId, true, { bsv_api_version: buildVersion }),
      ),
    on: {
      [answerCodes.notReached]: () =>
        offer('没有收到答复，订单可能已经生成，请去订单列表查看！', [{ text: '取消' }]),
      0: ({ item: orders = [] }) => {
        onOrdered();
        refresh('商圈订单');
        const [order, ...others] = orders;
        if (!order) return;
        if (others.length > 0) {
          offer(
            `订单生成成功。因为购物车商品包含多个营销部门，已拆分为${orders.length}个销售订单，请去订单列表查看！`,
          );
        } else if (shown()) {
          refresh('报货单的销售订单');
          toast.success('订单生成成功', 1000);
          openRoute('报货单的销售订单', { supplierId, orderId: order.id, supplierName });
        } else offer('订单生成成功', [{ text: '取消' }]);
      },
    },
  });
  return { order: submit, busy };
}
