/*
 * Draws the form in which a merchant's information is published or edited, with its rows chosen by
 * kind from merchantForms, typeRows and typedRows. Most values live in useFields, but the address
 * has its own state in useAddress, and the two are joined for the checks, for the request and for
 * a takeover. Saving goes through merchantProblems before merchantBody builds what is sent. The
 * telephone field feeds usePublishedBefore, and a record chosen there goes to the parent together
 * with the current entries.
 */
import { View } from 'react-native';
import { gzTP, mdTP, wlTP } from '@/core/dictionaries';
import { type Fields, FormPage, useFields, useSubmit, useToList, useUnsavedForm } from '@/core/forms';
import { AddressRows, PhotoField, toFile, useAddress } from '@/core/pickers';
import { CellField, Group, NoteField, PickerCell, Pointed, space, toast } from '@/core/ui';
import { merchantKinds } from '../../rules/merchant';
import {
  type MerchantRecord,
  merchantBody,
  merchantForms,
  merchantProblems,
  type TypedField,
} from '../../rules/merchantForm';
import { criteriaOf } from '../../rules/rating';
import { Stars } from '../merchants/Stars';
import { CarrierOffer } from './CarrierOffer';
import { IndustryRow } from './IndustryRow';
import { usePublishedBefore } from './usePublishedBefore';

/**
 * The values must be numbers: merchantProblems compares the chosen group with the ids by strict
 * equality, so a text would count as nothing chosen.
 */
const groups = gzTP.map(({ id, name }) => ({ value: Number(id), label: name }));

/**
 * Types are offered as text, so a picked subType is '2' rather than 2, and code that compares it
 * converts it with Number first.
 */
const textsOf = (types: typeof mdTP) => types.map(({ id, name }) => ({ value: String(id), label: name }));

interface TypeRow {
  field: 'storeType' | 'subType';
  label: string;
  required?: true;
  options: ReturnType<typeof textsOf>;
}

/**
 * A kind without an entry gets no type row. The carrier's type is required because
 * merchantProblems refuses a carrier without one; a store may leave its type open.
 */
const typeRows: Partial<Record<number, TypeRow>> = {
  [merchantKinds.store]: { field: 'storeType', label: '门店类型', options: textsOf(mdTP) },
  [merchantKinds.carrier]: {
    field: 'subType',
    label: '物流类型',
    required: true,
    options: textsOf(wlTP),
  },
};

/**
 * The record covers all of TypedField, so a field added there does not compile until it has a
 * label here.
 */
const typedRows: Record<TypedField, { label: string; keyboard?: 'code' | 'size'; required?: true }> = {
  businessScope: { label: '经营范围' },
  brandStr: { label: '经营品牌' },
  demandGoods: { label: '产品需求' },
  vehicles: { label: '车辆数', keyboard: 'code' },
  workerSize: { label: '人员规模', keyboard: 'code' },
  turnover: { label: '年营业额', keyboard: 'size' },
  businessArea: { label: '经营面积', keyboard: 'size', required: true },
};

/** Descriptions are also written on the computer, and a phone cuts off what its field does not hold. */
const noteLength = 10_000;

interface Props {
  /** 0 for a new one. */
  id: number;
  kind: number;
  start: MerchantRecord;
  /** Another record was laid over the form, which is not saved yet. */
  taken: boolean;
  /** The user goes on with what another record tells of the merchant. */
  onTakeOver: (form: MerchantRecord, chosen: MerchantRecord) => void;
}

