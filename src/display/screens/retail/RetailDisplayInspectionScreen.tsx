import { useState } from 'react';
import { View } from 'react-native';
import { formatNow } from '@/core/dates';
import { StoredRecord } from '@/core/forms';
import { useRouteParams } from '@/core/nav';
import { positionText, useHeldPosition } from '@/core/position';
import { useRefresh } from '@/core/refresh';
import { Facts, Group, space } from '@/core/ui';
import type { RetailReport } from '../../contract';
import { retailPhotos, type Unfiled } from '../../photos';
import type { RetailForm } from '../../rules/retail/application';
import { type DisplayUnit, unitsOf } from '../../rules/units';
import { UnitRow } from '../units/UnitRow';
import { UnitsPage } from '../units/UnitsPage';
import { useUnitPhotos } from '../units/useUnitPhotos';
import { useStoreDisplays } from './useStoreDisplays';

/** The displays of a store, each photographed once a month. */
export default function RetailDisplayInspectionScreen() {
  const { storeName, storeDisplayId = 0, checkMonth: given } = useRouteParams<'retaildisplayapplycheck'>();
  const [thisMonth] = useState(() => formatNow('yyyy-MM'));
  const checkMonth = given && given !== 'null' ? given : thisMonth;
  const record = useStoreDisplays(storeDisplayId, checkMonth);
  const { position, here, check } = useHeldPosition({ fixes: 1 });
  useRefresh('门店陈列', () => {
    record.retry();
    void check();
  });
  const { photos, waitingFor, take } = useUnitPhotos(retailPhotos, record.value, storeName);
  const reportOf = (form: RetailForm, { code }: DisplayUnit): Unfiled<RetailReport> => ({
    retailApplyId: storeDisplayId,
    retailDisplayStyleId: form.id,
    code,
    location: here.current && positionText(here.current),
    address: here.current?.address ?? null,
    displayTypeId: form.displayTypeId,
    checkMonth,
  });
  return (
    <StoredRecord record={record}>
      {({ application, inspections }) => (
        <UnitsPage address={position?.address} photos={photos}>
          <Group inset>
            <Facts
              lines={[
                [['门店客户：', storeName]],
                [['活动主题：', application.displayName]],
                [['检核年月：', checkMonth]],
              ]}
            />
          </Group>
          {(application.retailDisplayStyleVoList ?? []).map((form) => (
            <Group key={form.id} divided title={`陈列类型：${form.displayTypeName ?? ''}`}>
              <View style={{ padding: space.l }}>
                <Facts
                  lines={[
                    [
                      ['数量：', `(${form.displayTypeNumber ?? ''})`],
                      ['位置：', form.displayTypePosition],
                    ],
                  ]}
                />
              </View>
              {unitsOf(form, form.displayTypeNumber, inspections).map((unit) => (
                <UnitRow
                  key={unit.code}
                  unit={unit}
                  url={unit.inspection?.picture1Url}
                  waiting={waitingFor(reportOf(form, unit))}
                  onPhotograph={() => take(() => reportOf(form, unit))}
                />
              ))}
            </Group>
          ))}
        </UnitsPage>
      )}
    </StoredRecord>
  );
}
