import { useState } from 'react';
import { apiRequest } from '@/core/api';
import { useRouteParams } from '@/core/nav';
import { FileStrip } from '@/core/pickers';
import { Button, CellField, FieldCard, Page, toast } from '@/core/ui';
import { typeName } from '../../rules/agreements/agreement';
import type { TerminalDisplayCheck } from '../../rules/checks/check';
import { CameraCell } from './CameraCell';
import { OpenedStore, type StoreProps } from './OpenedStore';
import { useCheckPhotos } from './useCheckPhotos';
import { saveWatermark } from './WatermarkField';

export default function TerminalDisplayCheckEditScreen() {
  const { ids } = useRouteParams<'修改陈列检查'>();
  return (
    <OpenedStore ids={ids} load={(displays) => apiRequest('/display/terminal/check/store/detail', displays)}>
      {(opened) => <CheckPhotos {...opened} />}
    </OpenedStore>
  );
}

/** Corrects photos and watermarks of checks, whatever their state and span of days. */
function CheckPhotos({ store, record }: StoreProps) {
  const { take, remove, waitingOf } = useCheckPhotos(record);
  return (
    <Page>
      <FieldCard title={`门店名称：${store.storeName}`} lines={[]} />
      {store.displayItemList?.map((check) => {
        const { id, displayStyle = '', displayType, cost = 0, brandName, pictures = [] } = check;
        const waiting = waitingOf(check);
        return (
          <FieldCard
            key={id}
            title={`陈列类型 ${displayStyle}`}
            lines={[[['陈列属性：', `${typeName(displayType)} ${cost}元/月`]], [['陈列品牌：', brandName]]]}
          >
            <Watermark check={check} locked={pictures.length + waiting.length > 0} />
            <CameraCell label="点击拍照" count={0} full={false} onPress={() => void take(check)} />
            <FileStrip
              files={pictures}
              waiting={waiting}
              asks={false}
              onDelete={(photo) => void remove(check, photo)}
            />
          </FieldCard>
        );
      })}
    </Page>
  );
}

/** Photos carry the watermark that they were taken with. */
function Watermark({ check, locked }: { check: TerminalDisplayCheck; locked: boolean }) {
  const [text, setText] = useState(check.waterMark ?? '');
  return (
    <>
      <CellField
        narrow
        label="水印"
        placeholder="请输入水印"
        readOnly={locked}
        value={text}
        onChangeText={setText}
      />
      <Button
        small
        kind="outline"
        title="设置水印"
        onPress={() => {
          if (locked) toast.fail('您已经添加照片不能修改水印！', 1000);
          else void saveWatermark(check.id, text);
        }}
      />
    </>
  );
}
