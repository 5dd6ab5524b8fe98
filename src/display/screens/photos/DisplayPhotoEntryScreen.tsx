import Plus from 'lucide-react-native/icons/plus';
import { useState } from 'react';
import type { Ask } from '@/core/api';
import { mapChoices } from '@/core/choices';
import { formatNow } from '@/core/dates';
import { notSent, useFields, useLock, useLookups, useSubmit, useUnsavedForm } from '@/core/forms';
import { useLogin } from '@/core/login';
import { goBack, useShown } from '@/core/nav';
import { getuuid } from '@/core/numbers';
import { FileStrip } from '@/core/pickers';
import { type LocatedFix, positionText, refusePosition, useHeldPosition } from '@/core/position';
import { refresh } from '@/core/refresh';
import {
  alertBox,
  BottomBar,
  Button,
  Cell,
  CellField,
  Group,
  openSheet,
  Page,
  PickerCell,
  PlusRow,
  Pointed,
  Sheet,
  toast,
} from '@/core/ui';
import { BrandPicker, CustomerPicker, SupplierPicker } from '@/documents';
import {
  emptyRecord,
  nextDisplay,
  type PhotoRecord,
  photoProblems,
  withPhoto,
} from '../../rules/photos/photoRecord';
import { CameraCell } from '../checks/CameraCell';
import { uploadedFiles, useFormPhotos } from '../useFormPhotos';

const wanted = { styles: (ask: Ask) => ask('/common/display/type/list', {}) };

const thisMonth = () => formatNow('yyyy-MM');

/** Files the photo of one display after the other, and where the salesman stood. */
export default function DisplayPhotoEntryScreen() {
  const { workerId, realname: workerName } = useLogin(({ login }) => login);
  const fields = useFields<PhotoRecord>(emptyRecord(thisMonth()));
  const { values, change, field, point, problemOf, mended } = fields;
  const { lists } = useLookups(wanted);
  const { position, here, waiting, check } = useHeldPosition();
  const { run, busy: looking } = useLock();
  const [form] = useState(getuuid);
  const { photos, take, forget } = useFormPhotos(form);
  const record = { ...values, workerId, workerName };

  const { submit, busy: saving } = useSubmit({
    checks: [() => point(photoProblems(record, photos.length > 0))],
    send: async (post, fresh: LocatedFix) => {
      const [file] = (await uploadedFiles(form))?.(form) ?? [];
      if (!file) return { code: notSent };
      const place = here.current ?? fresh;
      const where = { address: place.address, location: positionText(place) };
      return post('/display/capturing/save', { ...record, ...withPhoto(file), ...where });
    },
    fallback: '保存失败!',
    on: { 0: () => refresh('陈列照片列表') },
    next: () =>
      alertBox({
        title: '提示',
        text: '您已保存成功，请选择以下操作',
        buttons: [
          { text: '返回', onPress: goBack },
          {
            text: '继续新增',
            bold: true,
            onPress: () => {
              forget();
              change(nextDisplay(values));
            },
          },
        ],
      }),
  });
  const shown = useShown();
  const busy = looking || saving;
  useUnsavedForm(photos.length > 0);
  const save = () =>
    run(async () => {
      const { state, fresh } = await check();
      if (!shown()) return;
      if (!fresh || state === 'no fix') toast.fail('当前定位获取出错！');
      else if (state === 'ok') await submit(fresh);
      else refusePosition(state);
    });

  const clear = () => {
    forget();
    change(emptyRecord(thisMonth()));
  };

  const chooseStore = () =>
    openSheet((close) => (
      <Sheet visible height={1} onClose={close}>
        <CustomerPicker
          close={(chosen) => {
            if (chosen?.[0]) change({ storeName: chosen[0].name });
            close();
          }}
        />
      </Sheet>
    ));

  return (
    <Page
      frozen={busy}
      footer={
        <BottomBar>
          <Button kind="quiet" title="清空" onPress={clear} />
          <Button title="保存" busy={busy} onPress={save} />
        </BottomBar>
      }
    >
      <Group>
        <Cell
          label="当前位置："
          value={position?.address}
          placeholder={waiting ? '获取定位中' : '没有定位'}
        />
      </Group>
      <Group divided>
        <CellField
          required
          label="门店名称"
          placeholder="请输入"
          {...field('storeName')}
          right={{ icon: Plus, label: '选择客户', onPress: chooseStore }}
        />
        <Pointed problem={problemOf('style')}>
          <PickerCell
            required
            label="陈列类型"
            options={mapChoices(lists.styles, ({ name }) => ({ value: name, label: name }))}
            value={values.style}
            name={values.style}
            onPick={(style) => change({ style })}
          />
        </Pointed>
        <Pointed problem={problemOf('brandId')}>
          <PlusRow
            required
            label="品牌"
            value={values.brandName}
            picker={(close) => (
              <BrandPicker
                close={(chosen) => {
                  if (chosen?.[0]) change({ brandId: chosen[0].id, brandName: chosen[0].name ?? '' });
                  close();
                }}
              />
            )}
          />
        </Pointed>
        <PlusRow
          label="供货商"
          value={values.supplierName}
          picker={(close) => (
            <SupplierPicker
              close={(chosen) => {
                if (chosen?.[0]) change({ supplierId: chosen[0].id, supplierName: chosen[0].name ?? '' });
                close();
              }}
            />
          )}
        />
        <Pointed problem={problemOf('workerId')}>
          <Cell required label="业务员" value={workerName} />
        </Pointed>
        <CellField label="陈列编号" placeholder="请输入" {...field('code')} />
        <CellField label="陈列位置" placeholder="请输入" {...field('position')} />
        <Pointed problem={problemOf('img')}>
          <CameraCell
            required
            label="陈列照片"
            count={0}
            full={photos.length > 0}
            onPress={async () => (await take(values.storeName, form)) && mended('img')}
          />
          <FileStrip inset files={[]} waiting={photos} />
        </Pointed>
      </Group>
    </Page>
  );
}
