import { useState } from 'react';
import { apiRequest } from '@/core/api';
import { useRecord, useSubmit, useToList } from '@/core/forms';
import { useRouteParams } from '@/core/nav';
import { numberOf } from '@/core/numbers';
import { alertBox, BottomBar, Button, scrollableAlert } from '@/core/ui';
import { useAnswer } from '@/core/useAnswer';
import { type DetailSection, DocumentDetail } from '@/documents';
import type { DistributorDisplayApplication } from '../../rules/distributor/application';
import { unlessNone } from '../../rules/programme';
import type { WithProgramme } from '../programmes/withProgramme';
import { loadApplication } from './loadApplication';

function sections(
  { application, activity }: WithProgramme<DistributorDisplayApplication>,
  target: string | number,
): DetailSection[] {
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
      { amounts: [['销售目标：', target]] },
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
  const record = useRecord(() => loadApplication(id), id);
  const { customerId = 0, startTime = '' } = record.value?.application ?? {};
  const month = startTime.slice(0, 7);
  /** What the customer shall buy in that month; a dash until that is known. */
  const [target, setTarget] = useState<string | number>('–');
  useAnswer(customerId && month, {
    ask: () => apiRequest('/customer/cost/info', { customerId, month }),
    take: ({ code, item }) => {
      if (code === 0) setTarget(numberOf(item?.targetMoney));
    },
  });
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
      sections={record.value ? sections(record.value, target) : []}
      footer={
        <BottomBar>
          <Button kind="danger" title="驳回" busy={sending === 2} onPress={() => submit(2)} />
          <Button title="通过" busy={sending === 1} onPress={() => submit(1)} />
        </BottomBar>
      }
    />
  );
}
