/*
 * Edits the agreement with one store and the displays it covers, then saves it. All typed values
 * live in one agreement object; changeStore and changeRow replace it and drop the problems they
 * answer, and the row key ties a card to its problems and its photos. Saving runs in a fixed
 * order: check, upload the photos, delete the rows taken off, then post the rest. Removed rows
 * wait in a ref until then, so leaving the form without saving deletes nothing.
 */
import { useRef, useState } from 'react';
import { type Ask, apiRequest } from '@/core/api';
import { companyHas } from '@/core/company';
import { notSent, useLookups, useSubmit, useUnsavedForm } from '@/core/forms';
import { goBack, stepBack } from '@/core/nav';
import { SearchedCell } from '@/core/pickers';
import { refresh } from '@/core/refresh';
import { alertBox, BottomBar, Button, Cell, CellField, Group, Page, Pointed, toast } from '@/core/ui';
import {
  type Agreement,
  type AgreementProblem,
  type AgreementStore,
  agreementBody,
  agreementProblems,
  type DisplayRow,
  newRow,
  storeOf,
} from '../../rules/agreements/agreement';
import { uploadedFiles } from '../useFormPhotos';
import { DisplayRowCard } from './DisplayRowCard';
import { removeDisplays } from './removeDisplays';

const wanted = { styles: (ask: Ask) => ask('/common/display/type/list', {}) };

const storeFormat = { label: 'storeName', value: 'storeId' };
const workerFormat = { label: 'name', value: 'id' };

/**
 * Unwraps the page to its list and keeps the rest of the reply, so a failed code still reaches the
 * picker. At most 100 stores are asked for; a longer result has to be narrowed by the keyword.
 */
async function loadStores(kw: string) {
  const { item, ...reply } = await apiRequest('/display/terminal/store/select/list', {
    kw,
    currentPage: 1,
    pageSize: 100,
  });
  return { ...reply, item: item?.list };
}

/**
 * This answer holds its workers directly in item, without a list inside. Where the company has
 * saleDepartment, workers without a salePartmentId are left out.
 */
async function loadSalesmen(keyword: string) {
  const { item = [], ...reply } = await apiRequest('/common/company/worker/list/by/jobtitle/type', {
    jobTitleType: -1,
    keyword: keyword || undefined,
  });
  return { ...reply, item: companyHas('saleDepartment') ? item.filter((one) => one.salePartmentId) : item };
}

interface Props {
  opened: Agreement;
  /** Store and salesman of a stored agreement stay, and its photos belong to the monthly checks. */
  isNew: boolean;
}

