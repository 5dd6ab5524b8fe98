import { apiRequest } from '@/core/api';
import { useRecord, useSubmit, useToList } from '@/core/forms';
import { useRouteParams } from '@/core/nav';
import { alertBox, BottomBar, Button, scrollableAlert } from '@/core/ui';
import { type DetailSection, DocumentDetail } from '@/documents';
import { goodsOf } from '../../rules/programme';
import { payWayShown, type RetailDisplayApplication } from '../../rules/retail/application';
import { formCost } from '../../rules/retail/entry';
import type { WithProgramme } from '../programmes/withProgramme';
import { loadApplication } from './loadApplication';

function sections({ application, activity }: WithProgramme<RetailDisplayApplication>): DetailSection[] {
  const { displayName, salesman, worker, payType, startDate, endDate, descprition } = application;
  return [
    [
      {
        facts: [
          [['活动主题：', activity?.name ?? displayName]],
          [['客户：', salesman]],
          [['业务员：', worker]],
          [['兑现方式：', payWayShown(payType)]],
          [
            ['开始时间：', startDate],
            ['截止时间：', endDate],
          ],
          [['商品：', activity && goodsOf(activity)]],
          [['活动时间：', `${activity?.startDate ?? ''}-${activity?.endDate ?? ''}`]],
          [['备注：', descprition]],
        ],
      },
    ],
    (application.retailDisplayStyleVoList ?? []).map((form) => ({
      title: { caption: '陈列形式：', text: form.displayTypeName, amount: ['小计：', formCost(form)] },
      facts: [
        [['陈列位置：', form.displayTypePosition]],
        [
          ['陈列价格：', form.displayTypePrice],
          ['陈列数量：', form.displayTypeNumber],
        ],
      ],
    })),
  ];
}

/** An application that waits for its approval. */
export default function RetailDisplayReplyScreen() {
  const { id = 0 } = useRouteParams<'retaildisplayapplysure'>();
  const record = useRecord(() => loadApplication(id), id);
  const toList = useToList('retaildisplayapplys', { event: '门店陈列' });
  const { submit, busy } = useSubmit({
    record,
    send: () => apiRequest('/display/apply/retail/reply', { id, ok: 1 }),
    refuse: (words) => scrollableAlert('警告', words),
    on: {
      0: () => {
        alertBox({ title: '提示', text: '批复成功' });
        toList();
      },
    },
  });
  return (
    <DocumentDetail
      record={record}
      frozen={busy}
      sections={record.value ? sections(record.value) : []}
      footer={
        <BottomBar>
          <Button title="批复" busy={busy} onPress={() => void submit()} />
        </BottomBar>
      }
    />
  );
}
