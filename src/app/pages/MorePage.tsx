/*
 * Draws one row, whose press hands over directly to `changeAppLang`.
 */
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { COLOR_WHITE } from '#/components/colors';
import { Press } from '#/components/Press';
import { fonts } from '#/components/theme';
import { device } from '#/platform/device';
import { changeAppLang, strings } from '#/services/texts';

/**
 * The label has its own font for the language switch, unlike other texts in
 * `fonts.fontFamilySemiBold` style.
 */
export function MorePage() {
  return (
    <View style={styles.page}>
      <Press
        look="plain"
        icon={ICONOGRAPHY.Language}
        text={strings('profileRevamp.selectLanguage')}
        textStyle={fonts.fontFamilyRegularLanguageSwitch()}
        onPress={changeAppLang}
      />
    </View>
  );
}

/**
 * `paddingTop` overrides `padding` at the top only: an inset of 47 gives 63.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_WHITE, padding: 16, paddingTop: device.insets.top + 16 },
});
