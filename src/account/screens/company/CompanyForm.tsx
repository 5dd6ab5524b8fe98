/*
 * Edits a stored company record and sends it back whole. The state is split between the text
 * fields, the merchant data, the switch, the files and the address, and each part starts from the
 * same record. Saving checks the text fields and the address, then `companyBody` joins all parts
 * into one request. The rows are drawn from tables, cut into groups where a row of another sort
 * comes between.
 */
import { useState } from 'react';
import { apiRequest } from '@/core/api';
import { FormPage, useFields, useSubmit } from '@/core/forms';
import { goBack } from '@/core/nav';
import { AddressRows, PhotoField, toFile, useAddress } from '@/core/pickers';
import { Group, Pointed, Switch } from '@/core/ui';
import type { CompanyRecord } from '../../contract';
import {
  companyBody,
  companyFiles,
  companyForm,
  companyProblems,
  type CompanyForm as Form,
} from '../../rules/company';
import { merchantOf } from '../../rules/merchant';
import { useOnSaved } from '../useOnSaved';
import { MerchantRow } from './MerchantRow';
import { type TextRow, TextRows } from './TextRows';

type Rows = readonly TextRow<keyof Form>[];

/**
 * The return key follows the order of a table. These rows end at `legalCard`, which leads nowhere
 * because the address pickers come next.
 */
const contactRows: Rows = [
  { name: 'name', label: '企业名称', required: true },
  { name: 'contactor', label: '企业联系人', required: true },
  { name: 'phone', label: '企业联系电话', required: true, keyboard: 'phone' },
  { name: 'legal', label: '法人姓名' },
  { name: 'legalCard', label: '法人身份证' },
];
/**
 * The last of these, `turnover`, leads on to `website` through the `then` prop, past the switch
 * that stands between the two tables.
 */
const businessRows: Rows = [
  { name: 'businessArea', label: '经营面积(㎡)', keyboard: 'decimal' },
  { name: 'businessScope', label: '经营范围' },
  { name: 'demandGoods', label: '产品需求' },
  { name: 'workerSize', label: '人员规模（人）', keyboard: 'number' },
  { name: 'vehicles', label: '车辆数量（辆）', keyboard: 'number' },
  { name: 'turnover', label: '营业额（元）', keyboard: 'size' },
];
/**
 * Starts with `website`, the name that the table above leads to; if another row is put first, that
 * `then` must change too.
 */
const publicRows: Rows = [
  { name: 'website', label: '公司网址' },
  { name: 'description', label: '公司描述', required: true, multiline: true, placeholder: '输入描述' },
  { name: 'investmentPolicy', label: '招商政策', multiline: true, placeholder: '输入政策' },
];

export function CompanyForm({ company }: { company: CompanyRecord }) {
  const form = useFields(companyForm(company));
  // `useState` reads its argument on the first render only, so a `company` that changes later does
  // not overwrite what the user has picked.
  const [merchant, setMerchant] = useState(merchantOf(company));
  const [showSalesmanInfo, setShowSalesmanInfo] = useState(!!company.showSalesmanInfo);
  const [files, setFiles] = useState(companyFiles(company));
  // The address starts from the record itself and tells the form of each change, as it is not one
  // of the typed fields.
  const address = useAddress({ start: company, onChange: () => form.mended('address') });
  const { submit, busy } = useSubmit({
    checks: [() => form.point(companyProblems(form.values, address))],
    send: () => {
      // `validated` has no control on this page; it goes back with the value it was loaded with.
      const kept = { merchant, showSalesmanInfo, validated: company.validated };
      return apiRequest('/company/center/update', companyBody(form.values, address.body(), files, kept));
    },
    on: useOnSaved('企业信息', goBack),
  });

  // The logo and the rule are single files shown through a list field: none becomes an empty list,
  // and an emptied list sets the key to undefined. Each change builds on the latest state, so one
  // field's change does not drop another's. `MerchantRow` marks its field as required for types 1
  // to 4; a company without a type is looked up as 0 and gets no mark.
  return (
    <FormPage button="保存" busy={busy} onPress={submit}>
      <Group>
        <PhotoField
          label="公司Logo"
          files={files.logo ? [files.logo] : []}
          onChange={([logo]) => setFiles((before) => ({ ...before, logo }))}
          toFile={toFile}
        />
        <TextRows form={form} rows={contactRows} />
      </Group>
      <Group>
        <Pointed problem={form.problemOf('address')}>
          <AddressRows address={address} />
        </Pointed>
      </Group>
      <Group>
        <MerchantRow merchant={merchant} onChange={setMerchant} required={[1, 2, 3, 4]} />
        <TextRows form={form} rows={businessRows} then="website" />
        <Switch
          row
          required
          label="是否展示业务员区域信息"
          value={showSalesmanInfo}
          onChange={setShowSalesmanInfo}
        />
      </Group>
      <Group>
        <TextRows form={form} rows={publicRows} />
      </Group>
      <Group divided>
        <PhotoField
          label="企业照片"
          max={Number.POSITIVE_INFINITY}
          files={files.photos}
          onChange={(photos) => setFiles((before) => ({ ...before, photos }))}
          toFile={toFile}
        />
        <PhotoField
          label="公司制度"
          files={files.rule ? [files.rule] : []}
          onChange={([rule]) => setFiles((before) => ({ ...before, rule }))}
          toFile={toFile}
        />
      </Group>
    </FormPage>
  );
}
