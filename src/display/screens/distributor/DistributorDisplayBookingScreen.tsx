import { useState } from 'react';
import { useFields } from '@/core/forms';
import { useRouteParams } from '@/core/nav';
import { useRefresh } from '@/core/refresh';
import { BottomBar, Button, Sheet } from '@/core/ui';
import type { Booking } from '../../rules/distributor/booking';
import { UnitPhoto } from '../units/UnitPhoto';
import { BookingForm } from './BookingForm';
import { InspectionCard } from './InspectionCard';
import { InspectionList } from './InspectionList';
import { useInspections } from './useInspections';

const notBooked: Booking = { amount: '' };

/** Books what the displays of an application cost, once the application is there. */
export default function DistributorDisplayBookingScreen() {
  const { id = 0, displayId } = useRouteParams<'displayapplysettle'>();
  const inspections = useInspections({ id, displayId });
  const { value: application, retry } = inspections.record;
  // What is typed stays while the sheet is closed.
  const fields = useFields<Booking>(notBooked);
  const way = fields.values.way ?? application?.type;
  const [open, setOpen] = useState(false);
  // It may be booked all the same.
  useRefresh('没有答复的提交', retry);
  return (
    <>
      <InspectionList
        inspections={inspections}
        more={({ totalAuditMoney }) => [[['审核金额:', totalAuditMoney]]]}
        row={(inspection) => (
          <InspectionCard inspection={inspection} photo={<UnitPhoto url={inspection.pictureUrl} />} />
        )}
        footer={
          <BottomBar>
            <Button title="结算" disabled={!application} onPress={() => setOpen(true)} />
          </BottomBar>
        }
      />
      <Sheet visible={open} title="上账" onClose={() => setOpen(false)}>
        {application && (
          <BookingForm
            id={id}
            application={application}
            fields={{ ...fields, values: { ...fields.values, way } }}
          />
        )}
      </Sheet>
    </>
  );
}
