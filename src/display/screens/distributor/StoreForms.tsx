import CircleMinus from 'lucide-react-native/icons/circle-minus';
import CirclePlus from 'lucide-react-native/icons/circle-plus';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { awaited } from '@/core/choices';
import type { Problem } from '@/core/problem';
import {
  alertBox,
  Cell,
  Field,
  Group,
  IconButton,
  PickerCell,
  Pointed,
  space,
  useAddedInView,
} from '@/core/ui';
import {
  type EntryForm,
  type EntryStore,
  isIncomplete,
  isPricedBy,
  newForm,
  typedForm,
} from '../../rules/distributor/entry';
import type { DisplayActivity } from '../../rules/programme';
import { UnitCountField } from '../units/UnitCountField';

interface Props {
  store: EntryStore;
  activity: DisplayActivity | undefined;
  /** Another programme was chosen, and is on its way. */
  awaitsActivity: boolean;
  problemOf: (key: string) => Problem | undefined;
  onChange: (store: EntryStore) => void;
  onRemove: (key: string) => void;
}

/** One store of an application with the displays that it will show. Drawn again only when it changes itself. */
export const StoreForms = memo(function StoreForms(props: Props) {
  const { store, activity, awaitsActivity, problemOf, onChange, onRemove } = props;
  const { salesroom, address, area, forms } = store;
  const last = useAddedInView(forms);
  const styleOptions = (activity?.displayStyles ?? []).map(({ displayTypeId, displayTypeName }) => ({
    value: displayTypeId,
    label: displayTypeName,
  }));
  const replace = (next: EntryForm) =>
    onChange({ ...store, forms: forms.map((form) => (form.key === next.key ? next : form)) });
  const pickType = (form: EntryForm, displayTypeId: number) => {
    const next = typedForm(form, displayTypeId, activity, area);
    if (next.price === undefined) alertBox({ title: '警告', text: '没找到陈列费用，您可能无法保存!' });
    replace(next);
  };
  return (
    <Group
      divided
      title={salesroom}
      right={
        <>
          <IconButton
            icon={CircleMinus}
            label={`删除门店 ${salesroom}`}
            color="out"
            onPress={() => onRemove(store.key)}
          />
          <IconButton
            icon={CirclePlus}
            label={`添加陈列形式 ${salesroom}`}
            color="accent"
            onPress={() => onChange({ ...store, forms: [...forms, newForm()] })}
          />
        </>
      }
    >
      <Cell label="地址" value={address} note={area === undefined ? '没有面积' : `面积${area}`} />
      {forms.map((form) => (
        <View key={form.key} ref={form === forms.at(-1) ? last : undefined} collapsable={false}>
          <Pointed problem={isIncomplete(form) ? problemOf(form.key) : undefined}>
            <PickerCell
              label="陈列形式"
              options={awaitsActivity ? awaited : styleOptions}
              value={isPricedBy(activity, form, area) ? form.displayTypeId : undefined}
              name={form.displayTypeName}
              onPick={(displayTypeId) => pickType(form, displayTypeId)}
            />
            <View style={styles.row}>
              <View style={styles.field}>
                <Field readOnly keyboard="decimal" label="陈列费用" value={String(form.price ?? '')} />
              </View>
              <View style={styles.field}>
                <UnitCountField
                  placeholder="0"
                  value={form.displayNumber}
                  onChange={(displayNumber) => replace({ ...form, displayNumber })}
                />
              </View>
              <IconButton
                icon={CircleMinus}
                label="删除陈列形式"
                color="out"
                onPress={() => onChange({ ...store, forms: forms.filter(({ key }) => key !== form.key) })}
              />
            </View>
          </Pointed>
        </View>
      ))}
    </Group>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingLeft: space.l,
    paddingBottom: space.m,
  },
  field: { flex: 1 },
});
