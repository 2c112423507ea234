import { type ReactNode, useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useReducedMotion, withTiming } from 'react-native-reanimated';
import { Press } from '#/components/buttons/Press';
import { type ChipOption, Chips } from '#/components/choices/Chips';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { testIds } from '#/services/names/testIds';
import { strings } from '#/services/texts';

type Id = NonNullable<ChipOption['id']>;

/** Taps on one option that follow each other at once count as one. */
function useSingleTaps<T>(then: (value: T) => void) {
  const [timers] = useState(() => new Map<T, ReturnType<typeof setTimeout>>());
  useEffect(() => () => timers.forEach(clearTimeout), [timers]);
  return (value: T) => {
    clearTimeout(timers.get(value));
    timers.set(
      value,
      setTimeout(() => then(value), 50),
    );
  };
}

type InListCardProps = {
  title: string;
  options: readonly ChipOption[];
  /** The id of the chosen one, or a list where several can be chosen. */
  chosen: Id | null | readonly Id[];
  onChoose: (id: Id) => void;
  onApply: () => void;
  chipStyle?: StyleProp<ViewStyle>;
  /** Stands after the last option. */
  children?: ReactNode;
  testID?: string;
};

/** A card between the results that narrows the search down: options, and a button once something is chosen. */
export function InListCard({
  title,
  options,
  chosen,
  onChoose,
  onApply,
  chipStyle,
  children,
  testID,
}: InListCardProps) {
  const tap = useSingleTaps(onChoose);
  const isStill = useReducedMotion();
  const isChosen = Array.isArray(chosen) ? chosen.length > 0 : chosen !== null;
  const grown = useAnimatedStyle(() => {
    const to = (value: number) => withTiming(value, { duration: isStill ? 0 : 500 });
    return { height: to(isChosen ? APPLY_AREA : 0), opacity: to(isChosen ? 1 : 0) };
  });
  return (
    <View testID={testID} style={styles.card}>
      <Text role="heading" numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      <Chips
        options={options}
        chosen={chosen}
        label={title}
        onChoose={({ id }) => tap(id as Id)}
        chipStyle={[styles.tile, chipStyle]}
      >
        {children}
      </Chips>
      <Animated.View style={[styles.foot, grown]}>
        {isChosen ? (
          <Press
            look="filled"
            testID={testIds.buttonID}
            text={strings('filter.apply')}
            onPress={onApply}
            style={styles.apply}
          />
        ) : null}
      </Animated.View>
    </View>
  );
}

const APPLY_AREA = 56;

const styles = StyleSheet.create({
  card: { marginBottom: 12, padding: 16, backgroundColor: tone.white },
  title: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeMedium(), marginBottom: 12, color: tone.ink },
  tile: { minHeight: 36, borderRadius: 8 },
  foot: { justifyContent: 'flex-end', overflow: 'hidden' },
  apply: { minHeight: 36, borderRadius: 8 },
});
