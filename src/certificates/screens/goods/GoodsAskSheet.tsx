/*
 * Opens a sheet in which the user asks a supplier for the reports of a goods, with one line for
 * each batch. The lines live in a single array in the form, and a line is known by its place in
 * it: changes, problem marks and React keys all go by that index. Adding and removing therefore
 * work on the whole array, and the array is turned into its final shape only on sending.
 */
import CircleMinus from 'lucide-react-native/icons/circle-minus';
import CirclePlus from 'lucide-react-native/icons/circle-plus';
import { useState } from 'react';
import { FormPage, useFields, useSubmit, useUnsavedForm } from '@/core/forms';
import { getProduceDate } from '@/core/getProduceDate';
import { CellField, Group, IconButton, openSheet, Sheet, Switch, toast } from '@/core/ui';
import { type AskedReport, askable, askedLines, askProblems } from '../../rules/goodsReports';
import { askedWords } from '../../rules/requests';

interface Asked {
  goodsId?: number;
  goodsName?: string;
  supplierOnlineId?: number;
}

/** Asks the supplier of a goods for its reports, if he uses the platform. */
export function askForReports(goods: Asked): void {
  // The request is addressed by this id, so without one the sheet isn't opened at all.
  if (!goods.supplierOnlineId) {
    toast.fail('当前商品的供货商未在平台注册使用，不能索证，请线下索证，自己上传证件！', 2000);
    return;
  }
  openSheet((close) => (
    <Sheet visible title={goods.goodsName} height={1} onClose={close}>
      <AskForm goods={goods} close={close} />
    </Sheet>
  ));
}

/**
 * The switches of a line share one number, askType, with a bit for each report. Toggling is an
 * exclusive or: with 1 set, the switch of bit 2 gives 3, and pressing it again gives 1. The other
 * switches keep their state.
 */
function AskForm({ goods: { goodsId, supplierOnlineId }, close }: { goods: Asked; close: () => void }) {
  // Starts with one line that asks for nothing yet. The object is made once, so it can later be
  // compared with the values to find unsaved changes.
  const [start] = useState<{ lines: readonly AskedReport[] }>(() => ({
    lines: [{ askType: 0, batch: '', goodsId }],
  }));
  const { values, change, point, problemOf, mended } = useFields(start);
  const { lines } = values;
  const setLines = (next: readonly AskedReport[]) => change({ lines: next });
  // Replaces the line at one place and leaves the others as the same objects. The mark is then
  // reported as mended under the index as text, the key by which the date field looks up its
  // problem.
  const changeLine = (index: number, changes: Partial<AskedReport>) => {
    setLines(lines.map((line, place) => (place === index ? { ...line, ...changes } : line)));
    mended(String(index));
  };
  const { submit, busy } = useSubmit({
    checks: [() => point(askProblems(lines))],
    // The endpoint takes a list of suppliers, here with a single entry that holds all lines.
    send: (post) =>
      post('/certificates/ask/cert/deal/goods/commit', [
        { onlineId: supplierOnlineId, goodsList: askedLines(lines) },
      ]),
    on: {
      0: () => {
        toast.success(askedWords, 1000);
        close();
      },
    },
  });
  useUnsavedForm(values !== start);
  return (
    <FormPage button="保存" busy={busy} onPress={submit} inSheet>
      {lines.map((line, index) => (
        <Group
          key={index}
          divided
          title={`${index + 1}`}
          right={
            index === 0 ? (
              <IconButton
                icon={CirclePlus}
                label="添加批次"
                color="accent"
                onPress={() => setLines([...lines, { askType: 0, batch: 0, goodsId }])}
              />
            ) : (
              <IconButton
                icon={CircleMinus}
                label={`删除批次${index + 1}`}
                color="ink2"
                onPress={() => {
                  // Later lines move up: of three, removing place 1 brings the last from place 2
                  // to 1. The first line has a button for adding in place of this one, so the list
                  // never becomes empty.
                  setLines(lines.filter((_, place) => place !== index));
                  // The marks would stand at other lines.
                  point(undefined);
                }}
              />
            )
          }
        >
          <CellField
            label="生产日期"
            keyboard="date"
            placeholder="请输入日期格式"
            value={line.productionDate}
            onChangeText={(text) =>
              changeLine(index, { productionDate: getProduceDate(text, '生产日期格式错误！') })
            }
            error={problemOf(String(index))?.text}
          />
          <CellField
            label="检验批次"
            placeholder="请输入检验批次"
            value={line.batch || ''}
            onChangeText={(batch) => changeLine(index, { batch })}
          />
          {askable.map(({ bit, label }) => (
            <Switch
              key={bit}
              row
              label={label}
              value={(line.askType & bit) !== 0}
              onChange={() => changeLine(index, { askType: line.askType ^ bit })}
            />
          ))}
        </Group>
      ))}
    </FormPage>
  );
}
