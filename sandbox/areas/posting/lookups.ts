import { setTimeout as wait } from 'node:timers/promises';
import { propertyTypesObj } from '#/domain/posting/propertyTypes';
import { GET_AUTO_DESCRIPTION, PP_CITY_LIST_URL, PP_DISTRICT_LIST_URL } from '#/services/endpoints/posting';
import { withThousands } from '#/services/figures';
import { same } from '#/services/formats';
import { type Ask, ok, route } from '../../server/route';
import type { City, District, Listing } from '../../world/records';
import { addressOf, facings } from '../../world/words';
import { listingOf } from './convert';
import { ownPosting } from './postings';

/** Its districts come late, so that a slow response can be tried by hand. */
const SLOW_CITY = 'Tabuk';

const entryOf =
  ({ language }: Ask) =>
  ({ id, name }: City | District) => ({ id, name: name[language] });

function describe(listing: Listing, { language, say }: Ask) {
  const { kind, district, purpose, area, price, bedrooms, bathrooms, streets } = listing;
  const [place, size, amount] = [addressOf(district)[language], withThousands(area), withThousands(price)];
  const isSale = purpose === 'sale';
  const title = say(
    `${kind.name.en} for ${purpose} in ${place}`,
    `${kind.name.ar} ${isSale ? 'للبيع' : 'للإيجار'} في ${place}`,
  );
  const facts = [
    say(`Area: ${size} m²`, `المساحة: ${size} م²`),
    bedrooms && say(`Bedrooms: ${bedrooms}`, `غرف النوم: ${bedrooms}`),
    bathrooms && say(`Bathrooms: ${bathrooms}`, `دورات المياه: ${bathrooms}`),
    ...streets.map(({ width, facing }) =>
      say(
        `Faces ${facings[facing].en}, on a street ${width}\u00a0m wide`,
        `واجهة ${facings[facing].ar} على شارع بعرض ${width}\u00a0م`,
      ),
    ),
  ];
  const description = [
    `<p>${title}. ${say(
      `The ${isSale ? 'price' : 'yearly rent'} is <b>${amount} SAR</b>.`,
      `${isSale ? 'السعر' : 'الإيجار السنوي'} <b>${amount} ر.س</b>.`,
    )}</p>`,
    `<ul>${facts.flatMap(fact => (fact ? `<li>${fact}</li>` : [])).join('')}</ul>`,
    `<p>${say(
      'Schools, mosques and shops are close by, and the main roads are a few minutes away. Contact the advertiser to ask for details or to arrange a viewing.',
      'الموقع قريب من المدارس والمساجد والأسواق، وعلى بُعد دقائق من الطرق الرئيسية. يمكن التواصل مع المعلن للاستفسار عن التفاصيل أو لتحديد موعد للمعاينة.',
    )}</p>`,
  ].join('');
  return { title, description };
}

export const lookups = [
  route('GET', PP_CITY_LIST_URL, ask =>
    ok(
      ask.state.world.cities
        .filter(({ country }) => same(country.id, ask.query.country_id))
        .map(entryOf(ask)),
    ),
  ),

  route('GET', PP_DISTRICT_LIST_URL, async ask => {
    const city = ask.state.world.cities.find(({ id }) => same(id, ask.query.city_id));
    if (city?.name.en === SLOW_CITY) await wait(3000);
    return ok(
      city?.districts.map(district => {
        const [lon, lat] = district.centre;
        return { ...entryOf(ask)(district), lat, lon };
      }) ?? [],
    );
  }),

  // Nothing is written for staff housing, so its advertiser types the texts.
  route('GET', `${GET_AUTO_DESCRIPTION}:id`, ask => {
    const listing = listingOf(ask.state, ownPosting(ask, ask.params.id));
    const isWritten = listing && !same(listing.kind.id, propertyTypesObj.LABOR_CAMP_ID);
    return ok(isWritten ? describe(listing, ask) : { title: '', description: '' });
  }),
];
