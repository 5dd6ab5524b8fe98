import CircleMinus from 'lucide-react-native/icons/circle-minus';
import CirclePlus from 'lucide-react-native/icons/circle-plus';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { apiRequest } from '@/core/api';
import { carrierTypes, wlTP } from '@/core/dictionaries';
import {
  type Fields,
  FormPage,
  StoredOrNew,
  useFields,
  useSubmit,
  useToList,
  useUnsavedForm,
} from '@/core/forms';
import { useHeader, useRouteParams } from '@/core/nav';
import { AddressRows, AreaCell, PhotoField, toFile, useAddress } from '@/core/pickers';
import { CellField, Group, IconButton, NoteField, PickerCell, Pointed, Switch, toast } from '@/core/ui';
import {
  type Area,
  type CompanyForm,
  companyBody,
  companyProblems,
  type LogisticsCompany,
  noArea,
  openedCompany,
} from '../../rules/logisticsCompany';

const types = wlTP.map(({ id, name }) => ({ value: Number(id), label: name }));

const load = (id: number) => apiRequest('/logistics/company/detail', { id });

export default function LogisticsCompanyEntryScreen() {
  const { id = 0 } = useRouteParams<'新增物流'>();
  useHeader({ title: id > 0 ? '修改物流公司' : '新增物流公司' });
  return (
    <StoredOrNew id={id} load={load}>
      {(stored) => <CompanyEntry id={id} stored={stored} />}
    </StoredOrNew>
  );
}

function CompanyEntry({ id, stored }: { id: number; stored?: LogisticsCompany }) {
  const [start] = useState(() => openedCompany(stored));
  const fields = useFields(start);
  const { values, change, field, problemOf } = fields;
  const address = useAddress({
    start: stored?.logisticsCompany ?? {},
    // It keeps its own value: this only tells the form that the user has changed it.
    onChange: () => change({}),
  });
  const regionProblem = address.ids[0] ? undefined : problemOf('region');
  const textProblem = address.text ? undefined : problemOf('address');
  const toList = useToList('物流公司');
  const { submit, busy } = useSubmit({
    checks: [
      () => {
        const problems = companyProblems(values, address);
        fields.point(problems);
        return problems.at(-1)?.text;
      },
    ],
    send: (post) => post('/logistics/company/save', companyBody(values, address, id), id === 0),
    on: {
      0: () => {
        toast.success('保存成功', 1000);
        toList();
      },
    },
  });
  useUnsavedForm(values !== start);
  return (
    <FormPage button="完成" busy={busy} onPress={submit}>
      <Group divided>
        <CellField required label="物流名称" placeholder="输入物流名称" {...field('name', 'contactor')} />
        <CellField required label="联系人" placeholder="输入联系人" {...field('contactor', 'phone')} />
        <CellField
          required
          label="联系电话"
          keyboard="phone"
          placeholder="输入联系电话"
          {...field('phone')}
        />
        <Pointed problem={regionProblem ?? textProblem}>
          <AddressRows address={address} required />
        </Pointed>
        <Pointed problem={problemOf('type')}>
          <PickerCell
            required
            label="物流类型："
            options={types}
            value={values.type}
            onPick={(type) => change({ type })}
          />
        </Pointed>
      </Group>
      {values.type ? <OfferRows fields={fields} /> : null}
      <NoteField value={values.note} placeholder="输入备注" onChange={(note) => change({ note })} />
    </FormPage>
  );
}

/** What a company of the chosen type offers. */
function OfferRows({ fields: { values, change, field } }: { fields: Fields<CompanyForm> }) {
  const { type, start, end, area, areas, twoWay, collect, licence, photo } = values;
  const setArea = (index: number, next: Area) =>
    change({ areas: areas.map((old, place) => (place === index ? next : old)) });
  return (
    <Group divided>
      {type === carrierTypes.line && (
        <>
          <AreaCell label="起点" area={start} onChange={(next) => change({ start: next })} />
          <AreaCell label="终点" area={end} onChange={(next) => change({ end: next })} />
          <Switch row label="是否往返" value={twoWay} onChange={(next) => change({ twoWay: next })} />
        </>
      )}
      {type === carrierTypes.vehicle && (
        <>
          <PhotoField
            label="行驶证："
            type={2}
            removable
            files={licence}
            toFile={toFile}
            onChange={(files) => change({ licence: files })}
          />
          <CellField label="车牌号" placeholder="输入车牌号" {...field('plate')} />
        </>
      )}
      {type === carrierTypes.warehouse && (
        <AreaCell label="业务区域：" area={area} onChange={(next) => change({ area: next })} />
      )}
      {type === carrierTypes.full &&
        areas.map((one, index) => (
          <View key={index} style={styles.row}>
            <View style={styles.area}>
              <AreaCell label="业务区域" area={one} onChange={(next) => setArea(index, next)} />
            </View>
            {index === 0 ? (
              <IconButton
                icon={CirclePlus}
                label="添加业务区域"
                color="accent"
                onPress={() => change({ areas: [...areas, noArea] })}
              />
            ) : (
              <IconButton
                icon={CircleMinus}
                label={`删除业务区域${index + 1}`}
                color="ink2"
                onPress={() => change({ areas: areas.filter((_, place) => place !== index) })}
              />
            )}
          </View>
        ))}
      {(type === carrierTypes.warehouse || type === carrierTypes.full) && (
        <PhotoField
          label="企业照片："
          type={2}
          removable
          files={photo}
          toFile={toFile}
          onChange={(files) => change({ photo: files })}
        />
      )}
      <Switch row label="代收款" value={collect} onChange={(next) => change({ collect: next })} />
    </Group>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  area: { flex: 1 },
});
