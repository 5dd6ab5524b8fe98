import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { doubleTapMs } from '../useMeantTap';
import { useLayerCount } from './layers';

/**
 * Lies over what has just opened, or is back because what lay over it closed, and takes the second half of a double tap,
 * which was meant for what was there before.
 */
export function FirstTaps() {
  return <Shield key={useLayerCount()} />;
}

function Shield() {
  const [over, setOver] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setOver(false), doubleTapMs);
    return () => clearTimeout(timer);
  }, []);
  // Phones leave out a view that draws nothing, unless it says otherwise.
  return over ? <View testID="firstTaps" collapsable={false} style={StyleSheet.absoluteFill} /> : null;
}
