import { useState } from 'react';
import { HtmlContentView } from '../../ports/html/HtmlContentView';
import { useHeldPosition } from '../../position/useHeldPosition';
import { Button, Cell, Group, Sheet, toast } from '../../ui';
import { AddressRows } from '../address/AddressRows';
import { useAddress } from '../address/useAddress';
import { PhotoField } from '../photos/PhotoField';
import { RecordPicker } from '../RecordPicker';

const customers = ['阿娟便利店（河堤路店）', '桂香园烟酒副食', '石桥头便民超市'].map((name, index) => ({
  id: index + 1,
  name,
  address: `花园路${index + 8}号`,
}));

const notice =
  '<h3>放假通知</h3><p>春节期间 <a href="https://example.com">照常发货</a>。</p><script>document.body.textContent = ""</script>';
const picture =
  '<img onload="document.body.textContent = 1" src="data:image/svg+xml,%3Csvg xmlns=%22http://www.w3.org/2000/svg%22 width=%22120%22 height=%22300%22%3E%3Crect width=%22120%22 height=%22300%22 fill=%22%230A5577%22/%3E%3C/svg%3E">';

export function FormStates() {
  const address = useAddress({ start: 'position' });
  const held = useHeldPosition();
  const [photos, setPhotos] = useState<{ url: string; fileName: string }[]>([]);
  const [choosing, setChoosing] = useState(false);
  const [reading, setReading] = useState(false);
  const [customer, setCustomer] = useState('');
  return (
    <>
      <Group>
        <AddressRows address={address} required />
        <PhotoField
          label="企业照片"
          files={photos}
          onChange={setPhotos}
          max={3}
          toFile={({ url, name }) => ({ url, fileName: name })}
        />
        <Cell
          label="当前位置"
          value={held.position?.address}
          placeholder={held.waiting ? '定位中' : '没有定位'}
          onPress={async () => toast.info((await held.check()).state)}
        />
        <Cell label="客户名称" value={customer} placeholder="请选择" onPress={() => setChoosing(true)} />
      </Group>
      <Button kind="outline" title="公告" onPress={() => setReading(true)} />
      <Group>
        <HtmlContentView whole html={`${notice}${picture}`} label="公告正文" />
      </Group>
      <Sheet visible={choosing} height={1} onClose={() => setChoosing(false)}>
        <RecordPicker<(typeof customers)[number]>
          list={{
            load: async ({ text }) => {
              const list = customers.filter(({ name }) => name.includes(text));
              return { code: 0, item: { list, total: list.length } };
            },
            growOn: 'never',
            search: { on: 'submit' },
          }}
          confirm="确认选择客户:"
          placeholder="客户名称"
          onClose={(chosen) => {
            if (chosen?.[0]) setCustomer(chosen[0].name);
            setChoosing(false);
          }}
        />
      </Sheet>
      <Sheet visible={reading} title="公告" height={0.6} onClose={() => setReading(false)}>
        <HtmlContentView html={notice} />
      </Sheet>
    </>
  );
}
