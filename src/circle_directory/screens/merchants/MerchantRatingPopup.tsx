/*
 * Lets the user rate a merchant in a sheet. The merchant's kind decides which criteria are shown
 * as stars and which problems are checked before saving. The rating lives in the form's fields and
 * is sent as a whole; success closes the sheet and then tells the caller.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useFields, useSubmit, useUnsavedForm } from '@/core/forms';
import { BottomBar, Button, Field, FieldScroll, FreezingView, Pointed, Sheet, space, toast } from '@/core/ui';
import { criteriaOf, type Rating, ratingProblems } from '../../rules/rating';
import { Stars } from './Stars';

interface Props {
  /** Of the published information. */
  id: number;
  kind?: number;
  onClose: () => void;
  onSaved: () => void;
}

/** Asks for stars and a word on a merchant. */
export const MerchantRatingPopup = (props: Props) => (
  <Sheet visible title="评价" onClose={props.onClose}>
    <RatingForm {...props} />
  </Sheet>
);

function RatingForm({ id, kind, onClose, onSaved }: Props) {
  // Kept in state so that the object stays the same from render to render: the check for unsaved
  // input below compares by identity.
  const [start] = useState<Rating>({ companyInfoId: id });
  const { values: rating, change, point, problemOf } = useFields(start);
  // The check gets the same `kind` as the stars below, so the problems found belong to the
  // criteria on show. `point` hands them to the fields, where `problemOf` picks them up.
  const { submit, busy } = useSubmit({
    checks: [() => point(ratingProblems(rating, kind))],
    send: (post) => post('/common/business/circle/eveluation/save', rating),
    on: {
      // Runs for the answer code 0. The sheet is closed before `onSaved`, so a caller that reloads
      // its list does so after asking for the close.
      0: () => {
        toast.success('评价成功！', 1000);
        onClose();
        onSaved();
      },
    },
  });
  // Compares references, not the single fields.
  useUnsavedForm(rating !== start);
  return (
    <FreezingView frozen={busy} style={styles.form}>
      <FieldScroll contentStyle={styles.fields}>
        {criteriaOf(kind).map(({ name, field }) => (
          <Pointed key={field} problem={problemOf(field)}>
            <Stars
              label={name}
              value={Number(rating[field] ?? 0)}
              onChange={(stars) => change({ [field]: stars })}
            />
          </Pointed>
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
    </FreezingView>
  );
}

const styles = StyleSheet.create({ form: { flexShrink: 1 }, fields: { gap: space.xs } });
