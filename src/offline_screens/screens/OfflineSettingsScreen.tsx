import DatabaseBackup from 'lucide-react-native/icons/database-backup';
import { useEffect, useState } from 'react';
import { lxkd_kqpzName } from '@/core/constants';
import { openRoute } from '@/core/nav';
import { addStorage, readJson } from '@/core/storage';
import { Cell, Group, Page, Switch } from '@/core/ui';

/** Whether the user wants to work without a network, and the way to the data that he needs for it. */
export default function OfflineSettingsScreen() {
  const [on, setOn] = useState(false);
  useEffect(() => {
    void readJson<boolean>(lxkd_kqpzName).then((stored) => {
      if (stored === true) setOn(true);
      else addStorage(lxkd_kqpzName, false);
    });
  }, []);
  const change = (next: boolean) => {
    setOn(next);
    addStorage(lxkd_kqpzName, next);
  };
  return (
    <Page>
      <Group>
        <Switch row label="是否开启离线开单" value={on} onChange={change} />
      </Group>
      {on ? (
        <Group>
          <Cell icon={DatabaseBackup} label="同步数据" onPress={() => openRoute('数据同步')} />
        </Group>
      ) : null}
    </Page>
  );
}
