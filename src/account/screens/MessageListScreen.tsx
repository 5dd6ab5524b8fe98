/*
 * Lists the service's messages and opens the one that is pressed. Whether a row looks unread
 * depends on two things: the `readed` value it was loaded with and the ids pressed since this
 * screen was mounted. Pressing an unread message reports it to the service and notes its id; each
 * press then signals '消息' and navigates.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { apiRequest } from '@/core/api';
import { GrowingListView, useGrowingList } from '@/core/lists';
import { openRoute, type RouteName, routeRow } from '@/core/nav';
import { refresh } from '@/core/refresh';
import { colors, Page, radius, space, Txt } from '@/core/ui';
import type { Message } from '../contract';

interface RowProps {
  message: Message;
  unread: boolean;
  onPress: () => void;
}

function MessageRow({ message: { title, content, createdTime }, unread, onPress }: RowProps) {
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <Txt size={16} bold={unread}>
        {title}
        {unread ? (
          <Txt size={14} color="out">
            {' [待阅读]'}
          </Txt>
        ) : null}
      </Txt>
      <Txt color="ink2" lines={2}>
        {content}
      </Txt>
      <Txt size={12} color="ink2">
        {createdTime}
      </Txt>
    </Pressable>
  );
}

/**
 * An `appUrl` that `routeRow` knows leads to that route; an empty, absent or unknown one leads to
 * the detail page, which is given the whole message.
 */
function openMessage(message: Message) {
  const route = message.appUrl && routeRow(message.appUrl)?.name;
  if (route) openRoute(route as Exclude<RouteName, '消息详情'>);
  else openRoute('消息详情', message);
}

export default function MessageListScreen() {
  const list = useGrowingList({
    // Asks for page 1 each time, with the size the list hands in, so a reply holds the rows from
    // the top and not just the next slice.
    load: ({ size }) =>
      apiRequest('/message/list', { currentPage: 1, pageSize: size, pageLimit: 1, messageType: 0 }),
    // The rows sit two levels down in the reply. Without them the list reads as empty, with a
    // total of 0.
    read: ({ item }) => ({ rows: item?.list?.list ?? [], total: item?.list?.total ?? 0 }),
    refused: { fallback: '消息列表获取出错！' },
  });
  // Ids pressed here lose their bold type and mark at once, without waiting for the list to load
  // again.
  const [opened, setOpened] = useState<readonly number[]>([]);
  const isUnread = ({ id, readed }: Message) => readed === 0 && !opened.includes(id);

  const open = (message: Message) => {
    // Once an id is in `opened`, pressing the same message again sends no second report.
    if (isUnread(message)) {
      // Not awaited, so the message opens without waiting for the reply.
      void apiRequest('/message/read', [message.id]).then(() => refresh('消息'));
      setOpened((before) => [...before, message.id]);
    }
    refresh('消息');
    openMessage(message);
  };
  return (
    <Page scroll={false}>
      <View style={styles.list}>
        <GrowingListView
          list={list}
          extraData={opened}
          row={(message) => (
            <MessageRow message={message} unread={isUnread(message)} onPress={() => open(message)} />
          )}
        />
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, paddingHorizontal: space.m },
  row: { gap: space.xs, padding: space.l, borderRadius: radius.group, backgroundColor: colors.group },
  pressed: { backgroundColor: colors.field },
});
