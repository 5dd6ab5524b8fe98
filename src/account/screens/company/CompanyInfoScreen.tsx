/*
 * Shows the company's record for reading, with buttons that lead to editing and to verification.
 * One request feeds the whole page, and its state picks between loading rows, a refusal with a
 * retry, and the content. The same `retry` serves pulling down, the refusal and the '企业信息' signal,
 * which the verification form sends after a success, so the page shows the new state without being
 * opened again.
 */
import type { ReactNode } from 'react';
import { apiRequest } from '@/core/api';
import { getTypeName, mdTP, wlTP } from '@/core/dictionaries';
import { useRecord } from '@/core/forms';
import { openRoute } from '@/core/nav';
import { FileStrip } from '@/core/pickers';
import { useRefresh } from '@/core/refresh';
import type { StoredFile } from '@/core/storedFile';
import { BottomBar, Button, Group, LoadingRows, Page, Refused } from '@/core/ui';
import { yesOrNo } from '@/core/yesNo';
import type { CompanyRecord } from '../../contract';
import { InfoLines } from '../InfoLines';
import { VerifiedMark } from '../VerifiedMark';

/**
 * Draws nothing for an empty list, so no title is left standing over an empty group.
 */
function Photos({ title, files }: { title?: string; files: readonly StoredFile[] }): ReactNode {
  if (files.length === 0) return null;
  return (
    <Group title={title} inset>
      <FileStrip files={files} />
    </Group>
  );
}

/**
 * Makes a list of one or none from a single file. A file without a url counts as none, and its
 * group is then left out.
 */
const stored = (file: StoredFile | null | undefined) => (file?.url ? [file] : []);

/**
 * The type picks one extra line: industry for 1 and 2, store type for 3, logistics type for 4, and
 * none for another value. For type 3 the array has 20 entries, two of them false, so `InfoLines`
 * shows 18. Labels must differ from each other, because `InfoLines` uses them as keys.
 */
function linesOf(company: CompanyRecord) {
  const { type, validated, province, city, county } = company;
  // `join` turns a missing province, city or county into an empty text, so the parts that are
  // there still read as one.
  return [
    { label: '企业名称：', value: company.name, mark: <VerifiedMark verified={validated === 1} /> },
    { label: '企业联系人：', value: company.contactor },
    { label: '企业联系电话：', value: company.phone },
    { label: '法人姓名：', value: company.legal },
    { label: '法人身份证：', value: company.legalCard },
    { label: '省市区：', value: [province, city, county].join('') },
    { label: '企业地址：', value: company.address ?? '' },
    (type === 1 || type === 2) && { label: '所属行业：', value: company.industryType },
    type === 3 && { label: '门店类型：', value: getTypeName(mdTP, company.storeType) },
    type === 4 && { label: '物流类型：', value: getTypeName(wlTP, company.subType) },
    { label: '经营面积（㎡）：', value: company.businessArea },
    { label: '经营范围：', value: company.businessScope },
    { label: '人员规模（人）：', value: company.workerSize },
    { label: '车辆数量（辆）：', value: company.vehicles },
    { label: '营业额（元）：', value: company.turnover },
    { label: '产品需求：', value: company.demandGoods },
    { label: '是否展示业务员区域：', value: yesOrNo(company.showSalesmanInfo) },
    { label: '公司网址：', value: company.website },
    { label: '公司描述：', value: company.description },
    { label: '招商政策：', value: company.investmentPolicy },
  ];
}

export default function CompanyInfoScreen() {
  const { state, value, msg, retry } = useRecord(() => apiRequest('/company/center/detail'));
  useRefresh('企业信息', retry);
  // Until a record is there, an empty one stands in, so the footer and the lines can read its
  // fields without a check.
  const company = value ?? {};
  // Only an exact 0 counts. While the record is loading the value is undefined, so the verify
  // button does not appear and then vanish for a verified company.
  const unverified = company.validated === 0;
  return (
    <Page
      onRefresh={retry}
      footer={
        <BottomBar>
          <Button
            kind={unverified ? 'quiet' : 'main'}
            title="编辑"
            onPress={() => openRoute('企业信息编辑', {})}
          />
          {unverified && <Button title="认证" onPress={() => openRoute('企业认证', {})} />}
        </BottomBar>
      }
    >
      {state === 'loading' && <LoadingRows />}
      {state === 'refused' && <Refused text={msg} onRetry={retry} />}
      {state === 'ready' && (
        <>
          <Photos files={stored(company.logoFile)} />
          <InfoLines lines={linesOf(company)} />
          <Photos title="企业照片：" files={company.companyImgList ?? []} />
          <Photos title="公司制度：" files={stored(company.ruleFile)} />
        </>
      )}
    </Page>
  );
}
