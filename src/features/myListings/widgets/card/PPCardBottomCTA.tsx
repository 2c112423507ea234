import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { Touch } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { Id } from '#/domain/listing/listingRecord';
import { isShowOptionToActivate } from '#/domain/listing/ownListings';
import { priceText } from '#/domain/money/money';
import { hasNote, isForRent, isIncomplete, isRejected } from '#/domain/myListings/card';
import { type ListingAction, mayVerify, menuRows } from '#/domain/myListings/menu';
import type { MyListing } from '#/domain/myListings/records';
import { same } from '#/services/formats';
import { listingMenu } from '#/services/names/listingStatus';
import { strings } from '#/services/texts';
import { Popover } from '../Popover';
import { Pair } from './lines';

export type CardActions = {
  showAssignOption: boolean;
  /** The listing whose activation runs, until the list tells its new status. */
  activating?: Id;
  /** One activation at a time, so that each tells how it ended. */
  mayActivate: boolean;
  toolTipRowPress: (action: ListingAction, listing: MyListing) => void;
  editProperty: (listing: MyListing) => void;
  onVerification: (listing: MyListing) => void;
};

const ROWS = {
  [listingMenu.MESSAGE_CLICK]: [ICONOGRAPHY.COMMENT, 'postProperty.item.comments'],
  [listingMenu.EDIT_PROPERTY_CLICK]: [ICONOGRAPHY.EDIT, 'postProperty.form.edit'],
  [listingMenu.ACTIVATE_DEACTIVATE_CLICK]: [ICONOGRAPHY.DEACTIVATE, 'postProperty.item.deactivate'],
  [listingMenu.ASSIGN_TO_SUBUSER]: [ICONOGRAPHY.ADDUSER, 'postProperty.item.changeSubUser'],
  [listingMenu.ASSIGN_TO_ME]: [ICONOGRAPHY.PROFILE, 'postProperty.item.assignToMe'],
  [listingMenu.MARK_AS_SOLD]: [ICONOGRAPHY.PROPERTY_SOLD, 'postProperty.item.markAsSold'],
  [listingMenu.MARK_AS_RENTED]: [ICONOGRAPHY.RENT, 'postProperty.item.markAsRented'],
  [listingMenu.REFRESH_CLICK]: [ICONOGRAPHY.REFRESH, 'postProperty.item.refresh'],
} as const;

/** The card's action bar: the price, shortcuts and the menu. */
export function PPCardBottomCTA({ item, actions }: { item: MyListing; actions: CardActions }) {
  const { subStatusTypeId, price: saved, conversionPrice, expectedRent } = item.general ?? {};
  const price = saved || (isForRent(item) && expectedRent) || conversionPrice || expectedRent;
  const currency = strings(isForRent(item) ? 'rentFrequency.sarYearly' : 'app.currency');
  const subUser = item.userInfo?.subuser?.fullName;
  const mayBeActivated = isShowOptionToActivate(Number(subStatusTypeId));
  const isWaiting = mayBeActivated && same(actions.activating, item.id);
  const rows = menuRows(item, actions.showAssignOption).map(action => {
    const activates = mayBeActivated && action === listingMenu.ACTIVATE_DEACTIVATE_CLICK;
    const activation = isRejected(item) ? 'postProperty.item.sendForReview' : 'postProperty.item.activate';
    const [glyph, text] = activates ? ([ICONOGRAPHY.CHECK_CIRCLE, activation] as const) : ROWS[action];
    return {
      key: action,
      icon: <Glyph name={glyph} size={16} color={tone.quiet} />,
      text: strings(text),
      disabled: activates && !actions.mayActivate,
      onPress: () => actions.toolTipRowPress(action, item),
    };
  });
  return (
    <View style={styles.bar}>
      <View style={styles.facts}>
        {price ? (
          <Text style={styles.price}>{priceText(price, currency)}</Text>
        ) : isIncomplete(item) ? (
          <Text style={styles.noPrice}>{strings('postProperty.item.noPrice')}</Text>
        ) : null}
        {subUser ? <Pair label={strings('postProperty.item.subuser')} value={subUser} /> : null}
      </View>
      <View style={styles.buttons}>
        {mayVerify(item) ? (
          <Press
            look="green"
            text={strings('postProperty.success.verifyMessage2')}
            onPress={() => actions.onVerification(item)}
            style={styles.button}
            textStyle={styles.buttonText}
          />
        ) : null}
        {isIncomplete(item) ? (
          <Press
            look="soft"
            text={strings('postProperty.item.complete')}
            onPress={() => actions.editProperty(item)}
            style={styles.button}
            textStyle={styles.buttonText}
          />
        ) : null}
        {hasNote(item) ? (
          <Touch
            aria-label={strings('postProperty.item.comments')}
            onPress={() => actions.toolTipRowPress(listingMenu.MESSAGE_CLICK, item)}
            style={styles.round}
          >
            <Glyph name={ICONOGRAPHY.COMMENT} size={16} />
            <View style={styles.unread} />
          </Touch>
        ) : null}
        {isWaiting ? (
          <ActivityIndicator aria-label={strings('app.loading')} color={tone.accent} style={styles.round} />
        ) : rows.length ? (
          <Popover label={strings('postProperty.item.actions')} rows={rows} style={styles.menu}>
            <View style={styles.round}>
              <Glyph name={ICONOGRAPHY.THREE_DOTS} size={16} />
            </View>
          </Popover>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderTopWidth: 1,
    borderColor: tone.line,
  },
  facts: { flexGrow: 1, flexShrink: 1, gap: 2 },
  price: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium() },
  noPrice: { color: tone.quiet },
  // Beside a long price on a narrow phone they take a line of their own.
  buttons: { flexDirection: 'row', alignItems: 'center', gap: 8, marginStart: 'auto' },
  button: { minHeight: 36, paddingHorizontal: 12 },
  buttonText: fontSize.fontSizeRegular(),
  menu: { alignSelf: 'center', flexShrink: 0 },
  round: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 36,
    height: 36,
    borderRadius: 18,
    backgroundColor: tone.mist,
  },
  unread: {
    position: 'absolute',
    top: 1,
    end: 1,
    width: 9,
    height: 9,
    borderRadius: 5,
    backgroundColor: tone.red,
  },
});
