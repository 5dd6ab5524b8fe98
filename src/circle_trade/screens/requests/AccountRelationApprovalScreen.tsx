/*
 * Lets the signed-in company accept another company's request to be its customer, either by
 * creating a customer record or by linking an existing one. The route names the request,
 * loadRequest fetches it afresh, and StoredRecord hands it to the form once it is there. The
 * form's values start from that request, change with the chosen way of adding, and are sent
 * together with the request's id. After success the request list is told to refresh and the screen
 * goes back.
 */
import { useState } from 'react';
import { type Ask, apiRequest } from '@/core/api';
import { optionsOf } from '@/core/choices';
import {
  FormPage,
  StoredRecord,
  useFields,
  useLookups,
  useRecord,
  useSubmit,
  useUnsavedForm,
} from '@/core/forms';
import { goBack, useRouteParams } from '@/core/nav';
import { SearchedCell } from '@/core/pickers';
import { refresh } from '@/core/refresh';
import { Cell, CellField, Group, PickerCell, Pointed, toast } from '@/core/ui';
import {
  type AccountRelationRequest,
  approvalModes,
  approvalProblems,
  approvalSettlements,
  inMode,
  linkedTo,
  openedApproval,
  requestStatus,
} from '../../rules/relationRequest';

/**
 * The picked value is stored as customerCreateType, which decides which half of the form is drawn
 * and goes to the service with the rest.
 */
const modes = [
  { label: '新增', value: approvalModes.create },
  { label: '关联', value: approvalModes.link },
];
/**
 * Tells the search pickers which fields of a row are its label and its value.
 */
const named = { label: 'name', value: 'id' };

/**
 * The keys are the names under which useLookups gives the lists back, as `lists.levels` and
 * `lists.types`. Both requests use the same path and differ in the number alone.
 */
const lookups = {
  levels: (ask: Ask) => ask('/company/cus/type/list', 3),
  types: (ask: Ask) => ask('/company/cus/type/list', 2),
};

/** Whoever sends a link must not choose the name of the company that is taken: the request is read by its id. */
async function loadRequest({ id, name: condition = '' }: Partial<AccountRelationRequest>) {
  // The name from the route merely narrows the search, to at most 50 requests that are still
  // waiting. A request that was answered in the meantime is not among them.
  const query = { condition, currentPage: 1, pageSize: 50, status: String(requestStatus.waiting) };
  const { item, ...answer } = await apiRequest('/business/circle/supplier/supplier/relate/list', query);
  // Several companies may match the name, so the id decides. Where no row has it, or the answer
  // has no list, the item is undefined while the rest of the answer is passed on.
  return { ...answer, item: item?.list?.find((request) => request.id === id) };
}

export default function AccountRelationApprovalScreen() {
  // Just the id and the name of these parameters are used, and for the lookup; what the form shows
  // comes from the loaded request.
  const opened = useRouteParams<'审核账户关系请求'>();
  const record = useRecord(() => loadRequest(opened), opened.id);
  return <StoredRecord record={record}>{(request) => <Approval request={request} />}</StoredRecord>;
}

