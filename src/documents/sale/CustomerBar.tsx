import type { ComponentProps } from 'react';
import { PartnerBar } from '../entry/PartnerBar';
import { CustomerPicker } from '../recordPickers/CustomerPicker';
import type { CustomerRecord } from '../recordPickers/records';
import type { SaleDocument } from '../rules/sale/saleDocument';
import { balanceOf } from './SaleHeader';

interface Props extends Omit<ComponentProps<typeof PartnerBar>, 'name' | 'balance' | 'picker'> {
  document: SaleDocument;
  /** Whether the bar tells how the customer's money stands. */
  showBalance?: boolean;
  /** The customer's picker asks before it takes one. */
  confirm?: boolean;
  onCustomer: (customer: CustomerRecord) => void;
  /** What a choice leads to: the lines, or the rows of the document's header. */
  leadsTo: 'page' | 'header';
  /** Leads there also without a choice. */
  always?: boolean;
}

/** The customer of a sales document, with the rows of its header behind him. */
export function CustomerBar(props: Props) {
  const { document, showBalance = true, confirm, onCustomer, leadsTo, always = false, ...bar } = props;
  return (
    <PartnerBar
      {...bar}
      name={document.header.merchantName}
      balance={showBalance ? balanceOf(document) : undefined}
      picker={(done) => (
        <CustomerPicker
          confirm={confirm}
          close={(chosen) => {
            if (chosen?.[0]) onCustomer(chosen[0]);
            done(chosen || always ? leadsTo : undefined);
          }}
        />
      )}
    />
  );
}
