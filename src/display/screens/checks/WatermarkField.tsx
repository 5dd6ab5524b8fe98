import { useEffect, useRef } from 'react';
import { apiRequest } from '@/core/api';
import { CellField, toast } from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import { useMadeFrom } from '@/core/useMadeFrom';
import { type DisplayCheck, hasEnded, watermarkProblem } from '../../rules/checks/check';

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

/** The text that the photos of a display will carry; saved when the user leaves the field or the screen. */
export function WatermarkField({ check }: { check: DisplayCheck }) {
  const [text, setText] = useMadeFrom(check.waterMark, (stored = '') => stored);
  const saved = useRef(check.waterMark ?? '');
  const save = async (leaving = false) => {
    const before = saved.current;
    if (text === before || (leaving && !text.trim())) return;
    saved.current = text;
    if (!(await saveWatermark(check.id, text))) saved.current = before;
  };
  const latest = useLatest(save);
  useEffect(() => () => void latest.current(true), []);
  return (
    <CellField
      label="水印"
      placeholder="请输入水印"
      readOnly={hasEnded(check, new Date())}
      value={text}
      onChangeText={(typed) => {
        const problem = watermarkProblem(check, new Date());
        if (problem) toast.fail(problem, 2000);
        else setText(typed);
      }}
      onBlur={() => void latest.current()}
    />
  );
}
