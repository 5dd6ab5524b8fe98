import { DefaultTheme, type Theme } from '@react-navigation/native';
import { colors } from '@/core/ui';

export const navigationTheme: Theme = {
  ...DefaultTheme,
  colors: { ...DefaultTheme.colors, primary: colors.accent, background: colors.ground, text: colors.ink },
};
