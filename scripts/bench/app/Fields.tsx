import { useState } from 'react';
import { Button, Field, Page } from '@/core/ui';

/** So many that they take about as long to draw as the delivery entry: against less, every machine gives another ratio. */
const empty: readonly string[] = Array.from({ length: 1000 }, () => '');

function PlainFields() {
  const [texts, setTexts] = useState(empty);
  return texts.map((text, index) => (
    <Field
      key={index}
      label={`第${index + 1}项：`}
      value={text}
      onChangeText={(typed) =>
        setTexts((old) => old.map((other, place) => (place === index ? typed : other)))
      }
    />
  ));
}

/** The plainest screen to type on, to hold others against. */
export default function Fields() {
  const [open, setOpen] = useState(false);
  return (
    <Page footer={<Button title={open ? '返回' : '打开'} onPress={() => setOpen(!open)} />}>
      {open && <PlainFields />}
    </Page>
  );
}
