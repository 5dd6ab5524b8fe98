import { Cell, Group } from '@/core/ui';
import { roundTimes } from '../../rules/distributor/checkRound';
import { type DisplayActivity, goodsOf, timeOf, unlessNone } from '../../rules/programme';
import { LinesCell } from '../programmes/LinesCell';

/** What the programme of an application asks for. */
export function ActivityRows({ activity }: { activity: DisplayActivity }) {
  const { brands, displayStyles = [], checkTimes, inspecConfigList = [] } = activity;
  const goods = goodsOf(activity);
  return (
    <Group divided>
      <Cell label="活动时间" value={timeOf(activity)} />
      <Cell label="品牌" value={brands} />
      <Cell label="陈列形式" value={displayStyles.map(({ displayTypeName }) => displayTypeName).join('、')} />
      <LinesCell label="产品详情" value={goods} title="产品详情" lines={[goods]} />
      <LinesCell
        label="检核次数"
        value={unlessNone(checkTimes)}
        title="检核次数详情"
        lines={roundTimes(inspecConfigList)}
      />
    </Group>
  );
}
