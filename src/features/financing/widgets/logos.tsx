import { StyleSheet } from 'react-native';
import { Picture, type PictureProps } from '#/components/pictures/Picture';
import { useBank } from '#/features/banners/state/banks';
import { isRTL } from '#/platform/direction';
import { isPage } from '#/platform/phoneTypes';
import { getImageURLBasedOnDevEnv } from '#/services/address';
import { partners } from '#/services/names/partners';
import { strings } from '#/services/texts';

/** The address of a lender's picture, which the texts name in full or by its path on the image host. */
export function lenderPicture(key: 'matchMaker.orvaneLogo' | 'matchMaker.aiOrvaneImg') {
  const path = strings(key);
  return isPage(path) ? path : getImageURLBasedOnDevEnv() + path;
}

export const LenderLogo = () => (
  <Picture
    source={lenderPicture('matchMaker.orvaneLogo')}
    label={strings('orvaneBank.name')}
    fit="contain"
    side="start"
    style={styles.lender}
  />
);

/** Nothing while the rent partner is not among the partner banks. */
export function RentPartnerLogo({ side = 'start' }: Pick<PictureProps, 'side'>) {
  const bank = useBank(partners.ZOZO_BANK);
  const source = isRTL() ? bank?.arabicLogo : bank?.logo;
  return (
    <Picture source={source} label={strings('zozo.name')} fit="contain" side={side} style={styles.rent} />
  );
}

const styles = StyleSheet.create({ lender: { width: 80, height: 28 }, rent: { width: 100, height: 44 } });
