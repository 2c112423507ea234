import { type Band, getPriceRangeData } from '#/domain/requirement/form/bands';
import { bedroomName } from '#/domain/requirement/form/values';
import { leftToRight, priceConverter } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';

export function bedroomText(id: number) {
  const name = bedroomName(id);
  if (!id) return strings('filter.studio');
  return name.includes('+') ? leftToRight(name) : name;
}

export function bandText(band: Band, listingTypeId: string) {
  const short = (amount: number) =>
    amount % 1e6
      ? String(priceConverter(amount))
      : strings('requirementForm.millions', { count: amount / 1e6 });
  const [min, max] = [short(band.minValue), short(band.maxValue)];
  if (!band.minValue) return strings('requirementForm.upTo', { amount: max });
  if (band === getPriceRangeData(listingTypeId).at(-1))
    return strings('lite.postRequirement.morethan', { amount: min });
  return strings('requirementForm.between', { min, max });
}

export function budgetTitle(listingTypeId: string) {
  const isRent = listingTypeId === consts.RENT_ID;
  const name = strings(isRent ? 'projectMinMaxPriceRent' : 'budgetSarMinMaxPrice');
  return `${name} (${strings(isRent ? 'rentFrequency.sarYearly' : 'lite.postRequirement.sar')})`;
}
