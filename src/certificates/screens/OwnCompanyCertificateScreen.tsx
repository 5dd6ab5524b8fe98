/*
 * Lists the company's own certificates and lets the user add, change or delete them. Adding and
 * changing share one form in a sheet over the list, which starts from a stored certificate or from
 * nothing. A save reaches the list through the event name that both the list and the form use,
 * while a delete reloads it directly through the callback of the row's action.
 */
import { useState } from 'react';
import { apiRequest } from '@/core/api';
import { FormPage, useFields, useSubmit, useUnsavedForm } from '@/core/forms';
import { FileStrip, PhotoField, toFile } from '@/core/pickers';
import { problemsOf } from '@/core/problem';
import { deleteDocument, RecordList } from '@/core/records';
import { refresh } from '@/core/refresh';
import {
  BottomBar,
  Button,
  DateCell,
  Group,
  NoteField,
  openSheet,
  PickerCell,
  Pointed,
  Sheet,
  toast,
} from '@/core/ui';
import {
  type CompanyCertificate,
  certificateTypes,
  openedCertificate,
  ownCertificateBody,
} from '../rules/certificates';
import { CertificateCard } from './CertificateCard';

/**
 * The picker works with value and label, so the certificate types are reshaped once, outside the
 * component.
 */
const types = certificateTypes.map(({ id, name }) => ({ value: id, label: name }));

function edit(stored?: CompanyCertificate): void {
  openSheet((close) => (
    <Sheet visible title={stored ? '编辑证件' : '新增证件'} height={1} onClose={close}>
      <CertificateForm stored={stored} close={close} />
    </Sheet>
  ));
}

/**
 * The request is handed over as a function, so that deleteDocument decides when it is sent. The
 * list is loaded again only if that call comes back truthy; otherwise the rows stay as they are.
 */
async function remove({ id, name }: CompanyCertificate, reload: () => void): Promise<void> {
  const send = () => apiRequest('/certificates/company/cert/my/del', { id });
  if (await deleteDocument(name, send, { done: () => {} })) reload();
}

/** The licences of the signed-in company. */
export default function OwnCompanyCertificateScreen() {
  return (
    <RecordList<CompanyCertificate>
      behaviour={{ growOn: 'never' }}
      load={async () => {
        // This endpoint puts the bare array in item, while the list reads rows and a total. Three
        // certificates become { list: [three rows], total: 3 }, and an answer without item becomes
        // an empty list. The other fields of the answer are passed on untouched.
        const { item: list = [], ...answer } = await apiRequest('/certificates/company/cert/my/list', {});
        return { ...answer, item: { list, total: list.length } };
      }}
      card={({ row, selected, onPress }) => (
        <CertificateCard
          title={row.name}
          lines={[[['有效时间：', row.endDate]]]}
          selected={selected}
          onPress={() => onPress(row)}
        >
          <FileStrip files={row.backFiles ?? []} height={70} />
        </CertificateCard>
      )}
      title={({ name }) => name}
      actions={(certificate, { reload }) => [
        { text: '编辑', run: () => edit(certificate) },
        { text: '删除', danger: true, run: () => remove(certificate, reload) },
      ]}
      event="本公司证件"
      back={null}
      footer={
        <BottomBar>
          <Button title="新增证件" onPress={() => edit()} />
        </BottomBar>
      }
    />
  );
}

/**
 * The name is never typed here: picking a type writes both the type and its label, so the two
 * can't drift apart.
 */
function CertificateForm({ stored, close }: { stored?: CompanyCertificate; close: () => void }) {
  // The initialiser runs on the first render only, so start stays the same object and the
  // comparison for unsaved changes below keeps its meaning.
  const [start] = useState(() => openedCertificate(stored));
  const { values: form, change, point, problemOf } = useFields(start);
  const { submit, busy } = useSubmit({
    checks: [() => point(problemsOf([!form.type, 'type', '请选择证件类型']))],
    // Sent twice, the new files of a stored certificate would be there twice.
    send: (post) => post('/certificates/company/cert/my/save', ownCertificateBody(form, stored), true),
    on: {
      // Runs for answer code 0. The event must be the same text as the event of the list, or the
      // new certificate wouldn't show there.
      0: () => {
        toast.success('证件保存成功！');
        refresh('本公司证件');
        close();
      },
    },
  });
  useUnsavedForm(form !== start);
  return (
    <FormPage button="保存" busy={busy} onPress={submit} inSheet>
      <Group divided>
        <Pointed problem={problemOf('type')}>
          <PickerCell
            required
            label="证件类型"
            options={types}
            value={form.type as (typeof types)[number]['value'] | undefined}
            onPick={(type) => change({ type, name: types.find(({ value }) => value === type)?.label })}
          />
        </Pointed>
        <DateCell label="有效日期" value={form.endDate} onPick={(endDate) => change({ endDate })} />
        <PhotoField
          label="添加证件："
          files={form.files}
          toFile={toFile}
          max={Number.POSITIVE_INFINITY}
          asks={false}
          onChange={(files) => change({ files })}
        />
      </Group>
      <NoteField value={form.note} placeholder="输入备注" lines={5} onChange={(note) => change({ note })} />
    </FormPage>
  );
}
