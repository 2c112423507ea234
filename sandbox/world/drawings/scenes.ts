/*
 * Gathers the drawers of rooms, cities, people, buildings and grounds in one table that maps a
 * scene name to a function of the stage. Drawers with a second argument are wrapped to fix it,
 * which lets one drawer serve two names. Later keys win, so an entry below the three spreads
 * replaces one of the same name from them.
 */
import { camp, office, shop, warehouse } from './business';
import { cities } from './cities';
import { floorPlan } from './floorPlan';
import { aerial, compound, farm, garden, land, restHouse, streetView } from './grounds';
import { duplex, flats, floorHome, palace, tower, townhouse, villa } from './homes';
import type { Stage } from './kit';
import { people } from './people';
import { rooms } from './rooms';

/** Whatever can be drawn, by the name that pictures begin with. Fronts are named like the kinds they show. */
export const scenes = {
  ...rooms,
  ...cities,
  ...people,
  // Number 6 still shows flats; from 7 on it is a tower.
  apartment: (stage: Stage) => (stage.number > 6 ? tower(stage) : flats(stage, false)),
  villa,
  townhouse,
  duplex,
  floor: floorHome,
  palace,
  'residential-building': (stage: Stage) => flats(stage, true),
  'residential-land': land,
  'rest-house': (stage: Stage) => restHouse(stage, false),
  chalet: (stage: Stage) => restHouse(stage, true),
  farm,
  'labour-camp': camp,
  'retail-outlet': (stage: Stage) => shop(stage, false),
  'office-space': office,
  showroom: (stage: Stage) => shop(stage, true),
  warehouse,
  'commercial-building': office,
  'commercial-land': land,
  tower,
  compound,
  street: streetView,
  garden: (stage: Stage) => garden(stage, false),
  // The same garden as above, with the flag turned on.
  pool: (stage: Stage) => garden(stage, true),
  aerial: (stage: Stage) => aerial(stage, false),
  plots: (stage: Stage) => aerial(stage, true),
  plan: floorPlan,
} satisfies Record<string, (stage: Stage) => string>;
