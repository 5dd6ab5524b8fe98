import Trash2 from 'lucide-react-native/icons/trash-2';
import { useCallback, useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useHeader } from '@/core/nav';
import { useRefresh } from '@/core/refresh';
import { Button, colors, confirm, Group, IconButton, Page, space, Txt, toast } from '@/core/ui';
import { revewTable, selectDataFromTable } from '@/offline_store';
import { type SyncCategory, syncCategories, synchronisation, synchronise } from './synchronise';

const ask = (text: string, danger = false) => confirm({ title: '确认', text, ok: '确认', danger });

const wipeQuestion =
  '确定清空数据吗？建议先检查是否有未上传的数据，确认之后本地未上传的业务数据也将全部清空。';

/** Type -> when it was last brought up to date. */
function useSyncTimes() {
  const [times, setTimes] = useState<Readonly<Record<number, string>>>({});
  const load = useCallback(async () => {
    const {
      code,
      msg = '',
      item = [],
    } = await selectDataFromTable<{ type: number; updatedTime: string }>('synch_log');
    if (code === 0) setTimes(Object.fromEntries(item.map((log) => [log.type, log.updatedTime])));
    else toast.fail(msg, 2000);
  }, []);
  useEffect(() => {
    void load();
  }, [load]);
  useRefresh('数据同步', load);
  return { times, load };
}

/** Brings the company's data onto this device, and takes them off it. */
export default function OfflineDataSyncScreen() {
  const { running, failed } = synchronisation.use();
  const { times, load } = useSyncTimes();
  const left = Object.keys(running).length;

  const wipe = useMemo(() => {
    const press = async () => {
      const busy = () => Object.keys(synchronisation.get().running).length > 0;
      if (busy() || !(await ask(wipeQuestion, true)) || busy()) return;
      const wiping = toast.blocking();
      await revewTable();
      wiping();
      await load();
    };
    return <IconButton icon={Trash2} label="清空数据" text onPress={() => void press()} />;
  }, [load]);
  useHeader({ right: wipe });

  const all = async () => {
    if (await ask('确认同步全部数据吗？')) void synchronise(syncCategories);
  };
  const one = async (category: SyncCategory) => {
    if (await ask(`确认同步:${category.title}吗？`)) void synchronise([category]);
  };
  return (
    <Page
      onRefresh={load}
      banner={
        <View style={styles.top}>
          <Button title="同步全部离线资源" busy={left > 0} onPress={all} />
          {left > 0 ? (
            <Txt size={14} color="ink2" align="center" role="status">
              {`正在同步，还剩${left}项，可以离开此页继续工作`}
            </Txt>
          ) : null}
        </View>
      }
    >
      <Group divided>
        {syncCategories.map((category) => (
          <CategoryRow
            key={category.type}
            title={category.title}
            time={times[category.type]}
            progress={running[category.type]}
            fault={failed[category.type]}
            onSync={() => one(category)}
          />
        ))}
      </Group>
    </Page>
  );
}

interface RowProps {
  title: string;
  time?: string;
  progress?: { rows: number; total: number };
  fault?: string;
  onSync: () => void;
}

function CategoryRow({ title, time = '', progress, fault, onSync }: RowProps) {
  const share = progress?.total ? progress.rows / progress.total : 0;
  return (
    <View>
      <View style={styles.row}>
        <View style={styles.words}>
          <Txt size={16} bold>
            {title}
          </Txt>
          <Txt size={12} color="ink2">
            {`上次同步时间：${time}`}
          </Txt>
          {progress ? (
            <Txt size={12} color="accent">
              {progress.total ? `已同步${progress.rows}/${progress.total}条` : '正在同步…'}
            </Txt>
          ) : null}
          {fault ? (
            <Txt size={12} color="out">
              {fault}
            </Txt>
          ) : null}
        </View>
        <Button
          title="同步"
          kind="outline"
          small
          busy={progress !== undefined}
          label={`同步${title}`}
          onPress={onSync}
        />
      </View>
      {progress ? <View style={[styles.bar, { width: `${Math.max(2, share * 100)}%` }]} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  top: { padding: space.m, gap: space.xs },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
  },
  words: { flex: 1, minWidth: 0 },
  bar: { position: 'absolute', bottom: 0, height: 3, backgroundColor: colors.accent },
});