/** Takes the company that asked as a customer: with a new record, or with one that is there already. */
function Approval({ request }: { request: AccountRelationRequest }) {
  // Built once in state so that it stays the same object on later renders, because the check for
  // unsaved input compares against it by identity. The two names are added for the search pickers,
  // which show a name beside the chosen id.
  const [start] = useState(() => ({ ...openedApproval(request), workerName: '', quotationName: '' }));
  const form = useFields(start);
  const { values, change, field } = form;
  // Creating allows the customer's details to be edited. Linking shows settlement and address as
  // plain cells, since linkedTo fills them in from the chosen customer.
  const isNew = values.customerCreateType === approvalModes.create;
  const { lists } = useLookups(lookups);
  // The problems found by approvalProblems are given to form.point, and the fields wrapped in
  // Pointed read theirs back through problemOf.
  const { submit, busy } = useSubmit({
    checks: [() => form.point(approvalProblems(values))],
    // The names of the worker and the quotation are for display, so they are taken out here and
    // the ids remain. The request's id is written after the spread and so cannot be replaced by a
    // form value.
    send: (post) => {
      const { workerName, quotationName, ...approval } = values;
      return post('/business/circle/supplier/supplier/relate/approve', {
        ...approval,
        supplierApplyId: request.id,
      });
    },
    on: {
      // The list of requests registers under this same name in its `events`, so the two strings
      // must stay equal for the list to hear of the approval.
      0: () => {
        toast.success('保存成功!');
        refresh('账户关系请求');
      },
    },
    next: goBack,
    fallback: '保存失败!',
  });
  // Compares objects, not fields: the form is untouched as long as `values` is still the very
  // object that it started with.
  useUnsavedForm(values !== start);
  // Linking shows the settlement as text, so its label is looked up by value; with no match the
  // cell gets undefined.
  const settlement = approvalSettlements.find(({ value }) => value === values.settlement)?.label;
  return (
    <FormPage button="保存" busy={busy} onPress={submit}>
      <Group divided>
        <Cell label="请求公司名称" value={request.name} />
        <Cell label="联系电话" value={request.phone} />
        <PickerCell
          label="添加方式"
          options={modes}
          value={values.customerCreateType}
          onPick={(mode) => {
            // Another way starts the form anew; the present one must not cost what was typed.
            if (mode !== values.customerCreateType)
              change({ ...inMode(mode, request), workerName: '', quotationName: '' });
          }}
        />
        {isNew ? (
          <>
            <CellField label="客户名称" placeholder="请输入客户名称" {...field('customerName', 'address')} />
            <Pointed problem={form.problemOf('customerLevelId')}>
              <PickerCell
                required
                label="客户等级"
                options={optionsOf(lists.levels)}
                value={values.customerLevelId}
                onPick={(customerLevelId) => change({ customerLevelId })}
              />
            </Pointed>
            <Pointed problem={form.problemOf('customerTypeId')}>
              <PickerCell
                required
                label="客户类型"
                options={optionsOf(lists.types)}
                value={values.customerTypeId}
                onPick={(customerTypeId) => change({ customerTypeId })}
              />
            </Pointed>
            <SearchedCell
              clear
              label="业务员"
              title="业务员"
              format={named}
              chosen={values.workerId}
              value={values.workerName}
              load={(keyword) =>
                apiRequest('/common/company/worker/list/by/jobtitle/type', { jobTitleType: -1, keyword })
              }
              onPick={(worker) => change({ workerId: worker?.id, workerName: worker?.name ?? '' })}
            />
            <Pointed problem={form.problemOf('settlement')}>
              <PickerCell
                required
                label="结算类型"
                options={approvalSettlements}
                value={values.settlement}
                onPick={(chosen) => change({ settlement: chosen })}
              />
            </Pointed>
            <CellField label="客户地址" placeholder="请输入地址" {...field('address')} />
            <SearchedCell
              label="报价单"
              title="报价单"
              format={named}
              chosen={values.quotationId}
              value={values.quotationName}
              load={(condition) =>
                apiRequest('/common/quotation/list', { condition, currentPage: 1, pageSize: 200 })
              }
              onPick={(quotation) =>
                change({ quotationId: quotation?.id, quotationName: quotation?.name ?? '' })
              }
            />
          </>
        ) : (
          <>
            <SearchedCell
              label="客户名称"
              title="客户"
              format={named}
              chosen={values.customerId}
              value={values.customerName}
              load={(keyword) => apiRequest('/business/circle/supplier/customers', { keyword })}
              onPick={(customer) => customer && change(linkedTo(customer))}
            />
            <Cell label="结算类型" value={settlement} />
            <Cell label="客户地址" value={values.address} />
          </>
        )}
      </Group>
    </FormPage>
  );
}
