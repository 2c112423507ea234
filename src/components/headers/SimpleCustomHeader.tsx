import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { RoundButton } from '#/components/buttons/RoundButton';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { HeaderRow } from './HeaderRow';

type SimpleHeaderProps = {
  title: string;
  /** A second line under the title. */
  children?: ReactNode;
  onClose: () => void;
};

/** The header of the lists and maps that open from a detail page: a title and a close button. */
export const SimpleCustomHeader = ({ title, children, onClose }: SimpleHeaderProps) => (
  <HeaderRow
    style={styles.bar}
    title={
      <View style={styles.lines}>
        <Text role="heading" numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        {children}
      </View>
    }
    end={<RoundButton source={ICONOGRAPHY.CLOSE} onPress={onClose} />}
  />
);

const styles = StyleSheet.create({
  bar: { borderBottomWidth: 1, borderColor: tone.line },
  lines: { flex: 1, minHeight: 36, justifyContent: 'center' },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeLarge() },
});
