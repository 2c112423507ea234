import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { withCapital } from '#/domain/reservation/texts';
import { leftToRight, same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { shownCode } from '../phone';
import type { SubUser } from '../state/list';

type Props = {
  item: SubUser;
  index: number;
  onOpen: (subUser: SubUser) => void;
  onMenu: (invitation: SubUser) => void;
};

/** An accepted sub-user opens their page; an invitation shows its status and opens its menu. */
export function SubUserListCard({ item, index, onOpen, onMenu }: Props) {
  const isActive = same(item.statusId, consts.INVITATION_APPROVED);
  return (
    <Touch
      testID="subUserRow"
      fade={0.7}
      aria-haspopup={isActive ? undefined : 'dialog'}
      onPress={() => (isActive ? onOpen : onMenu)(item)}
      style={[styles.row, index % 2 === 0 && styles.even]}
    >
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {item.fullName}
        </Text>
        <Text style={styles.phone}>{leftToRight(`${shownCode(item)} ${item.phoneNumber ?? ''}`)}</Text>
      </View>
      {isActive ? (
        <Picture source={ICONOGRAPHY.ARROW_RIGHT} mirror="rtl" size={16} tint={tone.faint} />
      ) : (
        <>
          <Text style={[styles.status, same(item.statusId, consts.INVITATION_REJECTED) && styles.rejected]}>
            {withCapital(item.status)}
          </Text>
          <Glyph name={ICONOGRAPHY.ICON_MORE} size={16} color={tone.ink} />
        </>
      )}
    </Touch>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 14 },
  even: { backgroundColor: tone.page },
  texts: { flex: 1, gap: 2, alignItems: 'flex-start' },
  name: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeMedium(), maxWidth: '100%', color: tone.ink },
  phone: { ...fontSize.fontSizeRegular(), color: tone.slate },
  status: { ...fontSize.fontSizeSmallRegular(), maxWidth: '35%', color: tone.slate },
  rejected: { color: tone.red },
});
