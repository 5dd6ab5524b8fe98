import { createContext, type ReactNode, type RefObject, useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useStay } from './leaving';
import { useUntouchable } from './useUntouchable';

/** True where nothing can be pressed just now: the buttons look so. */
export const Frozen = createContext(false);

interface Props {
  /** True while what it holds is being saved: then nothing in it can be changed, and its user stays. */
  frozen: boolean;
  part?: RefObject<View | null>;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

export function FreezingView({ frozen, part, style, children }: Props) {
  const own = useRef<View>(null);
  const view = part ?? own;
  const held = useUntouchable(view, frozen);
  useStay(frozen);
  return (
    <View ref={view} {...held} collapsable={false} style={style}>
      <Frozen value={frozen}>{children}</Frozen>
    </View>
  );
}
