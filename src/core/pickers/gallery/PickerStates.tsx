import { useState } from 'react';
import { cgdjTP } from '../../dictionaries';
import { Cell, Group } from '../../ui';
import { CascadePicker } from '../cascade/CascadePicker';
import { type RegionChoice, RegionPicker } from '../cascade/RegionPicker';
import { FilterModal } from '../filter/FilterModal';
import { useFilterTabs } from '../filter/useFilterTabs';
import { daysTab, searchedTab, statesTab } from '../filter/usualTabs';
import type { Choice } from '../records';
import { textOf } from '../records';
import type { SortOption } from '../sort/nextSort';
import { SortPicker } from '../sort/SortPicker';

const salesmen = ['周建平', '林秀英', '陈立国', '王海燕'].map((name, index) => ({ id: index + 1, name }));
const filterDefs = [
  statesTab('状态', cgdjTP),
  daysTab('制单时间'),
  searchedTab('业务员', async (keyword = '') => ({
    code: 0,
    item: salesmen.filter(({ name }) => name.includes(keyword)),
  })),
];

type Opened = 'sort' | 'region' | 'workers' | 'worker' | undefined;

export function PickerStates() {
  const [opened, setOpened] = useState<Opened>();
  const filter = useFilterTabs(filterDefs);
  const [sorts, setSorts] = useState<SortOption[]>([
    { title: '价格', sort: 'up' },
    { title: '库存', sort: '' },
  ]);
  const [region, setRegion] = useState<RegionChoice[]>([]);
  const [workers, setWorkers] = useState<Choice[]>([]);
  const hide = () => setOpened(undefined);
  return (
    <>
      <Group>
        <Cell label="筛选" value={JSON.stringify(filter.values())} onPress={filter.open} />
        <Cell
          label="排序"
          value={sorts.map(({ sort }) => sort || '-').join()}
          onPress={() => setOpened('sort')}
        />
        <Cell
          label="省市区"
          value={region.map(({ label }) => label).join()}
          placeholder="请选择"
          onPress={() => setOpened('region')}
        />
        <Cell
          label="多选业务员"
          value={workers.map((worker) => textOf(worker, 'name')).join()}
          placeholder="请选择"
          onPress={() => setOpened('workers')}
        />
        <Cell label="单选业务员" placeholder="请选择" onPress={() => setOpened('worker')} />
      </Group>
      <FilterModal {...filter.modal} />
      <SortPicker
        visible={opened === 'sort'}
        data={sorts}
        multiple={false}
        close={(options) => (options ? setSorts(options) : hide())}
      />
      <RegionPicker
        visible={opened === 'region'}
        chooseData={region}
        close={(chosen) => {
          if (chosen) setRegion(chosen);
          hide();
        }}
      />
      <CascadePicker
        visible={opened === 'workers' || opened === 'worker'}
        title="业务员"
        data={salesmen}
        format={{ label: 'name', value: 'id' }}
        multiple={opened === 'workers'}
        clear={opened === 'workers'}
        searchVisible
        chooseData={workers}
        close={(chosen) => {
          if (chosen) setWorkers(chosen);
          hide();
        }}
      />
    </>
  );
}
