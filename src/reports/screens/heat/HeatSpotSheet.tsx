import CalendarDays from 'lucide-react-native/icons/calendar-days';
import CircleX from 'lucide-react-native/icons/circle-x';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSubmit } from '@/core/forms';
import { getProduceDate } from '@/core/getProduceDate';
import { CascadePicker } from '@/core/pickers';
import type { RegionNode } from '@/core/regions';
import {
  BottomBar,
  Button,
  Cell,
  DatePicker,
  Field,
  IconButton,
  RadioRow,
  Sheet,
  toast,
  useSheetGuard,
} from '@/core/ui';
import type { HeatSpot } from '../../contract';
import { emptyHeatSpot, heatSpotProblem } from '../../rules/heat/heatSpotForm';
import { sources } from './heatSpotFacts';

interface Props {
  spot: HeatSpot;
  onCreated: () => void;
  onClose: () => void;
}

const days = { startTime: '开始时间', endTime: '结束时间' } as const;
type Day = keyof typeof days;

/** Asks for which days and where a goods' sales shall be added up. */
export function HeatSpotSheet({ spot, onCreated, onClose }: Props) {
  const { goodsId, goodsName, startTime = '', endTime = '' } = spot;
  const [form, setForm] = useState({ ...emptyHeatSpot, startTime, endTime });
  const [picking, setPicking] = useState<Day | 'region'>();
  const { submit, busy } = useSubmit({
    checks: [() => heatSpotProblem(form)],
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
  const chooseRegion = (path?: RegionNode[]) => {
    setPicking(undefined);
    if (!path) return;
    const code = path.at(-1)?.value;
    setForm({
      ...form,
      code: code === undefined ? undefined : Number(code),
      codeName: path.map(({ label }) => label).join(''),
    });
  };
  const day = picking === 'region' ? undefined : picking;

  return (
    <Sheet
      visible
      title="创建热点地图"
      height={2 / 3}
      onClose={onClose}
      footer={
        <BottomBar>
          <Button kind="quiet" title="关闭" onPress={onClose} />
          <Button title="创建热点" busy={busy} onPress={submit} />
        </BottomBar>
      }
    >
      <KeptWhile busy={busy} />
      <ScrollView keyboardShouldPersistTaps="handled">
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
              value={form[name]}
              onChangeText={(text) =>
                setForm({ ...form, [name]: getProduceDate(text, '请输入年月日日期格式!', 'yyyy-MM-dd') })
              }
              right={{ icon: CalendarDays, label: `选择${days[name]}`, onPress: () => setPicking(name) }}
            />
          ))}
        </View>
        <Cell
          label="地区"
          value={form.codeName}
          placeholder="请选择"
          right={
            form.codeName ? (
              <IconButton icon={CircleX} label="清除地区" onPress={() => chooseRegion([])} />
            ) : undefined
          }
          onPress={() => setPicking('region')}
        />
      </ScrollView>
      <DatePicker
        visible={day !== undefined}
        title={day && days[day]}
        value={day && form[day]}
        onPick={(date) => day && setForm({ ...form, [day]: date })}
        onClose={() => setPicking(undefined)}
      />
      <CascadePicker<RegionNode>
        visible={picking === 'region'}
        title="地区"
        clear
        chooseData={form.code}
        close={chooseRegion}
      />
    </Sheet>
  );
}

/** The sheet stays while its request is out. */
function KeptWhile({ busy }: { busy: boolean }) {
  useSheetGuard(() => !busy);
  return null;
}

const styles = StyleSheet.create({ fields: { gap: 12, padding: 12 } });
