import { useEffect, useState } from 'react';
import { printSaleOrderSetStorageName } from '@/core/constants';
import { addStorage, readJson } from '@/core/storage';
import { Group, LoadingView, Page, Switch } from '@/core/ui';

interface OrderEntrySettings {
  /** Document entry shows the goods' pictures. */
  showImg: boolean;
}

const usual: OrderEntrySettings = { showImg: true };

/** Every change is kept at once. */
export default function OrderEntrySettingsScreen() {
  const [settings, setSettings] = useState<OrderEntrySettings>();
  const keep = (changed: OrderEntrySettings) => {
    setSettings(changed);
    addStorage(printSaleOrderSetStorageName, changed);
  };
  useEffect(() => {
    void readJson<OrderEntrySettings>(printSaleOrderSetStorageName).then((stored) => {
      setSettings(stored ?? usual);
      if (!stored) addStorage(printSaleOrderSetStorageName, usual);
    });
  }, []);
  return (
    <Page>
      {settings ? (
        <Group>
          <Switch
            row
            label="是否显示商品图片"
            value={settings.showImg}
            onChange={(showImg) => keep({ showImg })}
          />
        </Group>
      ) : (
        <LoadingView loading />
      )}
    </Page>
  );
}
