import CloudUpload from 'lucide-react-native/icons/cloud-upload';
import { useMemo, useRef, useState } from 'react';
import { type ApiResult, answerCodes, type PageResult } from '@/core/api';
import { useSubmit } from '@/core/forms';
import { type ListBehaviour, whileTyping } from '@/core/lists';
import { useSecondTry } from '@/core/login';
import { type RouteName, useHeader } from '@/core/nav';
import type { NamedTabs } from '@/core/pickers';
import {
  type KeptFilters,
  type RecordAction,
  type RecordFacts,
  RecordList,
  type RecordsQuery,
  removeDocument,
} from '@/core/records';
import { refresh } from '@/core/refresh';
import { confirm, confirmDelete, IconButton, toast } from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import { mayChange } from '@/offline_store';

/** A document, visit or count that waits on this device for its upload. */
export interface OfflineRow {
  id: number;
  code?: string | null;
  /** 0 not uploaded, 1 uploaded, 2 tried in vain; `uploadMsg` then tells why. */
  uploadStatus: 0 | 1 | 2;
  uploadMsg?: string;
}

interface OfflineListConfig<Row extends OfflineRow, Title extends string> {
  /** The list's own route; a refresh under this name loads it again. */
  route: RouteName;
  /** What can be searched for; a list without it has no search. */
  placeholder?: string;
  tabs?: NamedTabs<Title>;
  kept?: KeptFilters<NoInfer<Title>>;
  behaviour?: ListBehaviour;
  load: (query: RecordsQuery<NoInfer<Title>>) => Promise<ApiResult<PageResult<Row>>>;
  /** A refused load says nothing. */
  silent?: boolean;
  facts: (row: Row) => RecordFacts;
  /** What the user knows a row by until the service gives it a number. */
  nameOf?: (row: Row) => string | null | undefined;
  /** Uploads one record, or all that wait; `again` after the user was asked about one that had no answer. */
  upload: (id?: number, again?: boolean) => Promise<ApiResult<unknown>>;
  /** How long the success of a single upload is said. */
  uploadedMs?: number;
  /** Asked before all are uploaded; without it they go one by one. */
  uploadQuestion?: string;
  /** How the refusal of a single upload looks. */
  refusedUpload: 'info' | 'fail';
  print?: (row: Row) => unknown;
  edit?: (row: Row) => void;
  /** Whatever else a tap on a row offers. */
  more?: (row: Row) => readonly RecordAction[];
  remove?: (id: number) => Promise<ApiResult<unknown>>;
  deletion?: { question: string; ms: number };
}

const usualDeletion = { question: '确定是否删除', ms: 1000 };

/** Whichever of these uploads all, sends what stands in the others too. */
const documentLists: readonly RouteName[] = [
  '离线销售单据',
  '离线销售退货单',
  '离线采购单据',
  '离线采购退货单',
];

type Uploading = Pick<
  OfflineListConfig<OfflineRow, string>,
  'route' | 'upload' | 'uploadQuestion' | 'uploadedMs' | 'refusedUpload'
>;

function useUploads(config: Uploading) {
  const { route, upload, uploadQuestion = '', uploadedMs = 1000, refusedUpload } = config;
  /** Uploads that wait for somebody to sign in: of one record, or without an id of all. */
  const [waiting, setWaiting] = useState<readonly (number | undefined)[]>([]);
  const send = async (id?: number, again?: boolean) => {
    const answer = await upload(id, again);
    const waits = answer.code === answerCodes.signedOut;
    setWaiting((old) => [...old.filter((other) => other !== id), ...(waits ? [id] : [])]);
    return answer;
  };
  const { submit } = useSubmit({
    mayAsk: true,
    rowOf: (id: number) => id,
    send: (_, id, again) => send(id, again),
    on: {
      0: ({ msg = '' }) => {
        toast.success(msg, uploadedMs);
        refresh(route);
      },
    },
    refuse: (words) => {
      toast[refusedUpload](words, 2000);
      // The row now tells why.
      refresh(route);
    },
  });

  const running = useRef(false);
  const sendAll = async () => {
    if (running.current) return;
    running.current = true;
    const { code, msg = '' } = await send().finally(toast.loading('上传中'));
    running.current = false;
    if (code === 0) toast.success('上传成功！', 1000);
    else toast.fail(msg, 2000);
    // Also after a refusal: the others may have gone.
    for (const list of documentLists.includes(route) ? documentLists : [route]) refresh(list);
  };
  useSecondTry(waiting.length > 0 ? answerCodes.signedOut : 0, () => {
    for (const id of waiting) void (id === undefined ? sendAll() : submit(id));
  });

  const uploadAll = async () => {
    if (running.current) toast.info('正在全部上传中，请勿重复操作！', 1000);
    else if (await confirm({ title: '确认', text: uploadQuestion, ok: '确认' })) await sendAll();
  };
  return { one: submit, all: uploadAll };
}

/** What was entered on this device, with the state of its upload. */
export function OfflineRecordList<Row extends OfflineRow, Title extends string = never>(
  config: OfflineListConfig<Row, Title>,
) {
  const { route, placeholder, tabs, kept, behaviour, load, silent, facts, nameOf } = config;
  const { uploadQuestion, print, edit, more, remove, deletion = usualDeletion } = config;
  const titleOf = (row: Row) => row.code || nameOf?.(row) || undefined;
  const uploads = useUploads(config);
  const latest = useLatest(uploads);
  const button = useMemo(
    () => <IconButton icon={CloudUpload} label="全部上传" text onPress={() => void latest.current.all()} />,
    [],
  );
  useHeader({ right: uploadQuestion ? button : undefined });

  const askAndRemove = async (row: Row, send: (id: number) => Promise<ApiResult<unknown>>) => {
    if (!(await confirmDelete(titleOf(row), deletion.question))) return;
    const gone = await removeDocument(() => send(row.id), {
      done: () => toast.info('删除成功', deletion.ms),
      refused: (msg) => toast.info(msg || '删除出错！', 2000),
    });
    if (gone) refresh(route);
  };

  return (
    <RecordList
      placeholder={placeholder}
      tabs={tabs}
      kept={kept}
      behaviour={{
        ...behaviour,
        ...whileTyping,
        refused: { rows: 'keep', show: silent ? 'none' : 'fail' },
      }}
      load={load}
      facts={facts}
      title={titleOf}
      event={route}
      back="离线应用"
      actions={(row, { keepFilters }): RecordAction[] => [
        { text: '上传', run: () => uploads.one(row.id) },
        ...(print ? [{ text: '打印', run: () => print(row) }] : []),
        ...(edit
          ? [
              {
                text: '修改',
                run: async () => {
                  const { code, msg = '' } = await mayChange(row.id);
                  if (code !== 0) return toast.fail(msg, 2000);
                  keepFilters();
                  edit(row);
                },
              },
            ]
          : []),
        ...(more?.(row) ?? []),
        ...(remove ? [{ text: '删除', danger: true, run: () => askAndRemove(row, remove) }] : []),
      ]}
    />
  );
}
