/*
 * Lists customers with their distance from the user. As long as there is no position, loading rows
 * or a refusal with a retry stand in the list's place. Once there is one, a load fetches the
 * customers and adds the distances before the rows reach the cards that customerList describes.
 */
import { apiRequest } from '@/core/api';
import { cgjsfsTP, getTypeName } from '@/core/dictionaries';
import { toFixed } from '@/core/numbers';
import { type Distant, useFirstFix, withDistance } from '@/core/places';
import { LoadingRows, Refused, scrollableAlert } from '@/core/ui';
import type { Customer, Stored } from '../../rules/partner';
import { showAccount } from './AccountSheet';
import { PartnerList, type PartnerListKind } from './PartnerList';

const customerList: PartnerListKind<Distant<Stored<Customer>>> = {
  noun: '客户',
  placeholder: '客户名、业务员',
  start: 200,
  refused: 'none',
  titled: true,
  facts: ({ name, distance, customerTypeName = '', settlement, contactor, phone, imgFile }) => {
    // An empty name of the terms drops the brackets too.
    const terms = getTypeName(cgjsfsTP, settlement);
    return {
      name,
      figure: distance ? `${toFixed(distance, 3)}km` : '没有经纬度',
      tag: { text: `${customerTypeName} ${terms && `（${terms}）`}` },
      lines: [[['', `${contactor || '无'}  ${phone || '无'}`]]],
      picture: imgFile?.url ?? '',
    };
  },
  // A customer without onlineId adds no action, so his sheet begins with the change of status.
  relation: ({ id, onlineId }, reload) =>
    onlineId
      ? [
          {
            text: '查看关联账户',
            run: () =>
              showAccount({
                companyId: onlineId,
                // No sure is given beside this, so the relation ends without a question.
                cancel: () => apiRequest('/customer/relate/off', { customerId: id }),
                reload,
              }),
          },
        ]
      : [],
  switchStatus: (post, customerId) => post('/customer/status/switch', { customerId }),
  // The service takes an array of ids, here with a single one.
  remove: (id) => apiRequest('/customer/del', [id]),
  refuseRemoval: (msg) => scrollableAlert('删除失败提示', msg),
};

/**
 * The keys are the values that state can have besides 'looking'; the screen indexes this with
 * state directly.
 */
const noWay = {
  late: '还没有找到您的位置，找到后显示客户。请打开手机定位，或到空旷处稍候。',
  refused: '客户按离您的距离显示，请允许使用您的位置。',
};

export default function CustomerListScreen() {
  const { position, state, retry } = useFirstFix();
  const waiting =
    state === 'looking' ? <LoadingRows title="加载中" /> : <Refused text={noWay[state]} onRetry={retry} />;
  return (
    <PartnerList
      kind={customerList}
      instead={position ? undefined : waiting}
      load={async ({ text, size }) => {
        // The page stays 1, so size alone decides how many customers come.
        const { item, ...result } = await apiRequest('/customer/list', {
          currentPage: 1,
          customerTypeId: null,
          name: text,
          pageSize: size,
          settlement: null,
          valid: null,
        });
        // An answer without item becomes an empty list with total 0, while its other fields, such
        // as code and msg, pass on unchanged.
        const list = withDistance(item?.list ?? [], position);
        return { ...result, item: { list, total: item?.total ?? 0 } };
      }}
    />
  );
}
