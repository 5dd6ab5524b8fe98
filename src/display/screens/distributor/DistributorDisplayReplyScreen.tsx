import { type ApiResult, apiRequest } from '@/core/api';
import { useRecord, useSubmit, useToList } from '@/core/forms';
import { useRouteParams } from '@/core/nav';
import type { NumberLike } from '@/core/numbers';
import { alertBox, BottomBar, Button, scrollableAlert } from '@/core/ui';
import { type DetailSection, DocumentDetail } from '@/documents';
import type { DistributorApplication } from '../../rules/distributor/application';
import { unlessNone } from '../../rules/programme';
import type { WithProgramme } from '../programmes/withProgramme';
import { loadApplication } from './loadApplication';

interface ToReply extends WithProgramme<DistributorApplication> {
  /** What the customer shall buy in that month. */
  targetMoney?: NumberLike;
}

async function load(id: number): Promise<ApiResult<ToReply>> {
  const result = await loadApplication(id);
  const { customerId, startTime } = result.item?.application ?? {};
  if (!result.item || !customerId || !startTime) return result;
  const cost = await apiRequest('/customer/cost/info', { customerId, month: startTime.slice(0, 7) });
  return { ...result, item: { ...result.item, targetMoney: cost.item?.targetMoney } };
}

function sections({ application, activity, targetMoney }: ToReply): DetailSection[] {
  const { customerName, salesman, name, startTime, note, displaySalesmanVoList = [] } = application;
  const typeName = (id: number | undefined) =>
    activity?.displayStyles?.find(({ displayTypeId }) => displayTypeId === id)?.displayTypeName;
  return [
    [
      {
        facts: [
          [['活动主题：', activity?.name]],
          [['客户名称：', customerName]],
          [['业务员：', salesman]],
          [['陈列名称：', name]],
        ],
      },
      { amounts: [['销售目标：', Number(targetMoney) || undefined]] },
      {
        facts: [
          [
            ['费用比例：', unlessNone(activity?.saleRatio)],
            ['检核次数：', unlessNone(activity?.checkTimes)],
          ],
          [['陈列时间：', startTime]],
          [['活动时间：', `${activity?.startDate ?? ''}/${activity?.endDate ?? ''}`]],
          [['品牌：', activity?.brandNameList?.join(',')]],
          [['备注：', note]],
        ],
      },
    ],
    ...displaySalesmanVoList.map(
      ({ salesroom, area, address, displayApplyStyleVoList = [] }): DetailSection => [
        { title: { text: salesroom }, facts: [[['面积：', area]], [['地址：', address]]] },
        ...displayApplyStyleVoList.map(({ displayTypeId, price, displayNumber }) => ({
          facts: [
            [['陈列形式：', typeName(displayTypeId)] as const],
            [['陈列费用：', price] as const, ['陈列数量：', displayNumber || '0'] as const],
          ],
        })),
      ],
    ),
  ];
}

/** An application that waits for a yes or no. */
export default function DistributorDisplayReplyScreen() {
  const { id = 0 } = useRouteParams<'displayapplysure'>();
  const record = useRecord(() => load(id), id);
  const toList = useToList('displayapplys', { event: '经销商陈列' });
  const { submit, busy, sending } = useSubmit({
    send: (_, ok: 1 | 2) => apiRequest('/display/apply/distributor/reply', { id, ok }),
    refuse: (words) => scrollableAlert('错误', words),
    on: {
      0: () => {
        alertBox({ title: '提示', text: '批复成功' });
        toList();
      },
    },
  });
  return (
    <DocumentDetail
      frozen={busy}
      record={record}
      sections={record.value ? sections(record.value) : []}
      footer={
        <BottomBar>
          <Button kind="danger" title="驳回" busy={sending === 2} onPress={() => submit(2)} />
          <Button title="通过" busy={sending === 1} onPress={() => submit(1)} />
        </BottomBar>
      }
    />
  );
}
