import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { doubleTapMs } from '../useMeantTap';

/** Lies over what has just opened and takes the second half of a double tap, which was meant for what was there before. */
export function FirstTaps() {
  const [over, setOver] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setOver(false), doubleTapMs);
    return () => clearTimeout(timer);
  }, []);
  return over ? <View style={StyleSheet.absoluteFill} /> : null;
}
