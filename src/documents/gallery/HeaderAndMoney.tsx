import { awaited, refusedChoices } from '@/core/choices';
import { Group, PickerCell, toast } from '@/core/ui';
import { HandlerRow } from '../entry/rows/HandlerRow';
import { SettledMoney } from '../entry/rows/SettledMoney';
import { useWork } from '../entry/useWork';
import { emptySale, type SaleDocument } from '../rules/sale/saleDocument';

const workers = [
  { id: 1, name: '周建平' },
  { id: 2, name: '林秀英' },
];
const accounts = [
  { id: 1, shortName: '现金', accountName: '现金账户' },
  { id: 2, shortName: '建行', accountName: '建设银行' },
];
const captions = {
  discount: '优惠金额：',
  due: '应收金额：',
  account: '收款账户',
  money: '收款额',
  note: '请输入备注',
};
const refused = refusedChoices('仓库暂时无法读取', () => toast.info('重新加载'));
const asItIs = (document: SaleDocument) => document;

/** The rows that headers and settlements of documents are made of. */
export function HeaderAndMoney() {
  const work = useWork(emptySale, asItIs);
  const nothing = () => undefined;
  return (
    <>
      <Group title="单据表头" divided>
        <HandlerRow work={work} lookups={{ workers }} label="出库人" />
        <PickerCell label="正在加载的选项" options={awaited} onPick={nothing} />
        <PickerCell label="没有加载成功的选项" options={refused} onPick={nothing} />
      </Group>
      <SettledMoney work={work} accounts={accounts} captions={captions} />
    </>
  );
}
