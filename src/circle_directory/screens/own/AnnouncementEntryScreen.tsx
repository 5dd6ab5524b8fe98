/*
 * Creates an announcement when the route has no id and changes a stored one otherwise. The stored
 * record, if there is one, becomes the starting values of the fields. Pressing 保存 checks the
 * current values, posts them together with the id and, when that succeeds, returns to the list
 * 我的公告. For a stored announcement both dates are locked, so only title, range, state and content
 * can still change.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { apiRequest } from '@/core/api';
import { FormPage, StoredOrNew, useFields, useSubmit, useToList, useUnsavedForm } from '@/core/forms';
import { useRouteParams } from '@/core/nav';
import { CellField, DateCell, Field, Group, PickerCell, Pointed, Switch, space, toast } from '@/core/ui';
import {
  announcementBody,
  announcementProblems,
  type CircleAnnouncement,
  openedAnnouncement,
  ranges,
} from '../../rules/announcement';

/**
 * Stands outside the component, so it is the same function at every render.
 */
const load = (id: number) => apiRequest('/business/circle/anouncement/detail', { id });

export default function AnnouncementEntryScreen() {
  const { id = 0 } = useRouteParams<'新增公告'>();
  return (
    <StoredOrNew id={id} load={load}>
      {(stored) => <AnnouncementEntry id={id} stored={stored} />}
    </StoredOrNew>
  );
}

function AnnouncementEntry({ id, stored }: { id: number; stored?: CircleAnnouncement }) {
  // The initializer runs only at the first render, so `start` stays one and the same object while
  // the form is open.
  const [start] = useState(() => openedAnnouncement(stored));
  const { values, change, field, point, problemOf } = useFields(start);
  const toList = useToList('我的公告');
  const { submit, busy } = useSubmit({
    checks: [() => point(announcementProblems(values))],
    // An id of 0 goes along too, for a new announcement.
    send: (post) => post('/business/circle/anouncement/save', announcementBody(values, id)),
    on: {
      0: () => {
        toast.success('保存成功', 1000);
        toList();
      },
    },
  });
  // Compares objects, not texts, and works only because `start` is never rebuilt; a new object at
  // each render would make an untouched form count as changed.
  useUnsavedForm(values !== start);
  return (
    <FormPage button="保存" busy={busy} onPress={submit}>
      <View style={{ gap: space.m }}>
        <Group divided>
          <CellField required label="标题：" placeholder="请输入标题" {...field('title')} />
          <DateCell
            required={id === 0}
            label="开始时间："
            value={values.startDate}
            locked={id !== 0}
            onPick={(startDate) => change({ startDate })}
          />
          <DateCell
            required={id === 0}
            label="结束时间："
            value={values.endDate}
            locked={id !== 0}
            onPick={(endDate) => change({ endDate })}
          />
          <Pointed problem={problemOf('showRange')}>
            <PickerCell
              required
              label="发布范围:"
              options={ranges}
              value={values.showRange}
              onPick={(showRange) => change({ showRange })}
            />
          </Pointed>
          <Switch
            row
            label="发布状态:"
            value={values.published}
            onChange={(published) => change({ published })}
          />
        </Group>
        <Group inset>
          <Field label="公告内容：" placeholder="请输入内容" multiline lines={3} {...field('content')} />
        </Group>
      </View>
    </FormPage>
  );
}
