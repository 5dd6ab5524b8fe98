/*
 * Works out from the route whether goods are created, changed or copied, loads the opening data
 * for that mode and hands it to the editor. The mode also picks the title.
 */
import { useState } from 'react';
import { StoredRecord, useRecord } from '@/core/forms';
import { useHeader, useRouteParams } from '@/core/nav';
import { type GoodsMode, goodsMode } from '../../rules/goodsRecord';
import { GoodsEditor } from './GoodsEditor';
import { loadGoods } from './loadGoods';
import { useChoiceLists } from './useChoiceLists';

const titles: Record<GoodsMode, string> = {
  edit: '修改商品',
  copy: '复制商品到我的商品库',
  new: '新增商品',
};

/** Creates, changes or copies a goods, by the route's parameters. */
export default function GoodsEditScreen() {
  const { id = 0 } = useRouteParams<'修改商品'>();
  const { spId, supplierId } = useRouteParams<'新增商品'>();
  const mode = goodsMode({ id, spId });
  const record = useRecord(() => loadGoods(mode, { id, spId, supplierId }), id || spId);
  const choices = useChoiceLists();
  // Counts the finished rounds. A new count changes the editor's key, so React mounts it afresh
  // and drops the form, while the choice lists are held here and outlast it.
  const [saved, setSaved] = useState(0);
  useHeader({ title: titles[mode] });
  return (
    <StoredRecord record={record}>
      {(opening) => (
        <GoodsEditor
          // The next new goods starts at the top of an empty form.
          key={saved}
          mode={mode}
          goodsId={id}
          choices={choices}
          onNext={() => setSaved(saved + 1)}
          {...opening}
        />
      )}
    </StoredRecord>
  );
}
