import type { LucideIcon } from 'lucide-react-native';
import { Pressable, StyleSheet, View } from 'react-native';
import { Caption } from '../Caption';
import { useWrongInView } from '../pageScroll';
import { Txt } from '../Txt';
import { colors } from '../theme';
import { FieldValue, type FieldValueProps } from './FieldValue';
import { fieldStyles } from './fieldStyles';
import { useFieldFocus } from './useFieldFocus';

export interface FieldProps extends FieldValueProps {
  /** Keeps the caption's room without drawing it: the second unit of a quantity. */
  bare?: boolean;
  /** Takes the caption's place: one tall line, as at the sign-in. */
  icon?: LucideIcon;
  required?: boolean;
  error?: string;
}

/** The height of the caption, over which the buttons of the value can be tapped. */
const captionHeight = 20;

/** A box with its caption above the value. A tap anywhere in it starts typing. */
export function Field(props: FieldProps) {
  const { label, bare, icon: Icon, large, required, error, readOnly, onPress, onUnitPress } = props;
  const { value, multiline, maxLength } = props;
  const { focused, focus, bind } = useFieldFocus(props);
  const row = useWrongInView(error);
  return (
    <View ref={row} collapsable={false}>
      <Pressable
        accessible={false}
        tabIndex={-1}
        // Screen readers would take its unit for disabled too.
        disabled={readOnly && !onUnitPress}
        onPress={onPress ?? focus}
        style={[
          fieldStyles.box,
          styles.box,
          large && styles.large,
          readOnly && fieldStyles.readOnly,
          !!error && fieldStyles.wrong,
          focused && !Icon && fieldStyles.focused,
          Icon && styles.tall,
          Icon && focused && styles.tallFocused,
        ]}
      >
        {Icon ? (
          <Icon size={20} color={focused ? colors.accent : colors.ink3} />
        ) : (
          <View style={[styles.caption, bare && styles.bare]} aria-hidden={!readOnly}>
            <Caption text={label} required={required} size={12} />
            {multiline && maxLength && !readOnly ? (
              <Txt size={12} color="ink3">{`${value?.length ?? 0}/${maxLength}`}</Txt>
            ) : null}
          </View>
        )}
        <View style={[styles.line, Icon && styles.fill]}>
          <FieldValue {...props} {...bind} single large={large || !!Icon} reach={captionHeight} />
        </View>
      </Pressable>
      {error ? (
        <Txt size={12} color="out" role="alert" style={styles.error}>
          {error}
        </Txt>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { minHeight: 46 },
  large: { minHeight: 52 },
  tall: { minHeight: 54, flexDirection: 'row', alignItems: 'center', gap: 12, paddingLeft: 14 },
  tallFocused: { borderBottomWidth: 2, borderColor: colors.accent, paddingBottom: 2 },
  caption: { flexDirection: 'row', justifyContent: 'space-between', pointerEvents: 'none' },
  bare: { opacity: 0 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 3, minHeight: 22 },
  fill: { flex: 1 },
  error: { paddingHorizontal: 8, marginTop: 2 },
});
