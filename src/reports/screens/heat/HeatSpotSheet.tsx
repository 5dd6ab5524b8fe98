import CalendarDays from 'lucide-react-native/icons/calendar-days';
import CircleX from 'lucide-react-native/icons/circle-x';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormPage, useFields, useSubmit, useUnsavedForm } from '@/core/forms';
import { getProduceDate } from '@/core/getProduceDate';
import { CascadePicker } from '@/core/pickers';
import type { RegionNode } from '@/core/regions';
import { Cell, DatePicker, Field, Group, IconButton, RadioRow, Sheet, toast } from '@/core/ui';
import type { ProductHeatSpot } from '../../contract';
import { emptyHeatSpot, heatSpotProblems } from '../../rules/heat/heatSpotForm';
import { sources } from './heatSpotFacts';

interface Props {
  spot: ProductHeatSpot;
  onCreated: () => void;
  onClose: () => void;
}

const days = { startTime: '开始时间', endTime: '结束时间' } as const;
type Day = keyof typeof days;

/** Asks for which days and where a goods' sales shall be added up. */
export function HeatSpotSheet(props: Props) {
  const { onClose } = props;
  return (
    <Sheet visible title="创建热点地图" height={2 / 3} cross onClose={onClose}>
      <HeatSpotForm {...props} />
    </Sheet>
  );
}

function HeatSpotForm({ spot, onCreated, onClose }: Props) {
  const { goodsId, goodsName } = spot;
  const { values: form, change, field, point } = useFields(emptyHeatSpot);
  const [picking, setPicking] = useState<Day | 'region'>();
  const { submit, busy } = useSubmit({
    checks: [() => point(heatSpotProblems(form))],
    checkMs: 1000,
    send: (post) =>
      post('/product/hot/spot/generate/automatic', {
        code: form.code,
        endTime: form.endTime,
        goodsId,
        startTime: form.startTime,
      }),
    on: {
      0: () => {
        toast.success('创建成功！');
        onCreated();
        onClose();
      },
    },
  });
  useUnsavedForm(form !== emptyHeatSpot);
  const chooseRegion = (path?: RegionNode[]) => {
    setPicking(undefined);
    if (!path) return;
    change({ code: path.at(-1)?.value, codeName: path.map(({ label }) => label).join('') });
  };
  const day = picking === 'region' ? undefined : picking;

  return (
    <FormPage button="创建热点" busy={busy} onPress={submit}>
      <Group divided>
        <Cell label="商品：" value={goodsName} />
        <RadioRow
          label="数据来源"
          options={[{ value: 0, label: sources[0] ?? '' }]}
          value={0}
          onChange={() => {}}
        />
        <View style={styles.fields}>
          {(Object.keys(days) as Day[]).map((name) => (
            <Field
              key={name}
              required
              label={days[name]}
              placeholder="请输入"
              keyboard="date"
              {...field(name)}
              onChangeText={(text) =>
                change({ [name]: getProduceDate(text, '请输入年月日日期格式!', 'yyyy-MM-dd') })
              }
              right={{ icon: CalendarDays, label: `选择${days[name]}`, onPress: () => setPicking(name) }}
            />
          ))}
        </View>
        <View style={styles.region}>
          <View style={styles.fill}>
            <Cell
              label="地区"
              value={form.codeName}
              placeholder="请选择"
              onPress={() => setPicking('region')}
            />
          </View>
          {form.codeName ? (
            <IconButton icon={CircleX} label="清除地区" color="ink2" onPress={() => chooseRegion([])} />
          ) : null}
        </View>
      </Group>
      <DatePicker
        visible={day !== undefined}
        title={day && days[day]}
        value={day && form[day]}
        onPick={(date) => day && change({ [day]: date })}
        onClose={() => setPicking(undefined)}
      />
      <CascadePicker<RegionNode>
        visible={picking === 'region'}
        title="地区"
        clear
        chooseData={form.code}
        close={chooseRegion}
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  fields: { gap: 12, padding: 12 },
  region: { flexDirection: 'row', alignItems: 'center' },
  fill: { flex: 1 },
});
