import Trash2 from 'lucide-react-native/icons/trash-2';
import { useState } from 'react';
import { FormPage, useFields, useSubmit } from '@/core/forms';
import { openRoute } from '@/core/nav';
import { refresh } from '@/core/refresh';
import { Cell, CellField, Facts, Figure, Group, IconButton, NameLine, Pointed, Sheet } from '@/core/ui';
import { ChildGoodsPicker, priceFacts } from '@/documents';
import {
  addChildren,
  generalProblems,
  type NewGeneralProduct,
  removeChild,
  sentChild,
} from '../../rules/generalProduct';

const empty: NewGeneralProduct = { name: '', children: [] };

export default function GeneralProductEntryScreen() {
  const { values, change, field, point, problemOf } = useFields(empty);
  const { name, children } = values;
  const [picking, setPicking] = useState(false);
  const { submit, busy } = useSubmit({
    checks: [() => point(generalProblems(values))],
    send: (post) =>
      post('/company/general/goods/save', { childGoodsList: children.map(sentChild), id: null, name }),
    on: {
      0: () => {
        refresh('总产品列表');
        refresh('商品管理');
      },
    },
    next: () => openRoute('总产品列表'),
  });
  return (
    <FormPage button="保存" busy={busy} onPress={submit}>
      <Group divided>
        <CellField label="总产品名称：" required placeholder="输入总产品名称" {...field('name')} />
        <Pointed problem={problemOf('children')}>
          <Cell label="添加商品" onPress={() => setPicking(true)} />
        </Pointed>
      </Group>
      {children.map((child, index) => (
        <Group key={index} inset>
          <NameLine
            button={
              <IconButton
                icon={Trash2}
                label={`删除 ${child.name ?? ''}`}
                color="out"
                onPress={() => change({ children: removeChild(children, child) })}
              />
            }
          >
            <Figure caption={`${index + 1}. 品名：`} value={child.name} captionSize={12} />
          </NameLine>
          <Facts
            lines={[
              [
                ['箱规：', child.packNorms],
                ['单位：', child.unit],
              ],
              [
                ['到岸价：', child.arrivePrice],
                ['零售价：', child.price],
              ],
              ...priceFacts(child),
            ]}
          />
        </Group>
      ))}
      <Sheet visible={picking} height={1} onClose={() => setPicking(false)}>
        <ChildGoodsPicker
          type={16}
          close={(picked = []) => {
            change({ children: addChildren(children, picked) });
            setPicking(false);
          }}
        />
      </Sheet>
    </FormPage>
  );
}
