import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSubmit, useUnsavedSheet } from '@/core/forms';
import { openRoute } from '@/core/nav';
import type { RecordAction } from '@/core/records';
import { BottomBar, Button, Field, FieldScroll, openSheet, Sheet, space, toast } from '@/core/ui';
import { criteriaOf, type Rating, ratingProblem } from '../../rules/rating';
import { Stars } from './Stars';

interface Props {
  /** Of the published information. */
  id: number;
  kind?: number;
  onClose: () => void;
  onSaved: () => void;
}

function RatingForm({ id, kind, onClose, onSaved }: Props) {
  const [rating, setRating] = useState<Rating>({ companyInfoId: id });
  const change = (changes: Partial<Rating>) => setRating((old) => ({ ...old, ...changes }));
  const { submit, busy } = useSubmit({
    checks: [() => ratingProblem(rating, kind)],
    send: (post) => post('/common/business/circle/eveluation/save', rating),
    on: {
      0: () => {
        toast.success('评价成功！', 1000);
        onClose();
        onSaved();
      },
    },
  });
  useUnsavedSheet(Object.keys(rating).length > 1, busy);
  return (
    <View style={styles.form}>
      <FieldScroll contentStyle={styles.fields}>
        {criteriaOf(kind).map(({ name, field }) => (
          <Stars
            key={field}
            label={name}
            value={Number(rating[field] ?? 0)}
            onChange={(stars) => change({ [field]: stars })}
          />
        ))}
        <Field
          label="评价内容"
          placeholder="请输入"
          multiline
          lines={4}
          value={rating.comment ?? ''}
          onChangeText={(comment) => change({ comment })}
        />
      </FieldScroll>
      <BottomBar>
        <Button kind="quiet" title="取消" onPress={onClose} />
        <Button title="保存" busy={busy} onPress={submit} />
      </BottomBar>
    </View>
  );
}

/** Asks for stars and a word on a merchant. */
export function rateMerchant(id: number, kind: number | undefined, onSaved: () => void): void {
  openSheet((close) => (
    <Sheet visible title="评价" onClose={close}>
      <RatingForm id={id} kind={kind} onClose={close} onSaved={onSaved} />
    </Sheet>
  ));
}

export const showRatings = (id: number) =>
  openRoute('商圈模块', { screen: '商户评价信息', params: { key: id } });

/** What lists of merchants offer for a row. */
export const ratingActions = (
  { companyInfoId, type }: { companyInfoId: number; type?: number },
  onSaved: () => void,
): RecordAction[] => [
  { text: '评价', run: () => rateMerchant(companyInfoId, type, onSaved) },
  { text: '查看评价', run: () => showRatings(companyInfoId) },
];

const styles = StyleSheet.create({ form: { flexShrink: 1 }, fields: { gap: space.xs } });
