import { type ComponentProps, useEffect, useState } from 'react';
import { Button } from '@/core/ui';

interface Props {
  title: string;
  /** Of two buttons that save, the first one is quiet. */
  kind?: ComponentProps<typeof Button>['kind'];
  busy?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/** A thumb that walked through the goods with 确定 rests on this very place: one tap too many must not save. */
const restingThumb = 500;

export function SaveButton(props: Props) {
  const [ready, setReady] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setReady(true), restingThumb);
    return () => clearTimeout(timer);
  }, []);
  return <Button {...props} resting={!ready} />;
}
