import { useEffect, useRef, useState } from 'react';
import { apiRequest } from '@/core/api';
import { useShown } from '@/core/nav';
import { CellField, confirm, toast } from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import { useMadeFrom } from '@/core/useMadeFrom';
import { hasEnded, type TerminalDisplayCheck, watermarkProblem } from '../../rules/checks/check';

export async function saveWatermark(id: number, watermark: string): Promise<boolean> {
  if (!watermark.trim()) {
    toast.fail('请填写水印字符！', 1000);
    return false;
  }
  const { code, msg = '' } = await apiRequest('/display/terminal/watermark/set', { id, watermark });
  if (code === 0) toast.success('水印设置成功！', 1000);
  else toast.fail(msg, 2000);
  return code === 0;
}

/** The text that the photos of a display will carry. */
export function useWatermark(check: TerminalDisplayCheck) {
  const [stored, setStored] = useMadeFrom(check.waterMark, (text = '') => text);
  const [typed, setText] = useState<string>();
  const text = typed ?? stored;
  const shown = useShown();
  const saving = useRef<{ text: string; done: Promise<boolean> } | undefined>(undefined);
  const save = (): Promise<boolean> => {
    if (saving.current?.text !== text) {
      const done = saveWatermark(check.id, text).then((isStored) => {
        if (isStored) {
          setStored(text);
          // From now on the field shows what the service has.
          setText((now) => (now === text ? undefined : now));
        }
        saving.current = undefined;
        return isStored;
      });
      saving.current = { text, done };
    }
    return saving.current.done;
  };
  const isChanged = text !== stored;
  const leave = useLatest(() => isChanged && text.trim() && save());
  useEffect(() => () => void leave.current(), []);
  return {
    text,
    setText,
    /** When the user leaves the field. */
    settle: () => isChanged && save(),
    /** Before a photo that shall carry it: false when the user rather waits until it can be saved, or has gone. */
    ready: async () => {
      const isStored = !isChanged || !text.trim() || (await save().finally(toast.blocking('水印保存中')));
      return (
        shown() && (isStored || confirm({ text: '新的水印还没有保存，仍用原来的水印拍照吗？', ok: '拍照' }))
      );
    },
  };
}

interface Props {
  check: TerminalDisplayCheck;
  watermark: ReturnType<typeof useWatermark>;
  /** How many photos are on their way with it. */
  unsent: number;
}

export function WatermarkField({ check, watermark, unsent }: Props) {
  const { text, setText, settle } = watermark;
  return (
    <CellField
      label="水印"
      placeholder="请输入水印"
      readOnly={hasEnded(check, new Date())}
      value={text}
      onChangeText={(typed) => {
        const problem = watermarkProblem(check, new Date(), unsent);
        if (problem) toast.fail(problem, 2000);
        else setText(typed);
      }}
      onBlur={() => void settle()}
    />
  );
}