/** What is published about a merchant of any kind. */
export function MerchantForm({ id, kind, start, taken, onTakeOver }: Props) {
  const form = merchantForms[kind];
  const isCarrier = kind === merchantKinds.carrier;
  const fields = useFields<MerchantRecord>(start);
  const { values, change, field, point, problemOf } = fields;
  // On saving, merchantBody writes the place held here over the one in the values, so the
  // undefined set below is never what gets sent.
  const address = useAddress({
    start,
    here: true,
    // It keeps its own value: this only tells the form that the user has changed it.
    onChange: () => change({ address: undefined }),
  });
  const toList = useToList('商户信息列表', { returns: true });
  const { submit, busy } = useSubmit({
    checks: [() => point(merchantProblems(values, address, kind))],
    // For a new merchant the id 0 travels as publishId null; an id of 7 travels as 7.
    send: (post) =>
      post('/business/circle/merchant/publish/save', merchantBody(values, address, kind, id), id === 0),
    fallback: '保存失败!',
    // An unknown kind has no form, and these hooks run before the return further down, hence the
    // optional access. A factory's message is given 2000 ms, that of the others 1000.
    refuse: (words) => toast.fail(words, form?.refusedMs),
    on: {
      0: () => {
        toast.success('保存成功!', 1000);
        toList();
      },
    },
  });
  // Objects are compared by identity, not by content. After a takeover the values can still be the
  // very object the form started with, so only taken tells that there is something to save.
  useUnsavedForm(taken || values !== start);
  const publishedBefore = usePublishedBefore({
    id,
    kind,
    known: taken ? start.phone : undefined,
    busy,
    // Once the user has changed the address, the one in the values is undefined. The current place
    // is therefore laid over them, or a takeover would lose it.
    onTakeOver: (chosen) => onTakeOver({ ...values, ...address.body() }, chosen),
  });
  // A kind that merchantForms does not know draws nothing. The return has to stay below the hooks,
  // which React needs to run in the same order on each render.
  if (!form) return null;

  // The value comes after the spread so that it replaces the one from field. The number 0 shows as
  // an empty row, whereas a typed '0' is a non-empty text and stays visible.
  const typed = (names: readonly TypedField[]) =>
    names.map((name) => (
      <CellField
        key={name}
        {...typedRows[name]}
        placeholder={`请输入${typedRows[name].label}`}
        {...field(name)}
        // A stored 0 stands for nothing.
        value={values[name] ? String(values[name]) : ''}
      />
    ));
  // Removing the picture stores an empty object, so the url decides whether there is one to show.
  const pictures = values.gatePhotoImg?.url ? [values.gatePhotoImg] : [];
  const phone = field('phone');
  const type = typeRows[kind];
  return (
    <FormPage button="保存" busy={busy} onPress={submit}>
      <View style={{ gap: space.m }}>
        <Group divided>
          <CellField
            required
            label={form.title}
            placeholder={`请输入${form.title}`}
            {...field('name', 'contactor')}
          />
          {form.industry && (
            <IndustryRow
              list={values.industryTypeList}
              onChange={(list) => change({ industryTypeList: list })}
            />
          )}
          {type && (
            <Pointed problem={problemOf(type.field)}>
              <PickerCell
                label={type.label}
                required={type.required}
                options={type.options}
                value={values[type.field] ?? undefined}
                onPick={(chosen) => change({ [type.field]: chosen })}
              />
            </Pointed>
          )}
          <CellField required label="联系人" placeholder="请输入联系人" {...field('contactor', 'phone')} />
          <CellField
            required
            label="联系电话"
            keyboard="phone"
            placeholder="请输入联系电话"
            {...phone}
            onChangeText={(text) => {
              // This handler replaces the one spread in above, so it must pass the text on itself
              // or the form would never receive it.
              phone.onChangeText(text);
              // The new text is handed over directly, because values still holds the number from
              // before this keystroke.
              publishedBefore.typed(text);
            }}
            onFocus={() => publishedBefore.focused(values.phone)}
          />
          {typed(form.business)}
          <Pointed problem={problemOf('address')}>
            <AddressRows address={address} required regionRequired={false} />
          </Pointed>
          {typed(form.size)}
          {!isCarrier && (
            <PhotoField
              label="企业照片"
              removable
              asks={false}
              files={pictures}
              toFile={toFile}
              onChange={([file = {}]) => change({ gatePhotoImg: file })}
            />
          )}
          {typed(form.premises)}
        </Group>
        {isCarrier && <CarrierOffer fields={fields} />}
        <ScoreGroup kind={kind} fields={fields} />
        <Group>
          <Pointed problem={problemOf('concernedGroup')}>
            <PickerCell
              required
              label="是否关注"
              options={groups}
              value={values.concernedGroup}
              onPick={(concernedGroup) => change({ concernedGroup })}
            />
          </Pointed>
        </Group>
        <NoteField
          label="描述"
          placeholder={form.notes[0]}
          lines={3}
          maxLength={noteLength}
          value={values.note}
          onChange={(note) => change({ note })}
        />
        <NoteField
          label="备注"
          placeholder={form.notes[1]}
          lines={3}
          maxLength={noteLength}
          value={values.comment}
          onChange={(comment) => change({ comment })}
        />
      </View>
    </FormPage>
  );
}

/**
 * Each row of stars writes to the field at its criterion's place: the second one of a store, 店内环境,
 * changes item2Score, which for a factory means 成长潜力.
 */
function ScoreGroup({ kind, fields }: { kind: number; fields: Fields<MerchantRecord> }) {
  const { values, change } = fields;
  return (
    <Group inset>
      {criteriaOf(kind).map(({ name, field }) => {
        // The one of a carrier is his overall score.
        const own = kind === merchantKinds.carrier ? 'score' : field;
        // A missing score shows as 0 stars, and one stored as text is converted for display.
        return (
          <Stars
            key={name}
            required
            label={name}
            value={Number(values[own] ?? 0)}
            onChange={(stars) => change({ [own]: stars })}
          />
        );
      })}
    </Group>
  );
}
