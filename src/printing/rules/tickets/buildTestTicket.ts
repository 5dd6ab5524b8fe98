import { EscPosBuilder } from '../escpos/EscPosBuilder';
import { ticketLayout } from '../ticketLayout';

/** Wraps where the printer's own line ends, so that the user can count its characters. */
const ruler = '123456789a'.repeat(10);

export function buildTestTicket(width: number): EscPosBuilder {
  const { inline, fillLine } = ticketLayout(width);
  return new EscPosBuilder()
    .setAlign('ct')
    .setSize(2, 2)
    .print('Brisvane测试打印')
    .setSize(1, 1)
    .setAlign('lt')
    .print(inline('单号:', 'DD20210101'))
    .print(inline('纸张宽度:下一行字符数量/32*60'))
    .print(inline(ruler))
    .print(fillLine());
}
