import { StyleSheet, View } from 'react-native';
import { Chips } from '#/components/choices/Chips';
import { ChoiceRow } from '#/components/choices/ChoiceRow';
import { NumberField } from '#/components/fields/numberFields';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { useBank } from '#/features/banners/state/banks';
import { lenderPicture } from '#/features/financing/widgets/logos';
import { FieldGroup } from '#/features/posting/widgets/fields/ChoiceField';
import { FORM_GAP, inForm } from '#/features/posting/widgets/fields/field';
import { isRTL } from '#/platform/direction';
import { partners } from '#/services/names/partners';
import { strings } from '#/services/texts';

const KINDS = {
  mortgage: {
    slug: partners.ORVANE,
    employment: 'lite.postRequirement.emp_mode',
    salary: 'lite.postRequirement.monthlySalary',
  },
  rent: {
    slug: partners.ZOZO_BANK,
    employment: 'lite.postRequirement.emp_modeRent',
    salary: 'lite.postRequirement.monthlySalaryRent',
  },
} as const;

export type FinanceValues = { age?: string; emp_Mode?: string; monthly_income?: string };

type Props = {
  kind: keyof typeof KINDS;
  isTicked: boolean;
  onTick: (isTicked: boolean) => void;
  values: FinanceValues;
  onChange: (changes: FinanceValues) => void;
  /** The messages to show now, as texts or their keys. */
  errors?: FinanceValues;
};

/** Offers a partner's mortgage pre-approval or rent finance, and asks users who tick it for their details. */
export function FinanceOption({ kind, isTicked, onTick, values, onChange, errors = {} }: Props) {
  const { slug, employment, salary } = KINDS[kind];
  const bank = useBank(slug);
  const bankLogo = isRTL() ? bank?.arabicLogo : bank?.logo;
  return (
    <View style={styles.box}>
      <View style={styles.offer}>
        <ChoiceRow
          mark="check"
          chosen={isTicked}
          label={bank?.label || strings('lite.postRequirement.financeOffer')}
          onPress={() => onTick(!isTicked)}
          style={styles.choice}
        />
        <Picture
          source={kind === 'mortgage' ? lenderPicture('matchMaker.orvaneLogo') : bankLogo}
          fallback=""
          fit="contain"
          style={styles.logo}
        />
      </View>
      {isTicked ? (
        <>
          {kind === 'mortgage' ? (
            <NumberField
              digits={2}
              label={strings('orvaneBank.age')}
              enterKeyHint="done"
              value={values.age ?? ''}
              {...inForm({ error: errors.age })}
              onChangeText={age => onChange({ age })}
            />
          ) : null}
          <FieldGroup label={strings(employment)} error={errors.emp_Mode}>
            <Chips
              label={strings(employment)}
              options={(bank?.employMentType ?? []).map(({ id, name = '' }) => ({ id, text: name }))}
              chosen={values.emp_Mode}
              onChoose={({ id }) => onChange({ emp_Mode: String(id) })}
            />
          </FieldGroup>
          <NumberField
            isMoney
            digits={7}
            label={strings(salary)}
            enterKeyHint="done"
            end={strings('mortgageZavivoBank.sar')}
            value={values.monthly_income ?? ''}
            error={errors.monthly_income ?? ''}
            onChangeText={monthly_income => onChange({ monthly_income })}
          />
        </>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    gap: FORM_GAP,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: tone.line,
  },
  offer: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  choice: { flex: 1 },
  logo: { width: 64, height: 26 },
});
