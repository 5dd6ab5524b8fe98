import { type ApiResult, apiRequest } from '@/core/api';
import { openRoute } from '@/core/nav';
import { deleteDocument, type RecordAction } from '@/core/records';
import { confirm, toast } from '@/core/ui';
import type { GoodsItem } from '../../rules/goodsList';

const general = 1;

async function change(question: string, send: () => Promise<ApiResult>, reload: () => void): Promise<void> {
  if (!(await confirm({ text: question, ok: '确认', cancel: '返回' }))) return;
  const sending = toast.blocking();
  const { code, msg = '' } = await send();
  sending();
  if (code !== 0) {
    toast.fail(msg);
    return;
  }
  reload();
  toast.success('状态修改成功');
}

async function remove({ id, code, name }: GoodsItem, reload: () => void): Promise<void> {
  const question = `商品编号：${code ?? ''}\n商品名称：${name}`;
  if (await deleteDocument(question, () => apiRequest('/company/goods/del', [id]))) reload();
}

/** General products are put together on another screen, and changed on the computer only. */
function openOwn({ id, type }: GoodsItem, route: '商品详情' | '修改商品', refusal: string): void {
  if (type === general) toast.fail(refusal);
  else openRoute(route, { id });
}

export function goodsActions(goods: GoodsItem, reload: () => void): RecordAction[] {
  const { id } = goods;
  const online = goods.online ? 0 : 1;
  const valid = goods.valid ? 0 : 1;
  return [
    {
      text: '商品上架',
      run: () =>
        change(
          online ? '商品是否上架' : '商品是否下架',
          () => apiRequest('/company/goods/online/set', { id, online }),
          reload,
        ),
    },
    {
      text: '商品状态',
      run: () =>
        change(
          valid ? '商品有效' : '商品无效',
          () => apiRequest('/company/goods/valid/set', { id, valid }),
          reload,
        ),
    },
    {
      text: '详情',
      run: () => openOwn(goods, '商品详情', '当前产品是总产品，请去总产品列表查看详情！'),
    },
    {
      text: '修改',
      run: () => openOwn(goods, '修改商品', '当前产品是总产品，APP不支持修改，请去PC端修改！'),
    },
    { text: '删除', danger: true, run: () => remove(goods, reload) },
  ];
}
