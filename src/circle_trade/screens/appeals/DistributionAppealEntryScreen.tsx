/*
 * Fills in and files an appeal about who sells certain goods in an area. Region, goods, phone,
 * note and photos live in one set of form values, which `appealProblems` checks and `appealBody`
 * turns into the request. The brand is held beside them and has to be chosen before the goods
 * picker opens. Region, brand and goods are picked in overlays that share a single state, so at
 * most one is open at a time.
 */
import Trash2 from 'lucide-react-native/icons/trash-2';
import { useState } from 'react';
import { FormPage, useFields, useSubmit, useUnsavedForm } from '@/core/forms';
import { PhotoField, RegionPicker, toFile } from '@/core/pickers';
import { refresh } from '@/core/refresh';
import { Cell, CellField, Facts, Field, Group, IconButton, NameLine, Pointed, Sheet, toast } from '@/core/ui';
import { BrandPicker, CategoryGoodsPicker } from '@/documents';
import { type AppealForm, type AppealGoods, appealBody, appealProblems } from '../../rules/appeal';

/**
 * Serves as the first value of both the form and `filed`, so the two start out as the same object.
 */
const empty: AppealForm = { region: [], goods: [], phone: '', note: '', files: [] };

/** Objects to others who sell the company's goods in an area. */
export default function DistributionAppealEntryScreen() {
  const { values, change, field, point, problemOf } = useFields(empty);
  const { region, goods, files } = values;
  /** What is filed stays on the page, for another appeal like it. */
  const [filed, setFiled] = useState(empty);
  // Narrows the goods picker through `brandId`; while it is unset, pressing the goods cell only
  // shows a message.
  const [brand, setBrand] = useState<{ id: number; name?: string }>();
  const [open, setOpen] = useState<'region' | 'brand' | 'goods'>();
  const close = () => setOpen(undefined);
  const { submit, busy } = useSubmit({
    checks: [() => point(appealProblems(values))],
    // The path is posted with the body built from the current form values.
    send: (post) => post('/business/circle/goods/appeal/save', appealBody(values)),
    on: {
      // Runs for answer code 0. The form is not cleared; its values are remembered as filed, and
      // whatever listens for '产品经销申诉' is told to refresh.
      0: () => {
        toast.success('保存成功');
        setFiled(values);
        refresh('产品经销申诉');
      },
    },
  });
  // Compares by identity, not by content. After a successful filing both names hold the same
  // object, so nothing counts as unsaved until the form values are replaced by another object.
  // Storing a copy in `filed` would make the form look unsaved at once.
  useUnsavedForm(values !== filed);
  return (
    <FormPage button="完成" busy={busy} onPress={submit}>
      <Group divided>
        <Pointed problem={problemOf('region')}>
          <Cell
            required
            label="业务区域："
            value={region.map(({ label }) => label).join('')}
            placeholder="请选择"
            onPress={() => setOpen('region')}
          />
        </Pointed>
        <Cell
          required
          label="经营品牌"
          value={brand?.name}
          placeholder="请选择"
          onPress={() => setOpen('brand')}
        />
        <Pointed problem={problemOf('goods')}>
          <Cell
            label="销售"
            plus="添加产品"
            onPress={() => (brand ? setOpen('goods') : toast.fail('请先选择品牌'))}
          />
        </Pointed>
      </Group>
      {goods.map((line) => (
        <Group inset key={line.key ?? line.goodsId}>
          <NameLine
            button={
              <IconButton
                icon={Trash2}
                label={`删除 ${line.goodsName}`}
                color="out"
                onPress={() => change({ goods: goods.filter((other) => other !== line) })}
              />
            }
          >
            <Facts size={15} lines={[[['品名：', line.goodsName]]]} />
          </NameLine>
          <Facts
            lines={[
              [
                ['条码：', line.barcode],
                ['品牌：', line.brandName],
              ],
              [
                ['箱规：', line.packNorms],
                ['单位：', line.unit],
              ],
            ]}
          />
        </Group>
      ))}
      <Group divided>
        <CellField
          required
          label="申诉人电话"
          placeholder="输入联系电话"
          keyboard="phone"
          {...field('phone', 'note')}
        />
        <PhotoField
          label="上传凭证："
          files={files}
          toFile={toFile}
          onChange={(changed) => change({ files: changed })}
        />
      </Group>
      <Group inset>
        <Field
          label="申诉说明"
          placeholder="输入申诉说明"
          multiline
          lines={5}
          maxLength={200}
          {...field('note')}
        />
      </Group>
      <RegionPicker
        visible={open === 'region'}
        title="请选择业务区域"
        chooseData={region}
        close={(chosen) => {
          // Closing without a choice passes nothing and keeps the earlier region.
          if (chosen) change({ region: chosen });
          close();
        }}
      />
      <Sheet visible={open === 'brand'} height={1} onClose={close}>
        <BrandPicker
          close={(chosen) => {
            // The picker hands back a list, of which only the first brand is used; an empty list
            // or none leaves the current brand in place.
            if (chosen?.[0]) setBrand(chosen[0]);
            close();
          }}
        />
      </Sheet>
      <Sheet visible={open === 'goods'} height={1} onClose={close}>
        <CategoryGoodsPicker
          type={7}
          params={{ brandId: brand?.id }}
          preProdata={goods}
          close={(lines) => {
            // The lines replace the goods instead of being added to them, as the picker already
            // received the current ones through `preProdata`. The sheet closes only on a call
            // without lines.
            if (lines) change({ goods: lines as AppealGoods[] });
            else close();
          }}
        />
      </Sheet>
    </FormPage>
  );
}
