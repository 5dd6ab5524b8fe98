import type { LucideIcon } from 'lucide-react-native';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronsUpDown from 'lucide-react-native/icons/chevrons-up-down';
import Eye from 'lucide-react-native/icons/eye';
import EyeOff from 'lucide-react-native/icons/eye-off';
import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { flexFrom } from '../flexFrom';
import { Txt } from '../Txt';
import { colors, touch } from '../theme';
import { FieldInput, type FieldInputProps, isNumber, isPassword } from './FieldInput';
import { neededWidth } from './useNumberFit';

interface RightEnd {
  icon: LucideIcon;
  label: string;
  /** Grey: it does not belong to the value. */
  quiet?: boolean;
  /** Without it the icon is a picture only. */
  onPress?: () => void;
}

export interface FieldValueProps extends FieldInputProps {
  unit?: string;
  onUnitPress?: () => void;
  readOnly?: boolean;
  right?: RightEnd;
  /** Turns the field into a chooser: nothing is typed, a tap opens what you open. */
  onPress?: () => void;
  /** Higher, with larger numbers: the few fields of a sheet. */
  large?: boolean;
  /** Whether a password is masked, where one eye serves several fields. Without `onSecret` the field has no eye. */
  secret?: boolean;
  onSecret?: (secret: boolean) => void;
}

interface Props extends FieldValueProps {
  align?: 'left' | 'right';
  /** A chosen text stays on one line. */
  single?: boolean;
  /** How far above the value its buttons can be tapped; the rest of a thumb's width lies below. */
  reach: number;
}

/** What a field holds: the typed, chosen or fixed value, its unit and the icon at its right end. */
export function FieldValue(props: Props) {
  const { label, value = '', keyboard, readOnly, unit, onUnitPress, onPress, reach } = props;
  const [own, setOwn] = useState(isPassword(keyboard));
  const secret = props.secret ?? own;
  const setSecret = props.secret === undefined ? setOwn : props.onSecret;
  const unitEnd = unit ? (
    <End label={`${label} 单位 ${unit}`} reach={reach} onPress={onUnitPress}>
      <Unit text={unit} />
      {onUnitPress && <ChevronsUpDown size={16} strokeWidth={2.2} color={colors.accent} />}
    </End>
  ) : null;
  if (readOnly) {
    const number = isNumber(keyboard);
    return (
      <>
        <Txt
          size={number ? 17 : 15}
          bold={number}
          fit={number}
          align={props.align}
          style={[styles.value, number && flexFrom(neededWidth(value))]}
        >
          {value}
        </Txt>
        {unitEnd}
      </>
    );
  }
  const reveal: RightEnd = {
    icon: secret ? EyeOff : Eye,
    label: secret ? '显示密码' : '隐藏密码',
    quiet: secret,
    onPress: () => setSecret?.(!secret),
  };
  const usual = isPassword(keyboard) ? setSecret && reveal : onPress && { icon: ChevronDown, label: '' };
  const { icon: Icon, quiet, ...right } = props.right ?? usual ?? {};
  return (
    <>
      {onPress ? <Chosen {...props} onPress={onPress} /> : <FieldInput {...props} secret={secret} />}
      {unitEnd}
      {Icon && (
        <End {...right} reach={reach}>
          <Icon
            size={props.large ? 20 : 16}
            strokeWidth={props.large ? 2 : 2.2}
            color={quiet ? colors.ink3 : colors.accent}
          />
        </End>
      )}
    </>
  );
}

function Unit({ text }: { text: string }) {
  return (
    <Txt size={14} color="ink2">
      {text}
    </Txt>
  );
}

function Chosen({
  label,
  value,
  placeholder = '请选择',
  single,
  onPress,
}: Pick<Props, 'label' | 'value' | 'placeholder' | 'single' | 'onPress'>) {
  const shown = value || placeholder;
  return (
    <Pressable role="button" aria-label={`${label} ${shown}`} onPress={onPress} style={styles.value}>
      <Txt color={value ? 'ink' : 'ink3'} fit={single}>
        {shown}
      </Txt>
    </Pressable>
  );
}

interface EndProps {
  label?: string;
  reach: number;
  onPress?: () => void;
  children: ReactNode;
}

const iconHeight = 16;

/** Reaches over the caption, the box's edges and the end of the text, so that the thumb finds it. */
function End({ label, reach, onPress, children }: EndProps) {
  if (!onPress) return children;
  const below = touch - iconHeight - reach;
  return (
    <Pressable
      role="button"
      aria-label={label}
      onPress={onPress}
      style={[
        styles.press,
        { paddingTop: reach, marginTop: -reach, paddingBottom: below, marginBottom: -below },
      ]}
    >
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  value: { flex: 1, minWidth: 0 },
  press: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 3,
    minWidth: touch,
    paddingHorizontal: 8,
    marginHorizontal: -8,
  },
});
