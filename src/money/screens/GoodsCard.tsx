import X from 'lucide-react-native/icons/x';
import type { ReactNode } from 'react';
import { Facts, type FactsProps, Group, IconButton, NameLine } from '@/core/ui';
import { GoodsName } from '@/documents';

interface Props {
  caption: string;
  name?: string;
  lines: FactsProps['lines'];
  onDelete?: () => void;
  /** What is typed about the goods. */
  children?: ReactNode;
}

/** Goods under a money document, which are not sold or bought by it. */
export function GoodsCard({ caption, name, lines, onDelete, children }: Props) {
  return (
    <Group inset>
      <NameLine
        button={onDelete && <IconButton icon={X} label={`删除 ${name}`} color="out" onPress={onDelete} />}
      >
        <GoodsName caption={caption} name={name} lines={3} />
      </NameLine>
      <Facts size={12} lines={lines} />
      {children}
    </Group>
  );
}
