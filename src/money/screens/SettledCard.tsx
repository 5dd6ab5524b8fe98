import X from 'lucide-react-native/icons/x';
import { toFixed } from '@/core/numbers';
import { Facts, Group, IconButton } from '@/core/ui';
import { MoneyField } from '@/documents';
import { deducted, type SettledLine } from '../rules/receipt';

interface Props {
  line: SettledLine;
  onChange: (line: SettledLine) => void;
  onDelete: () => void;
}

/** One business document under a receipt: what it owes, and what is paid of it now. */
export function SettledCard({ line, onChange, onDelete }: Props) {
  const { busiCode, busiTotalAmount, busiDiscount, busiReceived, money, fund, fees, payableMoney } = line;
  return (
    <Group
      inset
      title={`源单号:${busiCode}`}
      right={<IconButton icon={X} label={`删除${busiCode}`} onPress={onDelete} />}
    >
      <Facts
        lines={[
          [
            ['单据金额:', toFixed(busiTotalAmount)],
            ['优惠额:', toFixed(busiDiscount)],
          ],
          [
            ['已收金额:', toFixed(busiReceived)],
            ['应收金额:', toFixed(money)],
          ],
        ]}
      />
      <MoneyField
        label="资金抵扣:"
        value={fund}
        onChange={(typed) => onChange(deducted(line, 'fund', typed))}
      />
      <MoneyField
        label="费用抵扣:"
        value={fees}
        onChange={(typed) => onChange(deducted(line, 'fees', typed))}
      />
      <MoneyField
        label="本次收款:"
        value={payableMoney}
        onChange={(typed) => onChange({ ...line, payableMoney: typed })}
      />
    </Group>
  );
}
