/*
 * Shows the certificate sets of one kind of partner as a searchable list and edits a set in a
 * sheet. What differs between partners comes in through a PartnerKind, so the code here calls its
 * functions and never asks which partner it is serving. The list opens SetEditor, which keeps the
 * whole set as one form, hands it to the kind to check and save, and then refreshes the list by
 * the kind's route. Kinds with a picker can also start a new set, for which nothing stored is
 * passed along.
 */
import { type ReactElement, useState } from 'react';
import { type ApiResult, apiRequest } from '@/core/api';
import { FormPage, type Post, useSubmit, useUnsavedForm } from '@/core/forms';
import type { ListBehaviour } from '@/core/lists';
import { PhotoField, toFile } from '@/core/pickers';
import { deleteDocument, type RecordAction, RecordList } from '@/core/records';
import { refresh } from '@/core/refresh';
import { BottomBar, Button, Cell, DateCell, Group, openSheet, Sheet, toast } from '@/core/ui';
import { openedSet, type PartnerCertificateSet, partnerSections, type SetForm } from '../rules/certificates';
import { CertificateCard } from './CertificateCard';
import { FirstFiles } from './FirstFiles';

/**
 * The loose shape that a picker may hand back: the id can be text, and SetEditor turns it into a
 * number, '12' into 12, before it enters the form.
 */
interface Partner {
  id?: number | string | null;
  name?: string | null;
}

/** What tells the certificates of suppliers, customers and other companies apart. */
export interface PartnerKind {
  /**
   * Doubles as the event name: the list is registered under it and a save refreshes it, so each
   * kind needs its own.
   */
  route: '供货商证件' | '客户证件' | '其他公司证件';
  type: number;
  placeholder: string;
  behaviour: ListBehaviour;
  /**
   * The order here is the order of the row's actions: ['edit', 'ask'] gives 编辑 first, then 索证.
   */
  actions: readonly ('edit' | 'ask' | 'remove')[];
  /**
   * Goes with the 'ask' action; if that is listed without this function, pressing it does nothing.
   */
  ask?: (set: PartnerCertificateSet, reload: () => void) => void;
  /**
   * Goes with the 'remove' action, which does nothing without it. It gets the id of the partner,
   * not of a single certificate, so the set goes as a whole.
   */
  remove?: (partnerId: number | undefined) => Promise<ApiResult<unknown>>;
  /** Chooses whose certificates they are; without it a set is only ever changed. */
  picker?: (close: (chosen?: Partner[]) => void) => ReactElement;
  /** Each picture takes the place of the one before. */
  onePicture?: true;
  /**
   * Without a stored set the form is a new one.
   */
  save: (post: Post, form: SetForm, stored?: PartnerCertificateSet) => Promise<ApiResult<unknown>>;
  /**
   * Returns the words to show when the form must not be sent, or undefined when it may.
   */
  problem?: (form: SetForm, stored?: PartnerCertificateSet) => string | undefined;
  /**
   * Gets the message of the server's answer and may use it or put its own words in its place.
   */
  saved: (msg?: string) => string;
}

function edit(kind: PartnerKind, stored?: PartnerCertificateSet): void {
  openSheet((close) => (
    <Sheet visible title="证件" height={1} onClose={close}>
      <SetEditor kind={kind} stored={stored} close={close} />
    </Sheet>
  ));
}

function actionsOf(kind: PartnerKind, set: PartnerCertificateSet, reload: () => void): RecordAction[] {
  // The list is loaded again only after deleteDocument came back truthy, so a delete that isn't
  // carried out leaves the rows alone.
  const remove = async () => {
    const { remove: send } = kind;
    if (send && (await deleteDocument(set.partnerName, () => send(set.partnerId)))) reload();
  };
  // All three are built for each row, but only those that the kind names are handed out.
  const offered = {
    edit: { text: '编辑', run: () => edit(kind, set) },
    ask: { text: '索证', run: () => kind.ask?.(set, reload) },
    remove: { text: '删除', danger: true, run: remove },
  };
  return kind.actions.map((name) => offered[name]);
}

