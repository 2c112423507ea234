import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { RoundButton } from '#/components/buttons/RoundButton';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { HeaderRow } from './HeaderRow';

type SimpleHeaderProps = {
  title?: string;
  /** A second line under the title. */
  children?: ReactNode;
  onClose: () => void;
  /** Draws no line below. */
  isPlain?: boolean;
};

/** The header of what opens from a page to be read and closed again: a title at the start and a close button. */
export const SimpleCustomHeader = ({ title = '', children, onClose, isPlain }: SimpleHeaderProps) => (
  <HeaderRow
    isTitleAtStart
    title={title}
    titleStyle={children ? styles.first : styles.title}
    line={children && <View style={styles.second}>{children}</View>}
    end={<RoundButton source={ICONOGRAPHY.CLOSE} onPress={onClose} />}
    style={[styles.bar, isPlain && styles.plain]}
  />
);

const styles = StyleSheet.create({
  bar: { borderBottomWidth: 1, borderColor: tone.line },
  plain: { borderColor: tone.clear },
  title: { ...fontSize.fontSizeLarge(), lineHeight: 24 },
  // Two lines need room above and below.
  first: { marginTop: 4 },
  second: { marginBottom: 4 },
});
