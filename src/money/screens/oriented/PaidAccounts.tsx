import type { ComponentProps } from 'react';
import type { Problem } from '@/core/problem';
import { Group, Pointed } from '@/core/ui';
import { AccountRows } from '@/documents';

const words = {
  收款: { placeholder: '输入金额', fullText: '最多只能有5个账户' },
  付款: { placeholder: '0.00', fullText: '最多只能有5个付款账户', fullMs: 2000 },
};

interface Props extends Pick<ComponentProps<typeof AccountRows>, 'rows' | 'accounts' | 'onChange'> {
  way: keyof typeof words;
  problem?: Problem;
}

/** Through which accounts money is paid in advance. */
export function PaidAccounts({ way, problem, ...rows }: Props) {
  return (
    <Group divided>
      <Pointed problem={problem}>
        <AccountRows {...rows} {...words[way]} account={`${way}账户`} money={`${way}金额`} />
      </Pointed>
    </Group>
  );
}
