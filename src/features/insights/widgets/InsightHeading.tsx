/*
 * Renders an insight's title beside an information button, which opens a sheet with the
 * explanation. The sheet is driven through a ref instead of state in this component: one handler
 * opens it, another closes it, and each then reports an analytics event under a name that the
 * caller supplies. The cross and the confirming button share the closing handler and differ only
 * in the action they report.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { Touch } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import { Sheet, type SheetHandle, SheetHead } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';

/**
 * The caller passes the event names because the valuation and the forecast use this same heading
 * but report under different names.
 */
type InsightHeadingProps = { title: string; text: string; openEvent: string; closeEvent: string };

/** The heading of an insight, with the button and the sheet that explain how it is calculated. */
export function InsightHeading({ title, text, openEvent, closeEvent }: InsightHeadingProps) {
  // The handle is null until the sheet is mounted, hence the optional calls below; the events are
  // sent regardless of it.
  const sheet = useRef<SheetHandle>(null);
  const howThisWorks = strings('propertyDetail.howThisWorks');
  const open = () => {
    sheet.current?.open();
    trackEventName(openEvent, { screen_type: consts.PDP_PAGE });
  };
  // `action` records how the sheet was dismissed, consts.CROSS or consts.GOT_IT. Another closing
  // control has to call this too, or its use leaves no closing event.
  const close = (action: string) => {
    sheet.current?.close();
    trackEventName(closeEvent, { action, screen_type: consts.PDP_PAGE });
  };
  return (
    <View style={styles.row}>
      <Text style={styles.title}>{title}</Text>
      <Touch aria-label={howThisWorks} onPress={open}>
        <Glyph name={ICONOGRAPHY.INFORMATION} size={18} color={tone.quiet} />
      </Touch>
      <Sheet ref={sheet} label={howThisWorks} closesOnDrag={false}>
        <SheetHead title={howThisWorks} onClose={() => close(consts.CROSS)} />
        <View style={styles.body}>
          <Text style={styles.subheading}>{strings('propertyDetail.predictedByAI')}</Text>
          <Text style={styles.text}>{text}</Text>
          <Press
            look="filled"
            text={strings('propertyDetail.gotItNew')}
            onPress={() => close(consts.GOT_IT)}
          />
        </View>
      </Sheet>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 4 },
  title: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeMedium() },
  body: { gap: 8, paddingHorizontal: 16, paddingBottom: 16 },
  subheading: { ...fonts.fontFamilyMedium(), color: tone.quiet },
  text: { ...fontSize.fontSizeMedium(), lineHeight: 24, marginBottom: 12 },
});
