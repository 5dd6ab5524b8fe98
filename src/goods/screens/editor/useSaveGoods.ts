import { apiRequest } from '@/core/api';
import { companyHas } from '@/core/company';
import { useSubmit } from '@/core/forms';
import { useLogin } from '@/core/login';
import { goBack, openRoute, useWhenShown } from '@/core/nav';
import { refresh } from '@/core/refresh';
import { alertBox, scrollableAlert, toast } from '@/core/ui';
import { type GoodsMode, goodsProblems, goodsSaveBody } from '../../rules/goodsRecord';
import type { PriceType } from '../../rules/goodsTypes';
import type { GoodsForm } from './useGoodsForm';

const list = '商品管理';

const sayCopied = () => scrollableAlert('提示', '商品复制成功！', [{ text: '返回', onPress: goBack }]);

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
  const { goods, photos, stored } = form;
  const body = goodsSaveBody(goods, photos, { mode, goodsId, priceTypes });
  const whenShown = useWhenShown();
  const copyGoodsImages = async (copied: number | null | undefined) => {
    const { code, msg } = await apiRequest('/business/circle/purchase/goods/img/copy', {
      goodsId: copied,
      companyGoodsImgVoList: body.companyGoodsImgVoList ?? [],
    });
    if (code !== 0) return scrollableAlert('提示', msg);
    refresh(list);
    whenShown(sayCopied);
  };
  return useSubmit({
    checks: [() => form.point(goodsProblems(goods, { mode, stored, needsDepartment }))],
    send: (post) => post('/company/goods/save', body),
    on: {
      0: () => refresh(list),
      11: ({ msg = '', item }) => {
        if (mode !== 'copy' || !body.companyGoodsImgVoList?.length) {
          toast.fail(msg);
          return;
        }
        alertBox({
          text: msg,
          buttons: [{ text: '取消' }, { text: '复制产品图片', onPress: () => void copyGoodsImages(item) }],
        });
      },
    },
    next: () => {
      if (mode === 'copy') return sayCopied();
      alertBox({
        text: '商品保存成功，请选择以下操作',
        buttons: [
          { text: '返回到商品管理', onPress: () => openRoute(list) },
          mode === 'edit' ? { text: '继续编辑' } : { text: '继续新增', onPress: onNext },
        ],
      });
    },
  });
}
