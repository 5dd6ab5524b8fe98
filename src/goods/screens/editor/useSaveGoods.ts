import { apiRequest } from '@/core/api';
import { useSubmit } from '@/core/forms';
import { companyHas, refresh, useLogin } from '@/core/login';
import { goBack, openRoute, useShown } from '@/core/nav';
import { alertBox, scrollableAlert, toast } from '@/core/ui';
import { type GoodsMode, goodsFault, goodsSaveBody } from '../../rules/goodsRecord';
import type { CompanyGoods, PriceType } from '../../rules/goodsTypes';
import type { GoodsForm } from './useGoodsForm';

const list = '商品管理';

function sayCopied(shown: () => boolean): void {
  refresh(list);
  if (shown()) scrollableAlert('提示', '商品复制成功！', [{ text: '返回', onPress: goBack }]);
}

async function copyGoodsImages(
  goodsId: number | null | undefined,
  body: CompanyGoods,
  shown: () => boolean,
): Promise<void> {
  const { code, msg } = await apiRequest('/business/circle/purchase/goods/img/copy', {
    goodsId,
    companyGoodsImgVoList: body.companyGoodsImgVoList ?? [],
  });
  if (code === 0) sayCopied(shown);
  else scrollableAlert('提示', msg);
}

export function useNeedsDepartment(): boolean {
  const allData = useLogin(({ login }) => login.allData);
  return Boolean(allData) && companyHas('saleDepartment');
}

interface Saving {
  mode: GoodsMode;
  goodsId: number;
  priceTypes: readonly PriceType[];
  onNext: () => void;
}

export function useSaveGoods(form: GoodsForm, { mode, goodsId, priceTypes, onNext }: Saving) {
  const needsDepartment = useNeedsDepartment();
  const shown = useShown();
  const { goods, photos, stored } = form;
  const body = goodsSaveBody(goods, photos, { mode, goodsId, priceTypes });
  return useSubmit({
    checks: [() => form.point(goodsFault(goods, { mode, stored, needsDepartment }))],
    send: (post) => post('/company/goods/save', body),
    on: {
      0: () => {
        if (mode === 'copy') {
          sayCopied(shown);
          return;
        }
        refresh(list);
        if (!shown()) return;
        alertBox({
          text: '商品保存成功，请选择以下操作',
          buttons: [
            { text: '返回到商品管理', onPress: () => openRoute(list) },
            mode === 'edit' ? { text: '继续编辑' } : { text: '继续新增', onPress: onNext },
          ],
        });
      },
      11: ({ msg = '', item }) => {
        if (mode !== 'copy' || !body.companyGoodsImgVoList?.length) {
          toast.fail(msg);
          return;
        }
        alertBox({
          text: msg,
          buttons: [
            { text: '取消' },
            { text: '复制产品图片', onPress: () => void copyGoodsImages(item, body, shown) },
          ],
        });
      },
    },
  });
}
