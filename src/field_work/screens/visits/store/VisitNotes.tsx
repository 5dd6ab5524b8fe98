import { Facts, Group, NoteField } from '@/core/ui';

interface Props {
  /** From the visit before: what its salesman noted, and what his manager said to it. */
  last?: { note?: string | null; commentText?: string | null };
  note: string;
  onChange: (note: string) => void;
}

/** What was written about the last visit to this store, and the note of the one in progress. */
export function VisitNotes({ last: { note: lastNote, commentText } = {}, note, onChange }: Props) {
  return (
    <>
      {commentText || lastNote ? (
        <Group inset>
          <Facts
            lines={[[!!commentText && ['上次批注：', commentText]], [!!lastNote && ['上次备注：', lastNote]]]}
          />
        </Group>
      ) : null}
      <NoteField value={note} placeholder="输入备注" lines={5} onChange={onChange} />
    </>
  );
}
