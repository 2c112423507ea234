import { examplePlans, exampleProjects } from './developments';
import { dice } from './dice';
import { withExamples } from './examples';
import { countries } from './geography';
import { kinds } from './kinds';
import { makeListings } from './listings';
import { makeAdvertisers } from './people';
import { makePlans } from './plans';
import { makeProjects } from './projects';
import type { World } from './records';
import { UNTIDY, untidy } from './untidy';

/** The marketplace as it stands at the start: the same for the same seed and moment. */
export const createWorld = (seed = 7, now = new Date()): World => {
  const cities = countries.flatMap(country => country.cities);
  const advertisers = makeAdvertisers(dice(seed));
  const market = { cities, advertisers, now: now.getTime() };
  const inSaudiArabia = { ...market, cities: cities.filter(city => city.country.id === 1) };
  const listings = withExamples(makeListings({ ...market, firstId: 100_000, count: 5600 }, dice(seed + 1)));
  const projects = makeProjects({ ...inSaudiArabia, firstId: 200_000, count: 160 }, dice(seed + 2));
  const plans = makePlans({ ...inSaudiArabia, firstId: 300_000, count: 44 }, dice(seed + 3));
  projects.push(...exampleProjects(inSaudiArabia, dice(seed + 4)));
  plans.push(...examplePlans(inSaudiArabia, dice(seed + 5)));
  untidy(advertisers, UNTIDY.advertisers);
  untidy(listings, UNTIDY.listings);
  untidy(listings, UNTIDY.auctioned);
  untidy(projects, UNTIDY.projects);
  untidy(plans, UNTIDY.plans);
  const parts = [...projects.flatMap(project => project.units), ...plans.flatMap(plan => plan.plots)];
  const byId = new Map([...listings, ...projects, ...plans, ...parts].map(entry => [entry.id, entry]));
  return {
    countries,
    cities,
    districts: cities.flatMap(city => city.districts),
    kinds,
    advertisers,
    listings,
    projects,
    plans,
    find: id => byId.get(Number(id)),
  };
};
