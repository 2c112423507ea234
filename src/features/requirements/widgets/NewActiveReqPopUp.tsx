import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { RoundButton } from '#/components/buttons/RoundButton';
import { Glyph } from '#/components/pictures/Glyph';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';

const PLACEMENT = 'MM_del_Req_consent_popup_displayed';

type Props = {
  ref?: Ref<SheetHandle>;
  source?: string;
  /** It stands in the form. */
  throughFormLogin?: boolean;
  onSubmit: () => void;
};

/** Asks somebody who has an active requirement whether a new one may take its place; the new one's post does that. */
export function NewActiveReqPopUp({ ref, source, throughFormLogin, onSubmit }: Props) {
  const sheet = useRef<SheetHandle>(null);
  // The buttons can still be pressed while the sheet slides away.
  const isAsking = useRef(false);
  const close = () => {
    isAsking.current = false;
    sheet.current?.close();
  };
  useImperativeHandle(ref, () => ({
    open() {
      isAsking.current = true;
      sheet.current?.open();
    },
    close,
  }));

  const cancel = () => {
    if (!isAsking.current) return;
    trackEventName(events.SYR_NEW_REQ_CANCEL, { placement: PLACEMENT });
    close();
  };
  const goOn = () => {
    if (!isAsking.current) return;
    trackEventName(events.SYR_NEW_REQ_CONSENT_POPUP, { source: throughFormLogin ? source : consts.PROFILE });
    close();
    onSubmit();
  };
  const question = strings('lite.postRequirement.shareNewReq');
  return (
    <Sheet ref={sheet} label={question} hasGrip={false}>
      <View style={styles.body}>
        <RoundButton source={ICONOGRAPHY.CLOSE} onPress={close} style={styles.close} />
        <View style={styles.disc}>
          <Glyph name={ICONOGRAPHY.INFORMATION} size={28} color={tone.accent} />
        </View>
        <Text role="heading" style={styles.question}>
          {question}
        </Text>
        <View style={styles.buttons}>
          <Press
            look="outlined"
            text={strings('lite.postRequirement.cancel')}
            style={styles.button}
            onPress={cancel}
          />
          <Press
            look="filled"
            text={strings('lite.postRequirement.continueBtn')}
            style={styles.button}
            onPress={goOn}
          />
        </View>
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  body: { alignItems: 'center', gap: 12, padding: 16 },
  close: { alignSelf: 'flex-end' },
  disc: { padding: 16, borderRadius: 30, backgroundColor: tone.accentTint },
  question: {
    ...fonts.fontFamilySemiBold(),
    ...fontSize.fontSizeLarge(),
    textAlign: 'center',
    color: tone.ink,
  },
  buttons: { flexDirection: 'row', alignSelf: 'stretch', gap: 12, marginTop: 12 },
  button: { flex: 1 },
});
