import { typedPhoneDigits } from '@/core/numbers';
import { CellField, Facts, Group } from '@/core/ui';
import { customerBalance, type Work } from '@/documents';
import { type CircleOrder, isDraft } from '../../rules/orders/circleOrder';
import { stateOf } from '../../rules/orders/storedOrder';

/** Whose order it is and how it stands, and who receives the goods. */
export function OrderHead({ work }: { work: Work<CircleOrder> }) {
  const { document, noteHeader } = work;
  const { header, limits } = document;
  const balance = limits && customerBalance(header, [], limits.customerAccount);
  const readOnly = !isDraft(document);
  return (
    <>
      <Group inset>
        <Facts
          size={15}
          lines={[
            [['客户：', header.merchantName]],
            [balance !== undefined && [`${balance.caption}：`, balance.amount]],
            [['单号：', header.code]],
            [
              ['单据状态：', stateOf(header.status)],
              ['业务员：', header.companyWorker],
            ],
            [['时间：', header.createdTime]],
          ]}
        />
      </Group>
      <Group divided>
        <CellField
          label="收货人:"
          placeholder="输入收货人"
          readOnly={readOnly}
          value={header.merchantWorker ?? ''}
          onChangeText={(merchantWorker) => noteHeader({ merchantWorker })}
        />
        <CellField
          label="电话:"
          placeholder="输入收货电话"
          keyboard="phone"
          readOnly={readOnly}
          value={header.merchantPhone ?? ''}
          onChangeText={(text) => noteHeader({ merchantPhone: typedPhoneDigits(text, header.merchantPhone) })}
        />
        <CellField
          label="收货地址:"
          placeholder="输入收货地址"
          readOnly={readOnly}
          value={header.merchantAddress ?? ''}
          onChangeText={(merchantAddress) => noteHeader({ merchantAddress })}
        />
      </Group>
    </>
  );
}
