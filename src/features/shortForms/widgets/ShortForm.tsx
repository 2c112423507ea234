import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { Page, PageBody, PageFoot } from '#/components/pages/Page';
import { Sending } from '#/components/pages/Sending';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { FORM_GAP } from '#/features/posting/widgets/fields/field';
import { FormPending } from '#/features/posting/widgets/form/FormPending';
import { useScrollToError, WrongBlocks } from '#/features/posting/widgets/form/StepFrame';
import { strings } from '#/services/texts';
import { PRODUCTS } from '../products';
import type { ShortFormState } from '../useShortForm';
import { LiteHeader } from './LiteHeader';

type Props = {
  form: ShortFormState;
  /** The master lists that the form chooses from; it shows once they are loaded. */
  masters?: { isReady: boolean; hasFailed: boolean; retry: () => void };
  /** `StepBlock`s; a refused submit scrolls to the first with an error. */
  children: ReactNode;
};

/** The page around a short form's fields. */
export function ShortForm({ form, masters, children }: Props) {
  const { title, subtitle } = PRODUCTS[form.productName];
  const { scroll, wrong, attempt } = useScrollToError(form.send);
  const { cities } = form;
  const isReady = cities.isRead && masters?.isReady !== false;
  const failed = [cities, masters].filter(lists => lists?.hasFailed);
  const retry = () => {
    for (const lists of failed) lists?.retry();
  };
  return (
    <Page>
      <LiteHeader />
      <PageBody ref={scroll} style={styles.body}>
        <View style={styles.intro}>
          <Text role="heading" style={styles.title}>
            {strings(title)}
          </Text>
          <Text style={styles.subtitle}>{strings(subtitle)}</Text>
          <View style={styles.curve} />
        </View>
        {isReady ? (
          <WrongBlocks value={wrong}>{children}</WrongBlocks>
        ) : (
          <FormPending hasFailed={failed.length > 0} retry={retry} />
        )}
      </PageBody>
      <PageFoot>
        <Press look="filled" text={strings('lite.form.submit')} disabled={!isReady} onPress={attempt} />
      </PageFoot>
      <Sending isOn={form.busy && form.isValid} />
    </Page>
  );
}

const CURVE = 24;

const styles = StyleSheet.create({
  body: { flexGrow: 1, gap: FORM_GAP, paddingTop: 0, paddingBottom: 32 },
  intro: {
    gap: 4,
    marginHorizontal: -16,
    marginBottom: -FORM_GAP,
    paddingHorizontal: 16,
    paddingTop: 4,
    backgroundColor: tone.accent,
  },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeExtraXLarge(), color: tone.white },
  subtitle: { ...fontSize.fontSizeRegular(), color: tone.accentTint },
  curve: {
    height: CURVE,
    marginTop: 20,
    marginBottom: -1,
    marginHorizontal: -16,
    borderTopStartRadius: CURVE,
    borderTopEndRadius: CURVE,
    backgroundColor: tone.white,
  },
});
