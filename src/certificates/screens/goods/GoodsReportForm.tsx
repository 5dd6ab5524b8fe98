/*
 * Enters a report for a goods or changes a stored one, in a sheet that openReportForm opens. The
 * caller may fix the goods; otherwise GoodsRow lets the user choose it and the form fills in
 * manufacturer, brand and category from the choice. The kind of report decides what the batch
 * field means: an expiry date for external reports, a batch for the others. After a save the sheet
 * closes first, then the caller is told.
 */
import { useState } from 'react';
import { FormPage, useFields, useSubmit, useUnsavedForm } from '@/core/forms';
import { getProduceDate } from '@/core/getProduceDate';
import { PhotoField, toFile } from '@/core/pickers';
import {
  Cell,
  CellField,
  DateCell,
  Facts,
  Group,
  openSheet,
  PickerCell,
  Pointed,
  Sheet,
  Txt,
  toast,
} from '@/core/ui';
import { SingleGoodsPicker } from '@/documents';
import {
  external,
  type GoodsCertificate,
  kindOf,
  openedReport,
  type ReportedGoods,
  type ReportKind,
  reportBody,
  reportKinds,
  reportProblems,
} from '../../rules/goodsReports';

interface Options {
  kind: ReportKind;
  /** Without it the user chooses the goods. */
  goods?: ReportedGoods;
  /** The batch whose report is changed; its kind is fixed. */
  stored?: GoodsCertificate;
  /**
   * Called when the user picks a kind, not for the kind that the form opens with.
   */
  onKind?: (kind: ReportKind) => void;
  /**
   * Called only after a successful save, once the sheet has been told to close.
   */
  onSaved?: () => void;
}

const kinds = reportKinds.map(({ id, name }) => ({ value: id, label: name }));

/** Enters the report of a goods, or changes a stored one. */
export function openReportForm(options: Options): void {
  openSheet((close) => (
    <Sheet visible title={options.stored ? '编辑证件' : '新增证件'} height={1} onClose={close}>
      <GoodsReportForm {...options} close={close} />
    </Sheet>
  ));
}

function GoodsReportForm({ kind, goods, stored, onKind, onSaved, close }: Options & { close: () => void }) {
  const [start] = useState(() => openedReport(kind, goods, stored));
  // Picking the production day can also fill the batch. With the goods chosen here and a batch
  // report, a typed 'A1' gives way to the day; with the goods fixed by the caller, 'A1' stays and
  // only an empty batch takes the day. For an external report a typed expiry date stays in both
  // cases.
  const { values: form, change, field, point, problemOf } = useFields(start);
  const { submit, busy } = useSubmit({
    checks: [() => point(reportProblems(form))],
    // The stored report goes along, so that a change can be told from a new entry.
    send: (post) => post('/certificates/goods/cert/save', reportBody(form, stored)),
    on: {
      0: () => {
        toast.success('产品证件新增成功！', 1000);
        close();
        onSaved?.();
      },
    },
  });
  useUnsavedForm(form !== start);
  // Before a goods is chosen there is nothing to take apart; the empty object keeps this line from
  // throwing.
  const { producer, brandName, classicTitle } = form.goods ?? {};
  // The hint that these facts fill themselves shows only until a goods is chosen. After that a
  // missing brand stays blank, as choosing again wouldn't be the answer.
  const unknown = form.goods ? '' : '选择品名自动填充';
  return (
    <FormPage button="保存" busy={busy} onPress={submit} inSheet>
      <Group divided>
        <Pointed problem={problemOf('goods')}>
          <GoodsRow
            name={form.goods?.goodsName}
            fixed={goods !== undefined}
            onChoose={(chosen) => change({ goods: chosen })}
          />
        </Pointed>
        <Group inset>
          <Facts
            lines={[
              [['生产厂家：', producer || unknown]],
              [
                ['品牌：', brandName || unknown],
                ['品类：', classicTitle || unknown],
              ],
            ]}
          />
        </Group>
        <Pointed problem={problemOf('endDate')}>
          <DateCell
            required
            label="生产日期"
            value={form.endDate}
            // Only where the goods is chosen here the day takes the place of a batch that was typed.
            onPick={(endDate) =>
              change({ endDate, batch: (!goods && form.kind !== external ? '' : form.batch) || endDate })
            }
          />
        </Pointed>
        <PickerCell
          required
          label="报告类型"
          options={kinds}
          value={form.kind}
          locked={stored !== undefined}
          onPick={(next) => {
            // The batch is cleared because one field serves both meanings: a batch name left over
            // would otherwise stand as an expiry date. The files need no clearing, as they are
            // kept by kind and come back when the user returns to the earlier one.
            change({ kind: next, batch: '' });
            onKind?.(next);
          }}
        />
        {form.kind === external ? (
          <CellField
            required
            label="有效期"
            keyboard="date"
            placeholder="请输入2000-01-01日期格式"
            {...field('batch')}
            onChangeText={(text) => change({ batch: getProduceDate(text, '有效期日期格式错误') })}
          />
        ) : (
          <CellField
            label="检验批次"
            placeholder="输入检验批次"
            value={form.batch}
            onChangeText={(batch) => change({ batch })}
          />
        )}
        <Pointed problem={problemOf('files')}>
          <PhotoField
            required
            label={kindOf(form.kind).name}
            files={form.files[form.kind] ?? []}
            toFile={toFile}
            max={Number.POSITIVE_INFINITY}
            asks={false}
            onChange={(files) => change({ files: { ...form.files, [form.kind]: files } })}
          />
        </Pointed>
      </Group>
      <Txt size={12} color="ink2" align="center">
        可上传图片或pdf文件，上传尺寸最大限制为5M
      </Txt>
    </FormPage>
  );
}

interface GoodsRowProps {
  name?: string;
  /**
   * Depends on the goods that the caller gave, not on the one in the form, so a goods chosen here
   * can still be exchanged for another.
   */
  fixed: boolean;
  onChoose: (goods: ReportedGoods) => void;
}

function GoodsRow({ name, fixed, onChoose }: GoodsRowProps) {
  const [open, setOpen] = useState(false);
  return (
    <>
      <Cell
        required
        label="品名"
        value={name}
        placeholder="请选择"
        onPress={fixed ? undefined : () => setOpen(true)}
      />
      <Sheet visible={open} height={1} onClose={() => setOpen(false)}>
        <SingleGoodsPicker
          type={8}
          close={([goods] = []) => {
            // The picker hands back a list, of which only the first goods is used. Closing without
            // a choice gives nothing or an empty list, and the form keeps the goods it had.
            if (goods) {
              // Copies only the fields that the form knows and evens out the names: classiTitle
              // becomes classicTitle, and brand steps in where brandName is null or undefined.
              const { goodsId, platGoodsId, goodsName, producer, brandName, brand, classiTitle } = goods;
              onChoose({
                goodsId,
                platGoodsId,
                goodsName,
                producer,
                brandName: brandName ?? brand,
                classicTitle: classiTitle,
              });
            }
            // Stands outside the condition, so the sheet also closes when nothing was chosen.
            setOpen(false);
          }}
        />
      </Sheet>
    </>
  );
}
