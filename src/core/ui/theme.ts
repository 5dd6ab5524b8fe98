import type { TextStyle } from 'react-native';

export const colors = {
  ground: '#EBEFF2',
  group: '#FFFFFF',
  field: '#F1F4F6',
  line: '#DCE2E7',
  /** Between the rows of one group. */
  hairline: '#E8EDF0',
  /** Bottom edge of a field. */
  rule: '#808E99',
  ink: '#10202B',
  ink2: '#42515D',
  ink3: '#56646F',
  accent: '#0A5577',
  accentPressed: '#063F5A',
  accentTint: '#E2EEF4',
  in: '#0A5F36',
  inTint: '#E1F1E8',
  out: '#A81C1C',
  outTint: '#FBE8E6',
  warn: '#734600',
  warnTint: '#FFF0D2',
  warnLine: '#E9CF97',
  neutralTint: '#E7ECEF',
  disabled: '#E3E8EC',
  white: '#FFFFFF',
  black: '#000000',
  scrim: 'rgba(10,22,30,0.5)',
  toast: '#16242E',
  onDarkFail: '#FFB4A8',
  onDarkDone: '#7FD8A4',
  boxEdge: '#6B7882',
  boxDisabled: '#DDE3E7',
  boxDisabledEdge: '#A9B4BC',
  switchOff: '#7E8B95',
  switchOnDisabled: '#9DBBCA',
  switchOffDisabled: '#C3CBD1',
  carouselDot: '#7FB0C7',
} as const;

export type Color = keyof typeof colors;

export const space = { xs: 4, s: 6, m: 8, l: 12, xl: 16 } as const;

export const radius = { chip: 4, field: 5, button: 8, group: 8, tile: 10, sheet: 12 } as const;

/** The smallest side of anything that can be tapped. */
export const touch = 44;

/** Text follows the system's size up to this factor. */
export const maxFontScale = 1.3;

/** From this factor on, fewer things stand side by side. */
export const largeFont = 1.15;

/** Amounts shrink to this part of their usual size before they are cut. */
export const smallestFit = 0.8;

const lineHeights = { 12: 16, 14: 20, 15: 22, 16: 22, 17: 24, 20: 26, 24: 30, 28: 34 } as const;

export type TextSize = keyof typeof lineHeights;

/** Size, line height and tabular digits of a text. */
export function text(size: TextSize): TextStyle {
  return {
    fontSize: size,
    lineHeight: lineHeights[size],
    fontVariant: ['tabular-nums'],
    includeFontPadding: false,
  };
}
