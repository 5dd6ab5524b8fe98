/*
 * Searches the distributors of the region and lets the user rate them through the row actions. The
 * footer holds a separate request, by which the company applies to join; it shares no state with
 * the list.
 */
import { apiRequest } from '@/core/api';
import { useSubmit } from '@/core/forms';
import { byTens, quiet, whileTyping } from '@/core/lists';
import { type RecordFacts, RecordList } from '@/core/records';
import { BottomBar, Button, type StatusKind } from '@/core/ui';
import type { LocalDistributor } from '../../rules/merchant';
import { ratingActions } from './rateMerchant';

const states: Partial<Record<number, [name: string, kind: StatusKind]>> = {
  1: ['有效', 'done'],
  2: ['待通过', 'waiting'],
};

function facts({ name, brandStr, industryType, phone, score, status = 0 }: LocalDistributor): RecordFacts {
  // A status without an entry, such as the 0 that stands in for a missing one, leaves both the
  // text and its kind undefined. Status 2 gives 待通过 with the kind `waiting`.
  const [state, as] = states[status] ?? [];
  return {
    name: { label: '', value: name },
    lines: [
      [{ label: '经营品牌：', value: brandStr, lines: 1 }],
      [{ label: '行业分类：', value: industryType, lines: 1 }],
      [
        { label: '业务电话：', value: phone },
        { label: '评分：', value: score },
      ],
      [{ label: '状态：', value: state, as }],
    ],
  };
}

/** The distributors of the region, whom the company may ask to join. */
export default function LocalDistributorScreen() {
  // The body is empty: nothing typed, listed or selected goes into the application. `busy` is
  // handed to the button.
  const { submit, busy } = useSubmit({
    send: (post) => post('/business/circle/local/distributor/enter/apply/save', {}),
  });
  return (
    <RecordList<LocalDistributor>
      placeholder="公司名、法人、商品名、品牌"
      behaviour={{ ...byTens, ...quiet, start: 50, ...whileTyping }}
      load={({ text, size }) =>
        apiRequest('/business/circle/local/distributor/list', {
          condition: text,
          currentPage: '1',
          pageSize: size,
        })
      }
      facts={facts}
      title={({ name }) => name}
      actions={(row, { reload }) => ratingActions(row, reload)}
      back={null}
      footer={
        <BottomBar>
          <Button title="加入经销商" busy={busy} onPress={submit} />
        </BottomBar>
      }
    />
  );
}
