import CalendarDays from 'lucide-react-native/icons/calendar-days';
import List from 'lucide-react-native/icons/list';
import LockKeyhole from 'lucide-react-native/icons/lock-keyhole';
import Phone from 'lucide-react-native/icons/phone';
import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { Cell } from '../Cell';
import { DatePicker } from '../choices/DatePicker';
import { CellField } from '../fields/CellField';
import { Field } from '../fields/Field';
import { FieldRow } from '../fields/FieldRow';
import { Group } from '../Group';
import { toast } from '../overlay/toast';

export function FieldStates() {
  const [price, setPrice] = useState('1.5');
  const [count, setCount] = useState('12');
  const [note, setNote] = useState('');
  const [made, setMade] = useState('2026-01-12');
  const [phone, setPhone] = useState('');
  const [password, setPassword] = useState('');
  const [cost, setCost] = useState('50');
  const [choosing, setChoosing] = useState(false);
  const countInput = useRef<TextInput>(null);
  return (
    <>
      <Group inset={8}>
        <FieldRow>
          <Field
            label="价格:"
            required
            keyboard="decimal"
            value={price}
            onChangeText={setPrice}
            unit="元/瓶"
            onUnitPress={() => toast.info('切换单位')}
            next={countInput}
          />
          <Field
            label="数量:"
            required
            keyboard="number"
            value={count}
            onChangeText={setCount}
            unit="箱"
            inputRef={countInput}
          />
          <Field
            label="备注:"
            value={note}
            onChangeText={setNote}
            right={{ icon: List, label: '选择备注', onPress: () => setNote('特价促销') }}
          />
          <Field label="价格:" required keyboard="decimal" unit="元/盒" error="请输入价格！" />
          <Field label="价格：" keyboard="decimal" value="0" readOnly />
          <Field
            label="生产日期："
            value={made}
            onPress={() => setChoosing(true)}
            right={{ icon: CalendarDays, label: '选择日期' }}
          />
        </FieldRow>
        <DatePicker visible={choosing} value={made} onPick={setMade} onClose={() => setChoosing(false)} />
      </Group>
      <Group divided>
        <Cell label="业务员" required value="周建平" onPress={() => toast.info('业务员')} />
        <Cell label="出库仓库" required placeholder="请选择" onPress={() => toast.info('出库仓库')} />
        <Cell label="单号" value="XS2603180042" note="只能查看" />
        <CellField label="使用费用" keyboard="decimal" value={cost} onChangeText={setCost} />
        <CellField label="客户名称" required value={note} onChangeText={setNote} />
        <CellField
          label="价格"
          keyboard="decimal"
          value={cost}
          onChangeText={setCost}
          unit="元/瓶"
          onUnitPress={() => toast.info('切换单位')}
        />
        <CellField label="结算方式" readOnly value="现结" />
        <CellField label="联系电话" keyboard="phone" error="请输入联系电话！" />
        <CellField label="所在地区" placeholder="请选择" onPress={() => toast.info('所在地区')} />
      </Group>
      <Group inset title="登录">
        <FieldRow columns={1}>
          <Field
            label="手机号"
            icon={Phone}
            keyboard="phone"
            placeholder="请输入手机号"
            value={phone}
            onChangeText={setPhone}
          />
          <Field
            label="密码"
            icon={LockKeyhole}
            keyboard="password"
            placeholder="请输入密码"
            value={password}
            onChangeText={setPassword}
          />
        </FieldRow>
      </Group>
    </>
  );
}
