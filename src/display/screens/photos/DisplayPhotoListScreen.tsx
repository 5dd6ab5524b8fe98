import { apiRequest } from '@/core/api';
import { formatDateyyyyMM, getlastMonth } from '@/core/dates';
import { openRoute } from '@/core/nav';
import { type FilterTabDef, searchedTab, showPictures } from '@/core/pickers';
import { RecordList, type RowTools, removeDocument } from '@/core/records';
import { BottomBar, Button, confirm, Facts, space, Txt } from '@/core/ui';
import { goodsPictureSide, PicturedCard } from '@/documents';
import type { FiledPhoto } from '../../rules/photos/photoRecord';

const states: Record<number, string> = { 1: '已检核', 2: '作废' };

/** Photos are filed in this month and looked at until the end of the next. */
const months = () =>
  [new Date(), getlastMonth()].map((date) => {
    const name = formatDateyyyyMM(date);
    return { id: name, name };
  });

const monthTab: FilterTabDef<'年月'> = {
  title: '年月',
  dataFormat: ['name', 'id'],
  multiple: false,
  load: async () => ({ code: 0, item: months() }),
};

const workerTab: FilterTabDef<'业务员'> = {
  title: '业务员',
  dataFormat: ['name', 'id'],
  multiple: false,
  load: () => apiRequest('/sale/target/worker/list/1', {}),
};

const tabs = [
  monthTab,
  workerTab,
  {
    ...searchedTab('品牌', (kw = '') => apiRequest('/common/company/brand/list', { kw })),
    multiple: false,
  },
  {
    ...searchedTab('供货商', (keyword) => apiRequest('/common/supplier/list', { keyword })),
    multiple: false,
  },
];

/** What a filed photo says beside its picture. */
function PhotoFacts({ photo }: { photo: FiledPhoto }) {
  const { brandName, workerName, supplierName, captureMonth, createdTime, style, code, position } = photo;
  const { storeName, valid = 0, address } = photo;
  return (
    <>
      <Txt size={16} bold>
        {storeName}
      </Txt>
      <Facts
        beside={goodsPictureSide + space.m}
        lines={[
          [
            ['品牌:', brandName],
            ['业务员:', workerName],
          ],
          [['供货商:', supplierName]],
          [
            ['年月:', captureMonth],
            ['检核状态:', states[valid] ?? '待检核'],
          ],
          [['时间:', createdTime]],
          [
            ['陈列形式:', style],
            ['陈列编号:', code],
          ],
          [['陈列位置:', position]],
          [['地址:', address]],
        ]}
      />
    </>
  );
}

const showLarge = ({ img }: FiledPhoto) => showPictures({ url: img });

async function remove({ id }: FiledPhoto, { reload }: RowTools<FiledPhoto>) {
  if (!(await confirm({ title: '提示', text: '确定删除该条陈列拍照吗？', danger: true }))) return;
  if (await removeDocument(() => apiRequest('/app/display/capturing/del', { id }))) reload();
}

/** The photos of displays that salesmen have filed. */
export default function DisplayPhotoListScreen() {
  return (
    <RecordList
      tabs={tabs}
      behaviour={{ start: 30, growOn: 'both', growWhile: 'always' }}
      load={({ size, filters }) =>
        apiRequest('/app/display/capturing/list', {
          month: filters.年月?.[0] ?? '',
          workerId: filters.业务员?.[0],
          brandId: filters.品牌?.[0] ?? '',
          supplierId: filters.供货商?.[0] ?? '',
          currentPage: '1',
          pageSize: String(size),
        })
      }
      card={({ row, selected, onPress }) => (
        <PicturedCard url={row.img} selected={selected} onPress={() => onPress(row)}>
          <PhotoFacts photo={row} />
        </PicturedCard>
      )}
      title={({ storeName }) => storeName}
      actions={(photo, tools) => [
        { text: '查看大图', run: () => showLarge(photo) },
        { text: '删除', danger: true, run: () => remove(photo, tools) },
      ]}
      event="陈列照片列表"
      footer={
        <BottomBar>
          <Button title="新增陈列拍照" onPress={() => openRoute('新增陈列拍照')} />
        </BottomBar>
      }
    />
  );
}
