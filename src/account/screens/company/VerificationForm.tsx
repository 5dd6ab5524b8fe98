/*
 * Collects what a company must show to be verified and sends it, or only displays it once a review
 * status applies. Text fields, merchant data, photos and address start from the stored record and
 * are joined by `verificationBody` on sending. The status decides what the one button says and
 * does. A success signals '企业信息', so the company page loads its record again.
 */
import { useState } from 'react';
import { shTP } from '@/core/dictionaries';
import { FormPage, useFields, useSubmit } from '@/core/forms';
import { useLogin } from '@/core/login';
import { goBack, replaceRoute } from '@/core/nav';
import { AddressRows, PhotoField, toFile, useAddress } from '@/core/pickers';
import { refresh } from '@/core/refresh';
import { Group, PickerCell, Pointed, toast } from '@/core/ui';
import type { CompanyVerificationInfo } from '../../contract';
import { merchantOf } from '../../rules/merchant';
import {
  type VerificationForm as Form,
  reviewedCompany,
  storedPhotos,
  verificationBody,
  verificationForm,
  verificationPhotos,
  verificationProblems,
} from '../../rules/verification';
import { MerchantRow } from './MerchantRow';
import { type TextRow, TextRows } from './TextRows';

/**
 * The name and the phone are read-only, and the return key passes over such rows: from `contactor`
 * it skips `phone` and lands on `code`. The last row, `businessArea`, leads nowhere.
 */
const rows: readonly TextRow<keyof Form>[] = [
  { name: 'name', label: '企业名称', required: true, readOnly: true },
  { name: 'contactor', label: '企业联系人', required: true },
  { name: 'phone', label: '企业联系电话', required: true, readOnly: true },
  { name: 'code', label: '统一社会信用代码', required: true },
  { name: 'legal', label: '法人姓名', required: true },
  { name: 'legalCard', label: '法人身份证', required: true },
  { name: 'businessArea', label: '经营面积(㎡)', required: true, keyboard: 'decimal' },
];

/**
 * The ids are made numbers because `merchant.type` is compared as one: `MerchantRow` looks it up
 * with `includes`, which would not match '4' with 4.
 */
const merchantTypes = shTP.map(({ id, name }) => ({ value: Number(id), label: name }));

export function VerificationForm({ record }: { record: CompanyVerificationInfo }) {
  // Taken from the login and not from the record, and sent along with the form's values.
  const companyId = useLogin(({ login }) => login.companyId);
  const form = useFields(verificationForm(record));
  const [merchant, setMerchant] = useState(merchantOf(record));
  const [photos, setPhotos] = useState(storedPhotos(record));
  const address = useAddress({
    start: record,
    sent: { point: 'picked' },
    onChange: () => form.mended('address'),
  });
  // A missing status is looked up as -1. When a text is found, the button shows it and goes back;
  // otherwise it reads '开始认证' and submits.
  const reviewed = reviewedCompany[record.applyStatus ?? -1];
  const { submit, busy } = useSubmit({
    checks: [() => form.point(verificationProblems(form.values, address, photos))],
    send: (post) =>
      post(
        '/company/center/authentication',
        verificationBody({ companyId, form: form.values, address: address.body(), merchant, photos }),
      ),
    on: {
      // Runs on code 0 only. The signal is for the company page, which shows the verification
      // state and would otherwise keep the record it loaded earlier.
      0: () => {
        toast.success('你的认证流程已经开始,系统将于2个工作日内通知你认证结果！', 2000);
        refresh('企业信息');
      },
    },
    next: () => replaceRoute('企业信息'),
  });

  // Picking a merchant type changes only `type` and keeps the other merchant values. The row under
  // it then follows the new type, and only type 4 marks it as required here: type 1 shows no mark,
  // though it has one in the company form.
  return (
    <FormPage button={reviewed ?? '开始认证'} busy={busy} onPress={reviewed ? goBack : submit}>
      <Group>
        <TextRows form={form} rows={rows} />
      </Group>
      <Group>
        <Pointed problem={form.problemOf('address')}>
          <AddressRows address={address} required regionRequired={false} />
        </Pointed>
      </Group>
      <Group divided>
        <PickerCell
          label="认证商家"
          required
          options={merchantTypes}
          value={merchant.type}
          onPick={(type) => setMerchant((before) => ({ ...before, type }))}
        />
        <MerchantRow merchant={merchant} onChange={setMerchant} required={[4]} />
      </Group>
      <Group divided>
        {verificationPhotos.map(({ key, label, ...mark }) => {
          // A photo not yet taken gives the field an empty list; removing one hands back an empty
          // list, which stores undefined under the key.
          const photo = photos[key];
          return (
            <Pointed key={key} problem={form.problemOf(key)}>
              <PhotoField
                label={label}
                {...mark}
                files={photo ? [photo] : []}
                onChange={([taken]) => {
                  // Built on the latest photos, so changing one keeps the others.
                  setPhotos((before) => ({ ...before, [key]: taken }));
                  form.mended('license');
                }}
                toFile={toFile}
              />
            </Pointed>
          );
        })}
      </Group>
    </FormPage>
  );
}
