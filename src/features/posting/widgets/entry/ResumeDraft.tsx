import { ScrollView, StyleSheet, View } from 'react-native';
import { VerifiedUser } from '#/components/assets/drawings';
import { Press } from '#/components/buttons/Press';
import { Page } from '#/components/pages/Page';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { DashedLine } from '#/components/words/DashedLine';
import { Text } from '#/components/words/Text';
import { strings } from '#/services/texts';

export function ResumeDraft({ onResume, onNew }: { onResume: () => void; onNew: () => void }) {
  return (
    <Page>
      <ScrollView contentContainerStyle={styles.body}>
        <Picture source={VerifiedUser} />
        <Text role="heading" style={styles.title}>
          {strings('postProperty.onboarding.incompleteTitle')}
        </Text>
        <Press look="filled" text={strings('login.singIn')} onPress={onResume} style={styles.wide} />
        <View style={[styles.wide, styles.divider]}>
          <DashedLine style={styles.dashes} />
          <Text style={styles.quiet}>{strings('postProperty.onboarding.or')}</Text>
          <DashedLine style={styles.dashes} />
        </View>
        <View>
          <Text style={styles.quiet}>{strings('postProperty.onboarding.addNewProp')}</Text>
          <Press
            look="link"
            text={strings('postProperty.onboarding.postNewProp')}
            onPress={onNew}
            textStyle={styles.link}
          />
        </View>
      </ScrollView>
    </Page>
  );
}

const styles = StyleSheet.create({
  body: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    padding: 16,
    paddingBottom: 80,
  },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeExtraXLarge(), textAlign: 'center' },
  wide: { width: '80%' },
  divider: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  dashes: { flex: 1, width: undefined },
  quiet: { ...fontSize.fontSizeMedium(), textAlign: 'center', color: tone.quiet },
  link: { textDecorationLine: 'underline' },
});
