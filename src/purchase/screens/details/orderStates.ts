/** The states of orders and returns as their details name them. */
export const orderStates: Readonly<Record<number, string>> = {
  0: '草稿',
  2: '待发货',
  3: '待审核',
  4: '已审核',
};
