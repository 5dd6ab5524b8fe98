import { apiRequest } from '@/core/api';
import { StoredRecord, useRecord } from '@/core/forms';
import { useRouteParams } from '@/core/nav';
import { positionText, useHeldPosition } from '@/core/position';
import { useRefresh } from '@/core/refresh';
import { EmptyView, Group } from '@/core/ui';
import type { DistributorReport } from '../../contract';
import { distributorPhotos, type Unfiled } from '../../photos';
import type { DistributorForm, DistributorInspection } from '../../rules/distributor/application';
import { type DisplayUnit, unitsOf } from '../../rules/units';
import { UnitRow } from '../units/UnitRow';
import { UnitsPage } from '../units/UnitsPage';
import { useUnitPhotos } from '../units/useUnitPhotos';

const mostInspections = 300;

interface Checked {
  forms: DistributorForm[];
  inspections: DistributorInspection[];
}

/** The displays of one store, each photographed once in a round. */
export default function DistributorDisplayStoreInspectionScreen() {
  const {
    salesroom,
    displayApplyId = 0,
    customerId,
    checkIndex = 0,
  } = useRouteParams<'displayapplycheckstore'>();
  const displaySalesmanId = salesroom?.id;
  const record = useRecord<Checked>(async () => {
    const [stores, found] = await Promise.all([
      apiRequest('/display/apply/distributor/display/detail', { displayApplyId, displaySalesmanId }),
      apiRequest('/display/apply/distributor/inspect/detail', {
        displayApplyId,
        displaySalesmanId,
        checkIndex,
        currentPage: 1,
        pageSize: mostInspections,
      }),
    ]);
    // Without its inspection a display would look as if nobody had photographed it.
    const refused = [stores, found].find(({ code }) => code !== 0);
    if (refused) return { code: refused.code, msg: refused.msg };
    const forms = stores.item?.[0]?.displayApplyStyleVoList ?? [];
    return { code: 0, item: { forms, inspections: found.item?.list ?? [] } };
  });
  const { position, here } = useHeldPosition({ fixes: 1 });
  useRefresh('经销商陈列', record.retry);
  const { photos, waitingFor, take } = useUnitPhotos(distributorPhotos, record.value, salesroom?.salesroom);
  const reportOf = (form: DistributorForm, { code }: DisplayUnit): Unfiled<DistributorReport> => ({
    displayApplyId,
    customerId,
    displaySalesmanId,
    displayStyleId: form.id,
    code,
    location: here.current && positionText(here.current),
    address: here.current?.address ?? null,
    displayTypeId: form.displayTypeId,
    displayTypeName: form.displayTypeName,
    checkIndex,
  });
  return (
    <StoredRecord record={record}>
      {({ forms, inspections }) => (
        <UnitsPage address={position?.address} photos={photos}>
          {forms.length === 0 && <EmptyView />}
          {forms.map((form) => {
            const units = unitsOf(form, form.displayNumber, inspections);
            return (
              <Group key={form.id} divided title={`陈列类型：${form.displayTypeName ?? ''}(${units.length})`}>
                {units.map((unit) => (
                  <UnitRow
                    key={unit.code}
                    unit={unit}
                    url={unit.inspection?.pictureUrl}
                    waiting={waitingFor(reportOf(form, unit))}
                    onPhotograph={() => take(() => reportOf(form, unit))}
                  />
                ))}
              </Group>
            );
          })}
        </UnitsPage>
      )}
    </StoredRecord>
  );
}
