import { StoredRecord } from '@/core/forms';
import { useRouteParams } from '@/core/nav';
import { Group, Page } from '@/core/ui';
import { detailCounts } from '../../rules/retail/settlement';
import { UnitPhoto } from '../units/UnitPhoto';
import { ApplicationFacts } from './ApplicationFacts';
import { StoreDisplayRow } from './StoreDisplayRow';
import { useStoreDisplays } from './useStoreDisplays';

/** An application with what was photographed for it in a month. */
export default function RetailDisplayDetailScreen() {
  const { storeDisplayId = 0, checkMonth } = useRouteParams<'retaildisplayapplydetail'>();
  const record = useStoreDisplays(storeDisplayId, checkMonth);
  return (
    <StoredRecord record={record}>
      {({ application, inspections }) => {
        const { checked, audited, settled } = detailCounts(inspections);
        return (
          <Page>
            <ApplicationFacts
              application={application}
              time={`${application.startDate ?? ''}~${application.endDate ?? ''}`}
              counts={[
                [
                  ['检核数量：', checked],
                  ['审核数量：', audited],
                  ['结算数量：', settled],
                ],
              ]}
            />
            {inspections.length > 0 && (
              <Group divided>
                {inspections.map((one) => (
                  <StoreDisplayRow
                    key={one.id}
                    inspection={one}
                    photo={<UnitPhoto url={one.picture1Url} />}
                  />
                ))}
              </Group>
            )}
          </Page>
        );
      }}
    </StoredRecord>
  );
}
