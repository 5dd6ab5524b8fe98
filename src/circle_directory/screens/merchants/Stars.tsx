/*
 * Draws a labelled row of five stars, either to choose from or to read. `onChange` decides between
 * the two: with it each star is a larger, pressable radio button, without it the row is a single
 * image to screen readers.
 */
import Star from 'lucide-react-native/icons/star';
import { Pressable, StyleSheet, View } from 'react-native';
import { Caption, colors, space, touch } from '@/core/ui';

interface Props {
  label: string;
  required?: boolean;
  /** 0 to 5. */
  value: number;
  /** Without it the stars are for reading only. */
  onChange?: (value: number) => void;
}

/**
 * The choices begin at 1, so a user can change a rating but not set it back to 0.
 */
const steps = [1, 2, 3, 4, 5];

export function Stars({ label, required, value, onChange }: Props) {
  // A star is filled only when the value reaches its step: 3.6 fills three stars, not four. The
  // spoken label for reading still gives the exact 3.6.
  const star = (step: number) => (
    <Star
      key={step}
      size={onChange ? 26 : 18}
      color={step <= value ? colors.warn : colors.ink3}
      fill={step <= value ? colors.warn : colors.group}
    />
  );
  return (
    <View style={styles.row}>
      <View style={styles.label}>
        <Caption text={`${label}:`} required={required} size={14} />
      </View>
      {onChange ? (
        steps.map((step) => (
          <Pressable
            key={step}
            role="radio"
            aria-label={`${label} ${step}星`}
            aria-checked={step === value}
            onPress={() => onChange(step)}
            style={styles.choice}
          >
            {star(step)}
          </Pressable>
        ))
      ) : (
        <View role="img" aria-label={`${value}星`} style={styles.shown}>
          {steps.map(star)}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  label: { minWidth: 72 },
  choice: { flexShrink: 1, width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
  shown: { flexDirection: 'row', gap: 2 },
});
