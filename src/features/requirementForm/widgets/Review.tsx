import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { Notice } from '#/components/notices/Notice';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Facts } from '#/components/words/Facts';
import { Text } from '#/components/words/Text';
import { commaIn } from '#/domain/places/places';
import { chosenBand } from '#/domain/requirement/form/bands';
import { inReadingOrder, same } from '#/services/formats';
import { strings } from '#/services/texts';
import { type BlockProps, FinanceBlock, NameBlock, TermsBlock } from './blocks';
import { bandText, bedroomText, budgetTitle } from './texts';

/** The smart-filled requirement as a summary, with only the questions that smart fill cannot answer. */
export function Review({ form }: BlockProps) {
  const { values, city, districts, fill } = form;
  const { listingTypeId } = values;
  const title = strings('requirementForm.review');
  const listed = (names: readonly string[]) => names.join(`${commaIn(title)} `);
  const namesOf = (entries: readonly { name: string }[]) => listed(entries.map(({ name }) => name));
  const band = chosenBand(values);
  return (
    <>
      <View style={styles.card}>
        <View style={styles.head}>
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
          <Press
            look="link"
            icon={ICONOGRAPHY.EDIT}
            text={strings('requirementForm.edit')}
            onPress={form.edit}
            style={styles.edit}
          />
        </View>
        <Facts
          rows={[
            {
              label: strings('requirementForm.purpose'),
              value: namesOf(fill.lists.requirement_listing_type.filter(({ id }) => same(id, listingTypeId))),
            },
            { label: strings('requirementForm.types'), value: namesOf(values.propertyTypeId) },
            {
              label: strings('requirementForm.bedrooms'),
              value: inReadingOrder(listed(values.bedRoom.map(bedroomText))),
            },
            city && { label: strings('requirementForm.location'), value: namesOf([...districts, city]) },
            band && { label: budgetTitle(listingTypeId), value: bandText(band, listingTypeId) },
          ]}
        />
      </View>
      <NameBlock form={form} />
      <Notice text={strings('requirementForm.promise')} />
      <FinanceBlock form={form} />
      <TermsBlock form={form} />
    </>
  );
}

const styles = StyleSheet.create({
  card: {
    paddingHorizontal: 16,
    paddingVertical: 4,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: tone.line,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium(), flex: 1, color: tone.ink },
  edit: { paddingHorizontal: 0 },
});
