/*
 * Shows one certificate request in a sheet, with what was asked for and the files that answer it,
 * and lets the asked side answer it. The caller describes its side through Side: with a process
 * function an open request gets a button to handle it, without one the sheet is for reading only.
 * After a successful answer the caller is told before the sheet closes. The same words for the
 * state serve the facts of a list row and the sheet.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { ApiResult } from '@/core/api';
import { useOrStored, useSubmit } from '@/core/forms';
import { FileStrip } from '@/core/pickers';
import type { RecordFacts } from '@/core/records';
import { BottomBar, Button, Facts, Group, openSheet, Page, Sheet, Switch, toast } from '@/core/ui';
import { askedParts, batchOf, type CertificateRequest, isAnswered, requestTypes } from '../rules/requests';

const stateName = (request: CertificateRequest) => (isAnswered(request) ? '已处理' : '待处理');

/**
 * A request without a type is looked up under -1, so that the index is a number in any case.
 */
export const requestFacts = (request: CertificateRequest): RecordFacts => ({
  name: { label: '', value: request.partnerName },
  lines: [
    [
      { label: '索证类型：', value: requestTypes[request.type ?? -1], as: 'word' },
      { label: '状态：', value: stateName(request), as: isAnswered(request) ? 'done' : 'waiting' },
    ],
    [{ label: '申请时间：', value: request.createdTime }],
    [{ label: '处理时间：', value: request.processTime }],
  ],
});

interface Side {
  /** The caption of the other company. */
  partner: '供货商' | '申请方';
  /** Answers the request; only the asked company can. */
  process?: () => Promise<ApiResult<unknown>>;
  /** Whether it is answered by now. */
  isProcessed?: () => Promise<boolean>;
  /**
   * Runs after a successful answer, just before the sheet closes; the place to load a list again.
   */
  onProcessed?: () => void;
}

/**
 * Stands in where a side gives no isProcessed: it reports the request as not answered, so an
 * unclear result isn't taken for a success.
 */
const nobody = async () => false;

/** What a request asks for, and the files that answer it. */
export function showRequest(request: CertificateRequest, side: Side): void {
  // Only status 0 is open; any other value, a missing one too, shows the details without the
  // button.
  const open = request.status === 0;
  openSheet((close) => (
    <Sheet visible title={open && side.process ? '索证处理' : '索证详情'} height={1} onClose={close}>
      <RequestParts request={request} side={side} close={close} />
    </Sheet>
  ));
}

function RequestParts({
  request,
  side,
  close,
}: {
  request: CertificateRequest;
  side: Side;
  close: () => void;
}) {
  const { partnerName, createdTime, processTime, status } = request;
  const { process, isProcessed = nobody, onProcessed } = side;
  // Fixed when the sheet opens, so the buttons don't change under the user's finger if the request
  // gets another status meanwhile.
  const [done] = useState(() => status !== 0);
  const orStored = useOrStored();
  const { submit, busy } = useSubmit({
    // The answer is already under way when orStored gets its promise, whereas isProcessed is
    // handed over uncalled. Without process the code is 1, for which there is no handler below, so
    // neither the success message nor onProcessed can follow.
    send: async () => (process ? orStored(process(), isProcessed) : { code: 1 }),
    on: {
      0: () => {
        toast.success('索证处理成功！', 1000);
        onProcessed?.();
        close();
      },
    },
  });
  return (
    <Page
      frozen={busy}
      footer={
        <BottomBar>
          <Button title="关闭" kind={process && !done ? 'quiet' : 'main'} onPress={close} />
          {process && !done && <Button title="处理" busy={busy} onPress={submit} />}
        </BottomBar>
      }
    >
      <Group inset>
        <Facts
          size={15}
          lines={[
            [[`${side.partner}：`, partnerName]],
            [['申请时间：', createdTime]],
            [['状态：', stateName(request)]],
            [['处理时间：', processTime]],
          ]}
        />
      </Group>
      {askedParts(request).map(({ goods, kinds }, index) => (
        <Group key={index} divided>
          {goods && (
            <Group inset>
              <Facts
                size={15}
                lines={[
                  [['品名：', goods.goodsName]],
                  [
                    ['生产日期：', goods.productionDate],
                    ['批次信息：', batchOf(goods)],
                  ],
                ]}
              />
            </Group>
          )}
          {kinds.map(({ name, asked, files }) => (
            <View key={name}>
              <Switch row disabled label={name} value={asked} />
              <FileStrip files={files} height={60} inset scrolls />
            </View>
          ))}
        </Group>
      ))}
    </Page>
  );
}
