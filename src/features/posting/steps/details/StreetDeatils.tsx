import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PickField, type PickOption } from '#/components/choices/PickField';
import { textOfKey } from '#/components/fields/ErrorMessage';
import { NumberField } from '#/components/fields/numberFields';
import { type Street, streetNumberData, withStreetCount } from '#/domain/posting/details';
import { WIDTH_DIGITS } from '#/domain/posting/fields';
import { strings } from '#/services/texts';
import { ChoiceField, FieldGroup } from '../../widgets/fields/ChoiceField';
import { FORM_GAP, inGap } from '../../widgets/fields/field';
import { StepHeading } from '../../widgets/form/StepFrame';

type Path = `streetInfo.${number}.${'streetWidth' | 'facingTypeId'}`;

type Props = {
  streetInfo: readonly Street[];
  facings?: readonly PickOption[];
  isFacingReq: boolean;
  isStreetWidthReq: boolean;
  onChange: (streets: Street[]) => void;
  onLeave: (field: Path) => void;
  /** The error to show for the list or for a field of one street. */
  problem: (field: 'streetInfo' | Path) => string;
};

/** How many streets border the property, and the width and facing of each. */
export function StreetDeatils({
  streetInfo,
  facings,
  isFacingReq,
  isStreetWidthReq,
  onChange,
  onLeave,
  problem,
}: Props) {
  /** The streets beyond the chosen number, for whoever has tapped the wrong one. */
  const [others, setOthers] = useState<readonly Street[]>([]);
  const hasBoth = isFacingReq && isStreetWidthReq;
  const change = (at: number, fields: Partial<Street>) =>
    onChange(streetInfo.map((street, index) => (index === at ? { ...street, ...fields } : street)));

  const row = ({ position, streetWidth, facingTypeId }: Street, at: number) => {
    const widthLabel = textOfKey(`postProperty.form.Streetwidth${position}`);
    const facingLabel = strings('postProperty.form.facing');
    const label = isFacingReq ? `${strings('postProperty.form.Street')} ${position}` : widthLabel;
    return (
      <FieldGroup key={position} label={label}>
        <View style={styles.row}>
          {isStreetWidthReq ? (
            <NumberField
              aria-label={widthLabel}
              placeholder={strings('postProperty.form.Enter_width')}
              fromOne
              digits={WIDTH_DIGITS}
              enterKeyHint={isFacingReq ? 'done' : undefined}
              end={strings('postProperty.form.meters')}
              value={streetWidth}
              error={problem(`streetInfo.${at}.streetWidth`)}
              onChangeText={typed => change(at, { streetWidth: typed })}
              onBlur={() => onLeave(`streetInfo.${at}.streetWidth`)}
              style={styles.half}
            />
          ) : null}
          {isFacingReq ? (
            <PickField
              title={facingLabel}
              placeholder={hasBoth ? strings('postProperty.form.Select_Facing') : facingLabel}
              options={facings}
              chosen={facingTypeId}
              error={problem(`streetInfo.${at}.facingTypeId`)}
              onChoose={({ id }) => change(at, { facingTypeId: Number(id) })}
              style={styles.half}
            />
          ) : null}
        </View>
      </FieldGroup>
    );
  };

  return (
    <View style={styles.all}>
      <StepHeading text={strings('postProperty.form.Street_details')} />
      <ChoiceField
        label={strings('postProperty.form.numberOfStreet')}
        options={streetNumberData}
        chosen={streetInfo.length}
        error={problem('streetInfo')}
        onChoose={({ id: count }) => {
          const all = [...streetInfo, ...others];
          setOthers(all.slice(count));
          onChange(withStreetCount(all, count));
        }}
      />
      {streetInfo.length && (isFacingReq || isStreetWidthReq) ? (
        <View style={styles.streets}>{streetInfo.map(row)}</View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  all: { gap: FORM_GAP },
  streets: { gap: FORM_GAP },
  row: { flexDirection: 'row', gap: 12 },
  half: { ...inGap, flex: 1 },
});
