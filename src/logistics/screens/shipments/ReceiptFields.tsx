/*
 * Draws the figures of a receipt as text fields and keeps no state of its own. Each keystroke
 * sends the parent a copy of the receipt with one figure replaced. The freight field appears only
 * where `paysFreight` holds for the shipment.
 */
import { CellField, Group } from '@/core/ui';
import { paysFreight, type Receipt, type Shipment } from '../../rules/shipment';

interface Props {
  shipment: Shipment;
  receipt: Receipt;
  /**
   * Receives the whole receipt, with the typed figure still as text.
   */
  onChange: (receipt: Receipt) => void;
  /** Where each field does not say its own name. */
  placeholder?: string;
  readOnly?: boolean;
}

/**
 * A missing figure and the number 0 both give an empty field, so the placeholder shows; 12 gives
 * '12'. A typed '0' is text, not a number, and stays visible.
 */
const figure = (value: Receipt['actualNumber']) => String(value || '');

/** How many pieces arrived, and what was paid for their way. */
export function ReceiptFields({ shipment, receipt, onChange, placeholder, readOnly }: Props) {
  return (
    <Group divided>
      <CellField
        label="实运件数："
        placeholder={placeholder ?? '实运件数'}
        keyboard="number"
        readOnly={readOnly}
        value={figure(receipt.actualNumber)}
        onChangeText={(actualNumber) => onChange({ ...receipt, actualNumber })}
      />
      {paysFreight(shipment) && (
        <CellField
          label="实付运费："
          placeholder={placeholder ?? '实付运费'}
          keyboard="decimal"
          readOnly={readOnly}
          unit="元"
          value={figure(receipt.actualFreight)}
          onChangeText={(actualFreight) => onChange({ ...receipt, actualFreight })}
        />
      )}
    </Group>
  );
}
