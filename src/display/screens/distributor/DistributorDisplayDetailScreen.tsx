import { useRouteParams } from '@/core/nav';
import { InspectionCard } from './InspectionCard';
import { InspectionList } from './InspectionList';
import { useInspections } from './useInspections';

/** An application with all that was photographed for it. */
export default function DistributorDisplayDetailScreen() {
  const { id = 0 } = useRouteParams<'displayapplydetail'>();
  const inspections = useInspections({ id });
  return (
    <InspectionList
      inspections={inspections}
      more={({ totalAuditMoney, totalAccount }) => [
        [
          ['审核金额:', totalAuditMoney],
          ['结算金额:', totalAccount],
        ],
      ]}
      row={(inspection) => <InspectionCard inspection={inspection} />}
    />
  );
}
