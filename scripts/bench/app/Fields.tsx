import { useState } from 'react';
import { Button, Field, Page } from '@/core/ui';

/** As many as the delivery entry draws of a long document before the user scrolls. */
const empty: readonly string[] = Array.from({ length: 40 }, () => '');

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