/** The certificates that the company keeps for its partners. */
export function PartnerCertificates({ kind }: { kind: PartnerKind }) {
  // Each load asks for page 1 with the current size, so a longer list is fetched as a longer first
  // page and not as a second one.
  return (
    <RecordList<PartnerCertificateSet>
      placeholder={kind.placeholder}
      behaviour={kind.behaviour}
      load={({ text, size }) =>
        apiRequest('/certificates/company/cert/partner/list', {
          condition: text,
          currentPage: 1,
          pageSize: size,
          partnerType: kind.type,
        })
      }
      card={({ row, selected, onPress }) => (
        <CertificateCard
          title={row.partnerName}
          lines={[[['经营品牌：', row.brandStr]]]}
          selected={selected}
          onPress={() => onPress(row)}
        >
          <FirstFiles
            kinds={partnerSections.map(({ field, label }) => ({ label, files: row[field]?.certFiles }))}
          />
        </CertificateCard>
      )}
      title={({ partnerName }) => partnerName}
      actions={(set, { reload }) => actionsOf(kind, set, reload)}
      event={kind.route}
      back={null}
      footer={
        kind.picker && (
          <BottomBar>
            <Button title="新增" onPress={() => edit(kind)} />
          </BottomBar>
        )
      }
    />
  );
}

interface EditorProps {
  kind: PartnerKind;
  stored?: PartnerCertificateSet;
  close: () => void;
}

function SetEditor({ kind, stored, close }: EditorProps) {
  // Keeps the opened set as it was; the form starts as this very object, which the check for
  // unsaved changes relies on.
  const [start] = useState(() => openedSet(stored));
  const [form, setForm] = useState(start);
  const { partnerName, sections } = form;
  const { submit, busy } = useSubmit({
    checks: [() => kind.problem?.(form, stored)],
    send: (post) => kind.save(post, form, stored),
    on: {
      // The list is refreshed by event, since the sheet has no reload function of its own.
      0: ({ msg }) => {
        toast.success(kind.saved(msg), 1000);
        refresh(kind.route);
        close();
      },
    },
  });
  // Each change builds a new form object, so comparing identity is enough. A change that is undone
  // by hand still counts as unsaved.
  useUnsavedForm(form !== start);
  return (
    <FormPage button="保存" busy={busy} onPress={submit} inSheet>
      <PartnerRow
        name={partnerName}
        picker={kind.picker}
        onChoose={({ id, name }) =>
          setForm((old) => ({ ...old, partnerId: Number(id), partnerName: name ?? '' }))
        }
      />
      {partnerSections.map(({ field, label }) => {
        // Works on the latest form and copies down to the one section: a new date for it leaves
        // its files and the other sections as they were. Two changes before the next render
        // therefore both survive.
        const change = (changes: Partial<(typeof sections)[typeof field]>) =>
          setForm((old) => ({
            ...old,
            sections: { ...old.sections, [field]: { ...old.sections[field], ...changes } },
          }));
        return (
          <Group key={field} divided>
            <PhotoField
              label={label}
              files={sections[field].files}
              toFile={toFile}
              max={kind.onePicture ? 1 : Number.POSITIVE_INFINITY}
              asks={false}
              onChange={(files) => change({ files })}
            />
            <DateCell
              label="有效日期"
              value={sections[field].endDate}
              onPick={(endDate) => change({ endDate })}
            />
          </Group>
        );
      })}
    </FormPage>
  );
}

interface PartnerRowProps {
  name: string;
  picker: PartnerKind['picker'];
  onChoose: (partner: Partner) => void;
}

/**
 * Without a picker the row can't be pressed and merely shows whose set it is. The choice itself is
 * kept by SetEditor; only whether the sheet is open is kept here.
 */
function PartnerRow({ name, picker, onChoose }: PartnerRowProps) {
  const [open, setOpen] = useState(false);
  return (
    <Group>
      <Cell label={name || '添加客户'} onPress={picker && (() => setOpen(true))} />
      <Sheet visible={open} height={1} onClose={() => setOpen(false)}>
        {picker?.((chosen) => {
          // Closing without a choice gives undefined or an empty list and leaves the partner as he
          // was. Of several chosen partners only the first counts.
          if (chosen?.[0]) onChoose(chosen[0]);
          setOpen(false);
        })}
      </Sheet>
    </Group>
  );
}