/** What is agreed with one store. */
export function AgreementForm({ opened, isNew }: Props) {
  // Keeps the object of the first render, even if the parent passes another one later. The test
  // for unsaved changes compares by identity, so start must stay the same object.
  const [start] = useState(opened);
  const [agreement, setAgreement] = useState(start);
  const [problems, setProblems] = useState<readonly AgreementProblem[]>([]);
  const { lists } = useLookups(wanted);
  /** Taken off the screen, but not yet from the service. */
  const removed = useRef<number[]>([]);
  const { store, rows } = agreement;

  // Problems without a row belong to the store part. A change there clears all of them, not just
  // the one of the changed field, and leaves those of the rows.
  const changeStore = (changes: Partial<AgreementStore>) => {
    setAgreement((old) => ({ ...old, store: { ...old.store, ...changes } }));
    setProblems((old) => old.filter(({ row }) => row));
  };
  // The agreement has one displayType beside its rows. It follows the last row whose type was
  // changed; a change without a type leaves it alone.
  const changeRow = (key: string, changes: Partial<DisplayRow>) => {
    setAgreement((old) => ({
      ...old,
      displayType: changes.displayType ?? old.displayType,
      rows: old.rows.map((row) => (row.key === key ? { ...row, ...changes } : row)),
    }));
    // Drops only the problems of the fields named in the change. A new cost in row a keeps a's
    // position problem and everything of row b.
    setProblems((old) => old.filter(({ row, field }) => row !== key || !(field in changes)));
  };
  const removeRow = ({ key, id }: DisplayRow) => {
    // A row without an id was never stored, so dropping it from the list is enough.
    if (id) removed.current.push(id);
    setAgreement((old) => ({ ...old, rows: old.rows.filter((row) => row.key !== key) }));
  };
  const problemOf = (name: string) => problems.find(({ row, field }) => !row && field === name);

  // Set in send and read in next, for the wording of the final message.
  const deletedFirst = useRef(false);
  const { submit, busy } = useSubmit({
    checks: [
      () => {
        // All problems are kept, so each field can show its own, while only the first text is
        // returned as the reason to stop.
        const found = agreementProblems(agreement);
        setProblems(found);
        return found[0]?.text;
      },
    ],
    send: async (post) => {
      // Photos go up before anything is deleted, so a failed upload leaves the stored displays as
      // they were.
      const filesOf = await uploadedFiles(...rows.map(({ key }) => key));
      if (!filesOf) return { code: notSent };
      deletedFirst.current = removed.current.length > 0;
      if (deletedFirst.current) {
        const deleted = await removeDisplays(removed.current);
        // The ids stay in the ref when the deletion fails, so the next try asks for them again.
        if (deleted.code !== 0) return deleted;
        // Emptied before the save: if that fails, the next try must not delete the same ids again.
        removed.current = [];
      }
      // True for a new agreement or when at least one row has no id yet. With stored rows 5 and 6
      // it is false; one added row makes it true.
      const addsRows = isNew || rows.some(({ id }) => !id);
      return post('/display/terminal/save', agreementBody(agreement, isNew, filesOf), addsRows);
    },
    on: { 0: () => refresh('终端陈列管理') },
    next: () =>
      alertBox({
        title: '提示',
        text: `您已添加成功，请点击返回${deletedFirst.current ? '!' : ''}`,
        buttons: [{ text: '返回', onPress: goBack }],
      }),
  });
  // Each change makes a new object, so typing something and taking it back still counts as
  // unsaved.
  useUnsavedForm(agreement !== start);

  return (
    <Page
      frozen={busy}
      footer={
        <BottomBar>
          <Button kind="quiet" title="返回" onPress={stepBack} />
          <Button title="保存" busy={busy} onPress={submit} />
        </BottomBar>
      }
    >
      <Group divided>
        <Pointed problem={problemOf('store')}>
          {isNew ? (
            <SearchedCell<AgreementStore>
              required
              label="门店名称"
              title="门店"
              format={storeFormat}
              chosen={store.storeId}
              value={store.storeName}
              load={loadStores}
              onPick={(chosen) => chosen && changeStore(storeOf(chosen))}
            />
          ) : (
            <Cell required label="门店名称" value={store.storeName} />
          )}
        </Pointed>
        <Cell label="联系人" value={store.contactor} placeholder="选择门店自动添加" />
        <Cell label="联系电话" value={store.phone} placeholder="选择门店自动添加" />
        <Cell label="门店地址" value={store.address} placeholder="选择门店自动添加" />
        <CellField
          required
          label="经营面积"
          keyboard="number"
          unit="m²"
          placeholder="请输入"
          readOnly={!isNew}
          value={`${store.businessArea ?? ''}`}
          error={problemOf('businessArea')?.text}
          onChangeText={(text) => {
            // Number turns an emptied field into 0, which passes. 12 is stored too, while 1.5 or
            // -3 brings the toast and leaves the old area.
            const businessArea = Number(text);
            if (Number.isInteger(businessArea) && businessArea >= 0) changeStore({ businessArea });
            else toast.fail('请输入正整数！', 1000);
          }}
        />
        <Pointed problem={problemOf('worker')}>
          {isNew ? (
            <SearchedCell<{ id: number; name: string }>
              required
              label="业务员"
              title="业务员"
              format={workerFormat}
              chosen={store.workerId}
              value={store.workerName}
              load={loadSalesmen}
              onPick={(chosen) => chosen && changeStore({ workerId: chosen.id, workerName: chosen.name })}
            />
          ) : (
            <Cell required label="业务员" value={store.workerName} />
          )}
        </Pointed>
      </Group>
      {rows.map((row, index) => (
        <DisplayRowCard
          key={row.key}
          row={row}
          number={index + 1}
          styles={lists.styles}
          photographed={isNew}
          problems={problems}
          onChange={(changes) => changeRow(row.key, changes)}
          onRemove={() => removeRow(row)}
        />
      ))}
      <Group>
        <Cell
          label="添加陈列类型"
          plus
          onPress={() => setAgreement((old) => ({ ...old, rows: [...old.rows, newRow(new Date())] }))}
        />
      </Group>
    </Page>
  );
}
