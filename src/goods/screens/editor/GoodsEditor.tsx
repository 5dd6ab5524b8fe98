/*
 * Holds the form of one goods and joins the field groups to the pickers that fill them. The groups
 * share the form object from useGoodsForm, read the record from it and write back through it.
 * Typed and scanned barcodes take the same path through enterBarcode, while library and supplier
 * picks go straight into change. Saving works on that same form, so what a picker filled in is
 * saved like typed text.
 */
import ScanBarcode from 'lucide-react-native/icons/scan-barcode';
import { useMemo, useState } from 'react';
import { awaited } from '@/core/choices';
import { FormPage } from '@/core/forms';
import { useHeader, useLeave, useShown } from '@/core/nav';
import { CellField, Group, IconButton, Pointed, Sheet } from '@/core/ui';
import { BarcodeScanModal, SingleGoodsPicker, SupplierPicker } from '@/documents';
import { fillFromPlatformGoods, type GoodsMode, withBarcode } from '../../rules/goodsRecord';
import { BasicFields } from './BasicFields';
import { GoodsChoicePicker } from './GoodsChoicePicker';
import { GoodsPhotos } from './GoodsPhotos';
import type { ChoiceName } from './goodsChoices';
import type { Opening } from './loadGoods';
import { MoreFields } from './MoreFields';
import { lookUpPlatformBarcode } from './platformGoods';
import { UnitsGroup } from './UnitsGroup';
import type { GoodsChoiceLists } from './useChoiceLists';
import { useGoodsForm } from './useGoodsForm';
import { useSaveGoods } from './useSaveGoods';

interface Props extends Opening {
  mode: GoodsMode;
  /** 0 for goods that are new here. */
  goodsId: number;
  choices: GoodsChoiceLists;
  /** Opens an empty form for one more new goods. */
  onNext: () => void;
}

export function GoodsEditor({ mode, goodsId, choices, onNext, opened, priceTypes }: Props) {
  const form = useGoodsForm(opened);
  const { goods, change } = form;
  const { lists } = choices;
  // Both field groups set this one name, so at most one choice list is open at a time.
  const [choosing, setChoosing] = useState<ChoiceName>();
  // One value for the three sheets keeps two of them from being open together.
  const [open, setOpen] = useState<'scanner' | 'library' | 'supplier'>();
  const close = () => setOpen(undefined);
  const { submit, busy } = useSaveGoods(form, { mode, goodsId, priceTypes, onNext });

  // A copy counts as new here, so scanning, the library and the barcode lookup are offered for it
  // too.
  const isNew = mode !== 'edit';
  // Memoized so that the header gets the same element from render to render; without it every
  // typed letter would make a new one.
  const scanButton = useMemo(
    () =>
      isNew ? <IconButton icon={ScanBarcode} label="扫码" text onPress={() => setOpen('scanner')} /> : null,
    [isNew],
  );
  useHeader({ right: scanButton });
  useLeave({ hold: () => (open === 'scanner' ? 'silent' : null) });

  const shown = useShown();
  // Runs for each edit of the barcode text as well as for a scan. The form takes the barcode
  // first, and the lookup is not awaited, so typing is not held up by it. Stored goods skip the
  // lookup.
  const enterBarcode = (barcode: string) => {
    change(withBarcode(goods, barcode));
    if (isNew) void lookUpPlatformBarcode(form, barcode, shown);
  };
  // The object stays the same until the barcode changes, so other edits do not hand the library
  // picker new parameters. An empty barcode is passed as 0.
  const libraryFilter = useMemo(() => ({ barcode: goods.barcode || 0 }), [goods.barcode]);
  return (
    <FormPage button="完成" busy={busy} onPress={submit}>
      <BasicFields
        form={form}
        onBarcode={enterBarcode}
        onLibrary={isNew ? () => setOpen('library') : undefined}
        onChoose={setChoosing}
      />
      <Pointed problem={form.problemOf('companyGoodsUnitsList')}>
        <UnitsGroup form={form} goodsId={goodsId} priceTypes={priceTypes} unitNames={lists.unit ?? awaited} />
      </Pointed>
      <MoreFields
        form={form}
        brands={lists.brand ?? []}
        onChoose={setChoosing}
        onSupplier={() => setOpen('supplier')}
      />
      <GoodsPhotos form={form} />
      <Group>
        <CellField
          label="备注"
          placeholder="请输入备注"
          multiline
          maxLength={200}
          value={goods.note ?? ''}
          onChangeText={(note) => change({ note })}
        />
      </Group>

      {choosing && (
        <GoodsChoicePicker
          name={choosing}
          form={form}
          choices={choices}
          close={() => setChoosing(undefined)}
        />
      )}
      <Sheet visible={open !== undefined} height={1} onClose={close}>
        {open === 'scanner' ? (
          <BarcodeScanModal
            noSearch
            close={(barcode) => {
              // The sheet closes first in either case; a scan that was broken off brings no
              // barcode and leaves the form alone.
              close();
              if (barcode) enterBarcode(barcode);
            }}
          />
        ) : null}
        {open === 'library' ? (
          <SingleGoodsPicker
            type={15}
            params={libraryFilter}
            close={([found] = []) => {
              // Closing without a pick gives an empty list, so found is undefined and nothing is
              // filled. Otherwise fields outside the library's reach, such as the cost price, keep
              // what was typed.
              close();
              if (found) change(fillFromPlatformGoods(goods, found));
            }}
          />
        ) : null}
        {open === 'supplier' ? (
          <SupplierPicker
            close={([supplier] = []) => {
              // Id and name change together, because goodsSaveBody builds goodsSupplier from the
              // two.
              close();
              if (supplier) change({ supplierId: supplier.id, supplierName: supplier.name });
            }}
          />
        ) : null}
      </Sheet>
    </FormPage>
  );
}
