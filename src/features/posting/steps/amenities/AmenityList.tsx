import { StyleSheet, View } from 'react-native';
import { ChoiceRow } from '#/components/choices/ChoiceRow';
import { fontSize } from '#/components/theme/theme';
import { same } from '#/services/formats';
import { strings } from '#/services/texts';
import type { MasterEntry } from '../../state/masters';
import { FieldGroup } from '../../widgets/fields/ChoiceField';

type Ids = MasterEntry['id'][];
type Props = { amenities: readonly MasterEntry[]; chosen: Ids; onChange: (chosen: Ids) => void };

/** Check boxes in two columns. */
export const AmenityList = ({ amenities, chosen, onChange }: Props) => (
  <FieldGroup label={strings('postProperty.field.amenities')}>
    <View style={styles.columns}>
      {amenities.map(({ id, name }) => {
        const others = chosen.filter(other => !same(other, id));
        const isChosen = others.length < chosen.length;
        return (
          <ChoiceRow
            key={id}
            mark="check"
            label={name}
            chosen={isChosen}
            onPress={() => onChange(isChosen ? others : [...chosen, id])}
            style={styles.item}
            labelStyle={styles.name}
          />
        );
      })}
    </View>
  </FieldGroup>
);

const styles = StyleSheet.create({
  columns: { flexDirection: 'row', flexWrap: 'wrap' },
  item: { width: '50%', minHeight: 44, gap: 10, paddingEnd: 8 },
  name: fontSize.fontSizeRegular(),
});
