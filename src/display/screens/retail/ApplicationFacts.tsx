import { Facts, type FactsProps, Group } from '@/core/ui';
import { formNames, payWayShown, type RetailDisplayApplication } from '../../rules/retail/application';

interface Props {
  application: RetailDisplayApplication;
  /** The month that is settled, or all the time applied for. */
  time: string;
  counts: FactsProps['lines'];
}

/** What an application is about, and how far its displays have come. */
export function ApplicationFacts({ application, time, counts }: Props) {
  const { displayName, salesman, payType, worker } = application;
  return (
    <Group inset>
      <Facts
        lines={[
          [['活动主题：', displayName]],
          [['门店名称：', salesman]],
          [['陈列时间：', time]],
          [
            ['兑现方式：', payWayShown(payType)],
            ['业务员：', worker],
          ],
          [['陈列形式：', formNames(application)]],
          ...counts,
        ]}
      />
    </Group>
  );
}
