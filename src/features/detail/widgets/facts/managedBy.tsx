import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Bubble } from '#/components/notices/Bubble';
import { DetailSection } from '#/components/pages/DetailSection';
import { Glyph } from '#/components/pictures/Glyph';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Facts } from '#/components/words/Facts';
import { Text } from '#/components/words/Text';
import type { DetailRecord } from '#/domain/listing/detailRecord';
import { managerOf } from '#/domain/listing/licence';
import { ToolTip } from '#/features/banners/widgets/ToolTip';
import type { BlockProps } from '#/features/listings/openListing';
import { strings } from '#/services/texts';
import { BubbleRows } from './BubbleRows';
import { referenceLine } from './updates';

const LINES = {
  broker: 'zozi.propertyManageByBroker',
  owner: 'zozi.propertyManageByOwner',
  developer: 'zozi.propertyManageByDeveloper',
} as const;

const numbersOf = ({ propertyOwner }: DetailRecord): [label: string, value?: string][] => [
  [strings('zozi.advertiserId'), propertyOwner?.zoziAdvertiserNumber],
  [strings('zozi.authorizationId'), propertyOwner?.zoziAuthorizationNumber],
];

const Line = ({ glyph, isBrand, children }: { glyph: string; isBrand?: boolean; children: ReactNode }) => (
  <View style={styles.line}>
    <View style={[styles.disc, isBrand && styles.brand]}>
      <Glyph name={glyph} size={20} color={isBrand ? tone.accent : tone.quiet} />
    </View>
    <View style={styles.words}>{children}</View>
  </View>
);

/** Who manages the listing, with the licence numbers behind a link. */
export function ZoziComponent({ data, isLoading }: { data: DetailRecord; isLoading?: boolean }) {
  const manager = managerOf(data);
  if (!manager) return isLoading ? <View style={styles.line} /> : null;
  const isOurs = manager === 'marketplace';
  const name = isOurs ? strings('zozi.selvar') : data.propertyOwner?.name;
  return (
    <Line glyph={isOurs ? ICONOGRAPHY.SELVAR : ICONOGRAPHY.PROFILE}>
      <Text style={styles.quiet}>{strings(isOurs ? 'zozi.selvarManage' : LINES[manager])}</Text>
      <Bubble
        label={strings('zozi.seeDetails')}
        width={300}
        anchorStyle={styles.start}
        anchor={
          <View style={styles.row}>
            <Text style={styles.link}>{strings('zozi.seeDetails')}</Text>
            <Picture source={ICONOGRAPHY.CHEVRONRIGHT} size={10} tint={tone.accent} mirror="rtl" />
          </View>
        }
        text={<BubbleRows rows={[[strings('zozi.advertiserName'), name], ...numbersOf(data)]} />}
      />
    </Line>
  );
}

/** The same as a section, with the reference, the time of update and the numbers on the page itself. */
export function ZoziWidget({ listing: { record, view, kind } }: BlockProps) {
  const manager = managerOf(record, view.isWhole);
  if (!manager) return null;
  const isOurs = manager === 'marketplace';
  const isBrand = isOurs && !view.isWhole;
  const reference = view.isWhole ? record.refNo : record.listingReference;
  const ourLine = view.isWhole ? 'zozi.propertyManageByBrevan' : 'zozi.manageSelvar';
  const glyph = isBrand ? 'SELVAR' : isOurs || kind === 'project' ? 'AGENT' : 'OWNER';
  return (
    <DetailSection>
      <Line glyph={ICONOGRAPHY[glyph]} isBrand={isBrand}>
        <View style={styles.row}>
          <Text style={styles.manager}>{strings(isOurs ? ourLine : LINES[manager])}</Text>
          {isBrand ? <ToolTip toolTipMsg={strings('zozi.selvarManageToolTip')} /> : null}
        </View>
        {view.isWhole && reference ? (
          <Text
            style={styles.quiet}
          >{`${strings('zozi.proBy')} ${record.contactDetails?.seller ?? ''}`}</Text>
        ) : null}
        <Text style={styles.quiet}>{referenceLine(reference, record.updatedAt)}</Text>
      </Line>
      <Facts rows={numbersOf(record).map(([label, value]) => ({ label, value }))} />
    </DetailSection>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 40,
    height: 40,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: tone.edge,
  },
  brand: { borderColor: tone.accent },
  words: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  start: { alignSelf: 'flex-start' },
  manager: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeMedium(), flexShrink: 1 },
  quiet: { ...fontSize.fontSizeSmallRegular(), color: tone.quiet },
  link: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeSmallRegular(), color: tone.accent },
});
