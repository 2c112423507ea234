import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press, type PressProps } from '#/components/buttons/Press';
import { fontSize } from '#/components/theme/theme';
import type { ContactButton } from '#/domain/listing/contact';
import { testIds } from '#/services/names/testIds';
import { strings, type TextKey } from '#/services/texts';

type Button = Pick<PressProps, 'icon' | 'look' | 'testID' | 'disabled' | 'onPress'> & { label: TextKey };

const BUTTONS = {
  whatsApp: {
    label: 'lite.postRequirement.Whatsapp',
    icon: ICONOGRAPHY.WHATSAPP,
    look: 'green',
    testID: testIds.whatsappGalleryButtonCTA,
  },
  call: {
    label: 'lite.postRequirement.callCTAGallery',
    icon: ICONOGRAPHY.CALL,
    look: 'filled',
    testID: testIds.callusGalleryButtonCTA,
  },
  interest: { label: 'muhaktatDetails.showInterest', icon: ICONOGRAPHY.SHOWNINTEREST, look: 'outlined' },
  viewing: { label: 'bigGallery.scheduleViewing', icon: ICONOGRAPHY.SCHEDULE, look: 'soft' },
  map: { label: 'muhaktatDetails.showOnMap', icon: ICONOGRAPHY.MAP_MARKER, look: 'filled' },
  reserve: { label: 'masterplanWallet.reserve', look: 'filled', testID: 'masterplanReserveButton' },
  bookings: { label: 'masterplanWallet.gotobookings', look: 'soft' },
} as const satisfies Record<ContactButton, Button>;

/** Who is interested matters more than the map. */
const FIRST: { [B in ContactButton]?: Pick<Button, 'look'> } = {
  interest: { look: 'filled' },
  map: { look: 'outlined' },
};

type BarButtonsProps = {
  buttons: readonly ContactButton[];
  /** Each button's handler, and what else differs from its defaults. */
  props: { [B in ContactButton]?: Partial<Button> };
};

/** The row of buttons at the foot of a listing. Beside "reserve" or "show on map", call and WhatsApp are icons. */
export function BarButtons({ buttons, props }: BarButtonsProps) {
  const hasMain = buttons.includes('reserve') || buttons.includes('map');
  const hasInterestFirst = buttons.includes('interest') && buttons.includes('map');
  // Two labels beside an icon button fit only in a smaller size and without their icons.
  const isCrowded = hasMain && buttons.includes('interest');
  return (
    <View testID={testIds.rootViewGalleryCTA} style={styles.row}>
      {buttons.map(name => {
        const { label, look, icon, ...button }: Button = {
          ...BUTTONS[name],
          ...(hasInterestFirst && FIRST[name]),
          ...props[name],
        };
        const isIcon = hasMain && (name === 'call' || name === 'whatsApp');
        const text = strings(label);
        return (
          <Press
            key={name}
            isLarge
            {...button}
            look={isIcon && name === 'call' ? 'soft' : look}
            icon={isCrowded && !isIcon ? undefined : icon}
            aria-label={text}
            text={isIcon ? undefined : text}
            textStyle={isCrowded && styles.smaller}
            style={
              isIcon ? styles.icon : isCrowded || buttons.includes('viewing') ? styles.fitted : styles.equal
            }
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  equal: { flex: 1, paddingHorizontal: 8 },
  fitted: { flexGrow: 1, flexShrink: 1, paddingHorizontal: 6 },
  smaller: fontSize.fontSizeRegular(),
  icon: { width: 52, paddingHorizontal: 0 },
});
