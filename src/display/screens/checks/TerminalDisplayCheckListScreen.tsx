import { apiRequest } from '@/core/api';
import { formatNow } from '@/core/dates';
import { clsxTP } from '@/core/dictionaries';
import { useLock } from '@/core/forms';
import { openEnded } from '@/core/lists';
import { openRoute, useShown } from '@/core/nav';
import { trimSpace } from '@/core/numbers';
import { daysTab, stateTab } from '@/core/pickers';
import {
  type Distant,
  nearestFirst,
  PlaceCard,
  type PlaceFacts,
  standsFarFrom,
  useFirstFix,
  withDistance,
} from '@/core/places';
import { showPlace } from '@/core/position';
import { RecordList } from '@/core/records';
import { LoadingRows, Refused, type StatusKind, toast } from '@/core/ui';
import { checkRange, storeStates, type TerminalDisplayCheckStore } from '../../rules/checks/check';

type Store = Distant<TerminalDisplayCheckStore>;

const stateKinds: readonly StatusKind[] = ['draft', 'audit', 'waiting', 'draft', 'done', 'warning'];

const facts = ({ storeName, distance, status, img, ...store }: Store): PlaceFacts => {
  const { styleGroupList = [], workerName, contactor = '', phone = '' } = store;
  const state = storeStates.find(({ id }) => id === String(status));
  return {
    name: storeName,
    figure: distance && `${distance}km`,
    tag: state && { kind: stateKinds[status ?? 0] ?? 'draft', text: state.name },
    lines: [
      [['', styleGroupList.map(({ displayStyle }) => displayStyle).join(',')]],
      [['业务员：', workerName]],
      [['联系人：', `${contactor}(${phone})`]],
    ],
    addressCaption: '位置:',
    picture: img ?? '',
  };
};

const showOnMap = ({ storeName, location }: Store) =>
  showPlace({ name: storeName, location }, `门店：${storeName}没有设置经纬度，无法查看！`);

const noWay = {
  late: '还没有找到您的位置，找到后显示门店。请打开手机定位，或到空旷处稍候。',
  refused: '门店按离您的距离显示，请允许使用您的位置。',
};

/** The stores whose displays are to be checked in a month, the nearest first. */
export default function TerminalDisplayCheckListScreen() {
  const { position, state, retry } = useFirstFix();
  const waiting =
    state === 'looking' ? <LoadingRows title="加载中" /> : <Refused text={noWay[state]} onRetry={retry} />;
  const shown = useShown();
  const { run } = useLock();
  const check = ({ ids, location }: Store) =>
    run(async () => {
      const isFar = await standsFarFrom(location, checkRange, position);
      if (!shown()) return;
      if (isFar) toast.fail('距离门店位置大于100m,不能检查。请重新定位或者靠近门店重新操作！', 1000);
      else openRoute('新增陈列检查', { ids });
    });
  const tabs = [
    stateTab('陈列状态', storeStates),
    stateTab('陈列属性', clsxTP),
    { ...daysTab('时间', [formatNow('yyyy-MM')]), dateType: 'month' as const, multiple: false, clear: false },
  ];
  return (
    <RecordList
      placeholder="门店名称/联系人/地址"
      tabs={tabs}
      instead={position ? undefined : waiting}
      behaviour={{ start: 30 }}
      load={async ({ text, size, filters }) => {
        const { item = [], ...reply } = await apiRequest('/display/terminal/check/store/list', {
          brandId: null,
          checkerId: null,
          condition: trimSpace(text),
          displayDate: filters.时间?.[0],
          displayStyle: null,
          displayType: filters.陈列属性?.[0],
          status: filters.陈列状态?.[0],
          location: null,
          workerId: null,
          currentPage: 1,
          pageSize: size,
        });
        return openEnded({ ...reply, item: nearestFirst(withDistance(item, position)) }, size);
      }}
      card={({ row, selected }) => (
        <PlaceCard row={row} facts={facts} selected={selected} onPress={check} onAddress={showOnMap} />
      )}
      event="终端陈列检查"
    />
  );
}
