import Trash2 from 'lucide-react-native/icons/trash-2';
import { useState } from 'react';
import { FormPage, useSubmit } from '@/core/forms';
import { refresh } from '@/core/login';
import { openRoute } from '@/core/nav';
import { Cell, CellField, Facts, Figure, Group, IconButton, Sheet } from '@/core/ui';
import { ChildGoodsPicker, NameLine, priceFacts } from '@/documents';
import { addChildren, type ChosenChild, removeChild, sentChild } from '../../rules/generalProduct';

export default function GeneralProductEntryScreen() {
  const [name, setName] = useState('');
  const [children, setChildren] = useState<readonly ChosenChild[]>([]);
  const [picking, setPicking] = useState(false);
  const { submit, busy } = useSubmit({
    checks: [() => !name && '请输入总产品名称', () => children.length === 0 && '请选择产品'],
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
        <CellField
          label="总产品名称："
          required
          placeholder="输入总产品名称"
          value={name}
          onChangeText={setName}
        />
        <Cell label="添加商品" onPress={() => setPicking(true)} />
      </Group>
      {children.map((child, index) => (
        <Group key={index} inset>
          <NameLine
            button={
              <IconButton
                icon={Trash2}
                label={`删除 ${child.name ?? ''}`}
                color="out"
                onPress={() => setChildren(removeChild(children, child))}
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
            setChildren(addChildren(children, picked));
            setPicking(false);
          }}
        />
      </Sheet>
    </FormPage>
  );
}
