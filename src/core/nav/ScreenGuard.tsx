import { type NavigationAction, useNavigation, usePreventRemove } from '@react-navigation/native';
import { type ReactNode, useEffect } from 'react';
import { endStay, Leaving, useHolds } from '../ui';
import { steppedBy } from './steps';

const stepsBack = ['GO_BACK', 'POP', 'POP_TO_TOP'];

/** After a reload the browser's arrow no longer knows the screens before this one: it aims a reset at the whole stack. */
const isStepBack = ({ type, target }: NavigationAction) =>
  stepsBack.includes(type) || (type === 'RESET' && target !== undefined);

/**
 * Around every screen: its parts say through `useLeave` and `useHold` what a step back of the user does. Wherever the
 * client itself leads him, he goes.
 */
export function ScreenGuard({ children }: { children: ReactNode }) {
  const navigation = useNavigation();
  const { register, held, leave } = useHolds();
  usePreventRemove(held, ({ data: { action } }) => {
    const go = () => navigation.dispatch(action);
    if (steppedBy() === 'client' || !isStepBack(action)) go();
    else leave(go);
  });
  useEffect(() => navigation.addListener('focus', endStay), [navigation]);
  return <Leaving value={register}>{children}</Leaving>;
}
