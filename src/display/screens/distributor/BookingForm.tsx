import { mapChoices } from '@/core/choices';
import { type Fields, FormPage, paidOnce, useLookups, useSubmit, useToList } from '@/core/forms';
import { alertBox, CellField, Group, NoteField, PickerCell, Pointed, scrollableAlert } from '@/core/ui';
import type { DistributorSummary } from '../../rules/distributor/application';
import {
  type Booking,
  bookingBody,
  bookingProblems,
  bookingWay,
  bookingWays,
} from '../../rules/distributor/booking';
import { cashAccounts } from '../programmes/cashAccounts';

interface Props {
  id: number;
  application: DistributorSummary;
  fields: Fields<Booking>;
}

/** How much of an application is booked, and from where. */
export function BookingForm({ id, application, fields }: Props) {
  const { values: booking, change, field, point, problemOf } = fields;
  const { lists } = useLookups(cashAccounts);
  const toList = useToList('displayapplys', { event: '经销商陈列' });
  const { submit, busy } = useSubmit({
    ...paidOnce(`display-booking-${id}`),
    send: (post) => post('/display/apply/distributor/cost/book', bookingBody(booking, id)),
    refuse: (words) => scrollableAlert('警告', words),
    on: {
      0: () => {
        alertBox({ title: '提示', text: '上账成功!' });
        toList();
      },
    },
  });
  const book = () => {
    const problem = point(bookingProblems(booking));
    if (problem) alertBox({ title: '警告', text: problem });
    else void submit();
  };
  return (
    <FormPage button="结算" busy={busy} onPress={book}>
      <Group divided>
        <CellField readOnly label="总金额" value={String(application.totalAuditMoney ?? 0)} />
        <Pointed problem={problemOf('way')}>
          <PickerCell
            required
            label="上账方式"
            options={bookingWays}
            value={booking.way}
            onPick={(way) => change({ way, ...(way === bookingWay.fee && { payAccountId: null }) })}
          />
        </Pointed>
        {booking.way === bookingWay.cash && (
          <PickerCell
            label="支付账户"
            options={mapChoices(lists.accounts, ({ id: account, shortName }) => ({
              value: account,
              label: shortName,
            }))}
            value={booking.payAccountId ?? undefined}
            onPick={(payAccountId) => change({ payAccountId })}
          />
        )}
        <CellField required label="结算金额" keyboard="decimal" {...field('amount')} />
      </Group>
      <NoteField value={booking.note} placeholder="请输入备注" onChange={(note) => change({ note })} />
    </FormPage>
  );
}
