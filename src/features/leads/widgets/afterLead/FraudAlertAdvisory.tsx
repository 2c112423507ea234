import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { RoundButton } from '#/components/buttons/RoundButton';
import { PageBody } from '#/components/pages/Page';
import { Glyph } from '#/components/pictures/Glyph';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { DashedLine } from '#/components/words/DashedLine';
import { Text } from '#/components/words/Text';
import { TextLink } from '#/components/words/TextLink';
import type { FraudAlert } from '#/features/banners/state/propertyBanners';
import { testIds } from '#/services/names/testIds';
import { strings } from '#/services/texts';

/** A warning about fraud; its link opens the content service's advice. */
export function FraudAlertAdvisory({ advice = {} }: { advice?: FraudAlert }) {
  const sheet = useRef<SheetHandle>(null);
  const close = () => sheet.current?.close();
  const warning = strings('postProperty.requestCallBackSuccessScreen.staySafe');
  const title = advice.fraudAlertTitle || warning;
  return (
    <View testID={testIds.fraudAlertTxtContainer} style={styles.notice}>
      <Glyph name={ICONOGRAPHY.ALERT} size={20} color={tone.gold} />
      <Text style={styles.line}>
        {warning}{' '}
        <TextLink onPress={() => sheet.current?.open()}>
          {strings('postProperty.requestCallBackSuccessScreen.knowMore')}
        </TextLink>
      </Text>
      <Sheet ref={sheet} label={title}>
        <PageBody style={styles.sheet}>
          <View style={styles.badge}>
            <Glyph name={ICONOGRAPHY.ALERT} size={32} color={tone.gold} />
          </View>
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
          <DashedLine />
          {advice.subTitle ? <Text style={styles.subtitle}>{advice.subTitle}</Text> : null}
          {advice.fraudDescription?.Description?.map(({ desc = '' }) => (
            <View key={desc} style={styles.row}>
              <Glyph name={ICONOGRAPHY.CHECK_CIRCLE} size={20} color={tone.green} />
              <Text style={styles.line}>{desc}</Text>
            </View>
          ))}
          {advice.fraudAlertNote ? <Text style={styles.note}>{advice.fraudAlertNote}</Text> : null}
          <Press look="filled" text={advice.fraudAlertCTA || strings('app.ok')} onPress={close} />
          <RoundButton source={ICONOGRAPHY.CLOSE} onPress={close} style={styles.close} />
        </PageBody>
      </Sheet>
    </View>
  );
}

const styles = StyleSheet.create({
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 16,
    padding: 12,
    borderRadius: 12,
    backgroundColor: tone.goldTint,
  },
  line: { ...fontSize.fontSizeRegular(), flex: 1, color: tone.ink },
  sheet: { gap: 16 },
  close: { position: 'absolute', top: 8, end: 16 },
  badge: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: 64,
    height: 64,
    borderRadius: 32,
    backgroundColor: tone.goldTint,
  },
  title: {
    ...fonts.fontFamilySemiBold(),
    ...fontSize.fontSizeExtraLarge(),
    textAlign: 'center',
    color: tone.ink,
  },
  subtitle: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium(), color: tone.ink },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  note: { ...fontSize.fontSizeSmallRegular(), color: tone.quiet },
});
