import { getLoginState, useLogin } from '@/core/login';
import { Badge, Cell, Group, Page, Txt } from '@/core/ui';
import { mineShows } from '../../../rules/mineMenu';
import { useRelease } from '../../about/useRelease';
import { MineHeader } from './MineHeader';
import { mineGroups } from './mineGroups';
import { useDisplayedRecord } from './useDisplayedRecord';
import { useUnreadMessages } from './useUnreadMessages';

export default function MineTabScreen() {
  const record = useDisplayedRecord();
  const offlineStatus = useLogin((state) => state.offlineStatus);
  const { unread, loading, load } = useUnreadMessages();
  const { newer, check } = useRelease();

  const refresh = () => {
    if (getLoginState().offlineStatus !== 1) return;
    void load();
    void check();
  };
  const extras = {
    unread: <Badge count={unread} />,
    release: newer && (
      <Txt size={14} color="out">
        查看新版本
      </Txt>
    ),
  };
  const groups = mineGroups
    .map((rows) => rows.filter((row) => mineShows(row, record, offlineStatus)))
    .filter((rows) => rows.length > 0);

  return (
    <Page banner={<MineHeader record={record} />} refreshing={loading} onRefresh={refresh}>
      {groups.map((rows) => (
        <Group key={rows[0]?.title} divided>
          {rows.map(({ title, icon, press, plain, shows }) => (
            <Cell
              key={title}
              label={title}
              icon={icon}
              arrow={!plain}
              right={shows && extras[shows]}
              onPress={press}
            />
          ))}
        </Group>
      ))}
    </Page>
  );
}
