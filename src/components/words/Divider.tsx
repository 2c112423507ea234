import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { tone } from '#/components/theme/colors';
import { testIds } from '#/services/names/testIds';

type LineProps = { style?: StyleProp<ViewStyle>; testID?: string };

/** A hairline. */
export const Divider = ({ style, testID = testIds.divider }: LineProps) => (
  <View testID={testID} style={[styles.hairline, style]} />
);

/** A hairline between two rows, indented to their text. */
export const CustomDivider = ({ onWalletHistory }: { onWalletHistory?: boolean }) => (
  <View style={{ paddingStart: onWalletHistory ? 68 : 75 }}>
    <Divider />
  </View>
);

/** The band between the sections of a page. */
export const ComponentDivider = ({ style, testID = testIds.componentDivider }: LineProps) => (
  <View testID={testID} style={[styles.band, style]} />
);

const styles = StyleSheet.create({
  hairline: { width: '100%', borderBottomWidth: 1, borderBottomColor: tone.line },
  band: { width: '100%', borderBottomWidth: 8, borderBottomColor: tone.page },
});
