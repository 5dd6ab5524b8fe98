import X from 'lucide-react-native/icons/x';
import { memo, useCallback, useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { apiRequest } from '@/core/api';
import { pageSizefiftyNum } from '@/core/constants';
import { FormPage, useFields, useSubmit, useToList } from '@/core/forms';
import { toFixed } from '@/core/numbers';
import { SearchedCell } from '@/core/pickers';
import type { Problem } from '@/core/problem';
import {
  Facts,
  type FactsProps,
  Field,
  FieldRow,
  Group,
  IconButton,
  NameLine,
  PlusRow,
  Pointed,
  space,
  toast,
} from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import { DocumentPicker, warehouseTab } from '@/documents';
import {
  boxesOf,
  type Delivery,
  type DeliveryDocument,
  type Deliveryman,
  deliveryProblems,
  documentStateName,
  isMeasured,
  mayTypeMeasure,
  settlementName,
  withDocuments,
} from '../../rules/delivery';

const named = { label: 'name', value: 'id' };
const warehouses = [{ ...warehouseTab('出库仓库'), multiple: false }];
const chooserBehaviour = {
  start: pageSizefiftyNum,
  search: { on: 'submit', size: 'keep' },
  refused: { rows: 'keep' },
} as const;

const documentFacts = (document: DeliveryDocument): FactsProps['lines'] => [
  [
    ['金额：', toFixed(document.totalAmount)],
    ['箱数：', boxesOf(document)],
  ],
  [
    ['结算状态：', settlementName(document)],
    ['单据状态：', documentStateName(document)],
  ],
  [['单据时间：', document.createdTime]],
];

const empty: Delivery = {};

/** Sends one of the company's own people out with a number of documents. */
export default function DeliveryEntryScreen() {
  const { values: delivery, change, point, problemOf } = useFields<Delivery>(empty);
  const latest = useLatest(delivery);
  // Stays ticked in the chooser, also after a document has left the delivery.
  const [ticked, setTicked] = useState<readonly DeliveryDocument[]>([]);
  const { orderList: documents = [] } = delivery;
  const keep = useCallback(
    (next: (documents: DeliveryDocument[]) => DeliveryDocument[]) =>
      change({ orderList: next(latest.current.orderList ?? []) }),
    [change],
  );
  const sendBy = ({ id: workerId, name: workerName, phone }: Deliveryman) =>
    change({ workerId, workerName, phone });
  const toList = useToList('配送管理');
  const { submit, busy } = useSubmit({
    checks: [() => point(deliveryProblems(delivery))],
    send: (post) => post('/logistics/delivery/save', delivery),
    on: {
      0: () => {
        toast.success('保存成功', 1000);
        toList();
      },
    },
  });
  return (
    <FormPage button="完成" busy={busy} onPress={submit}>
      <Group divided>
        <Pointed problem={problemOf('workerId')}>
          <SearchedCell<Deliveryman>
            required
            label="送货人"
            title="送货人"
            format={named}
            chosen={delivery.workerId}
            value={delivery.workerName}
            load={(kw) => apiRequest('/logistics/delivery/deliveryman/list', { limit: null, kw })}
            onPick={(chosen) => chosen && sendBy(chosen)}
          />
        </Pointed>
        <Pointed problem={problemOf('orderList')}>
          <PlusRow
            label="选择单据"
            picker={(close) => (
              <DocumentPicker
                tabs={warehouses}
                placeholder="单号、业务员"
                behaviour={chooserBehaviour}
                load={({ text, size, filters }) =>
                  apiRequest('/logistics/delivery/order/list', {
                    currentPage: 1,
                    kw: text,
                    pageSize: size,
                    warehouseIds: filters.出库仓库 ?? [],
                  })
                }
                codeOf={({ code }) => code}
                partnerOf={({ merchantName = '', workerName = '' }) =>
                  `${merchantName}  业务员：${workerName}`
                }
                facts={documentFacts}
                chosen={ticked}
                onTick={setTicked}
                close={(chosen) => {
                  keep((old) => withDocuments(old, chosen));
                  close();
                }}
                leave={close}
              />
            )}
          />
        </Pointed>
      </Group>
      {documents.map((document) => (
        <DocumentCard
          key={document.code}
          document={document}
          problem={isMeasured(document) ? undefined : problemOf(document.code)}
          keep={keep}
        />
      ))}
    </FormPage>
  );
}

interface DocumentCardProps {
  document: DeliveryDocument;
  /** A weight or volume that is no number. */
  problem?: Problem;
  /** Changes the documents of the delivery. */
  keep: (change: (documents: DeliveryDocument[]) => DeliveryDocument[]) => void;
}

/** What is typed for one document leaves the others as they are. */
const DocumentCard = memo(({ document, problem, keep }: DocumentCardProps) => {
  const onChange = (changes: Partial<DeliveryDocument>) =>
    keep((all) => all.map((old) => (old.code === document.code ? { ...old, ...changes } : old)));
  const onRemove = () => keep((all) => all.filter(({ code }) => code !== document.code));
  const volume = useRef<TextInput>(null);
  const measure = (field: 'weight' | 'volume') => (text: string) => {
    if (mayTypeMeasure(text)) onChange({ [field]: text });
    else toast.fail('请输入数字！', 1000);
  };
  return (
    <Group inset>
      <NameLine
        button={<IconButton icon={X} label={`删除 ${document.code}`} color="out" onPress={onRemove} />}
      >
        <Facts size={15} lines={[[['客户名称：', document.merchantName]]]} />
      </NameLine>
      <View style={styles.facts}>
        <Facts lines={[[['单号：', document.code]], ...documentFacts(document)]} />
      </View>
      <Pointed problem={problem}>
        <FieldRow columns={2}>
          <Field
            label="重量(kg)"
            placeholder="重量"
            keyboard="signed"
            next={volume}
            value={document.weight}
            onChangeText={measure('weight')}
          />
          <Field
            label="体积"
            placeholder="体积"
            keyboard="signed"
            inputRef={volume}
            value={document.volume}
            onChangeText={measure('volume')}
          />
        </FieldRow>
      </Pointed>
      <Field
        label="备注"
        placeholder="请输入备注"
        multiline
        lines={3}
        maxLength={100}
        value={document.deliveryNote}
        onChangeText={(deliveryNote) => onChange({ deliveryNote })}
      />
    </Group>
  );
});

const styles = StyleSheet.create({ facts: { paddingBottom: space.m } });
