import type { ComponentProps } from 'react';
import { customerBalance, PartnerBar, type Supplier, SupplierPicker } from '@/documents';
import type { PurchaseDocument } from '../../rules/document/purchaseDocument';

/** Nothing before the supplier's account is known: a 0 would say that nothing is owed. */
export const balanceOf = ({ header, accounts, account }: PurchaseDocument) =>
  account && customerBalance(header, accounts, account);

type Chosen = Supplier & { id: number };

interface Props extends Omit<ComponentProps<typeof PartnerBar>, 'name' | 'picker' | 'title'> {
  name?: string;
  onSupplier: (supplier: Chosen) => void;
  /** The header also opens after no supplier was chosen. */
  always?: boolean;
}

/** The supplier of a purchase document, with the rows of its header behind him. */
export function SupplierBar({ onSupplier, always = false, ...bar }: Props) {
  return (
    <PartnerBar
      {...bar}
      title="供货商信息"
      picker={(done) => (
        <SupplierPicker
          close={(chosen) => {
            const [supplier] = chosen ?? [];
            if (supplier?.id) onSupplier({ ...supplier, id: supplier.id });
            done(supplier || always ? 'header' : undefined);
          }}
        />
      )}
    />
  );
}
