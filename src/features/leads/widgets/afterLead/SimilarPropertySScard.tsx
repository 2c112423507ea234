import { StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { Touch } from '#/components/buttons/Touch';
import { ChoiceRow } from '#/components/choices/ChoiceRow';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { firstFacts } from '#/domain/listing/facts';
import type { ListingView } from '#/domain/listing/listing';
import { compactStart } from '#/domain/listing/prices';
import { markContacted } from '#/features/listings/useContact';
import { FactRow } from '#/features/listings/widgets/FactRow';
import { PriceLines } from '#/features/listings/widgets/PriceLines';
import { testIds } from '#/services/names/testIds';
import { strings } from '#/services/texts';
import type { AppStore } from '#/state/store';
import { CoverPhoto, sellerPhone } from './seller';

type CardProps = {
  view: ListingView;
  /** Ticked while sellers are being selected; afterwards, its number is revealed. */
  isChosen: boolean;
  isSelecting: boolean;
  isRCB: boolean;
  onToggle: () => void;
  onReveal: () => void;
};

/** A similar listing on the after-lead screen: first a checkbox, then its seller's number or a button to reveal it. */
export function SimilarPropertySScard({ view, isChosen, isSelecting, isRCB, onToggle, onReveal }: CardProps) {
  const { kind, info, isWhole, prices } = view;
  const store = useStore() as AppStore;
  const phone = sellerPhone(view, isRCB, true);
  return (
    <Touch
      isLarge
      role="checkbox"
      aria-checked={isChosen}
      fade={0.9}
      testID="similarSeller"
      onPress={isSelecting ? onToggle : null}
      style={[styles.card, isSelecting && isChosen && styles.ticked]}
    >
      <View style={styles.cover}>
        <CoverPhoto view={view} />
        {isSelecting ? (
          <ChoiceRow testID={testIds.checkBoxContainer} mark="check" chosen={isChosen} style={styles.box} />
        ) : null}
      </View>
      <View testID={testIds.detailsSectionSS} style={styles.details}>
        <Text numberOfLines={1} style={styles.address}>
          {info.address ?? ''}
        </Text>
        {kind === 'plan' ? (
          <Text numberOfLines={1} style={styles.line}>
            {info.title ?? ''}
          </Text>
        ) : (
          <FactRow facts={firstFacts(view)} />
        )}
        <View style={styles.price}>
          <PriceLines
            prices={isWhole ? compactStart(info) : prices}
            look="small"
            otherwise={strings('app.na')}
          />
        </View>
      </View>
      {isSelecting || !phone ? null : isChosen ? (
        <Press
          testID={testIds.phoneCardContact}
          look="soft"
          icon={ICONOGRAPHY.CALL}
          iconSize={14}
          text={phone.text}
          onPress={() => {
            phone.call();
            markContacted(store, view);
          }}
          style={styles.button}
          textStyle={styles.buttonText}
        />
      ) : (
        <Press
          testID={testIds.showContactButtonSS}
          look="outlined"
          text={strings('postProperty.requestCallBackSuccessScreen.showContactsSmall')}
          onPress={onReveal}
          style={styles.button}
          textStyle={styles.buttonText}
        />
      )}
    </Touch>
  );
}

const styles = StyleSheet.create({
  card: { width: 160, borderWidth: 1, borderColor: tone.line, borderRadius: 12, overflow: 'hidden' },
  ticked: { borderColor: tone.accent },
  cover: { height: 104, alignItems: 'flex-end' },
  box: { margin: 8, minHeight: 20, borderRadius: 6, backgroundColor: tone.white },
  details: { flexGrow: 1, gap: 4, padding: 8, paddingBottom: 12 },
  address: { ...fontSize.fontSizeSmall(), color: tone.quiet },
  line: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeRegular(), lineHeight: 24, color: tone.ink },
  // A project's has a word above it, and the prices side by side end on one line.
  price: { marginTop: 'auto' },
  button: { gap: 4, minHeight: 36, margin: 8, marginTop: 0, paddingHorizontal: 4, borderRadius: 8 },
  buttonText: fontSize.fontSizeSmall(),
});
