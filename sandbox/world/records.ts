/** A text in both languages. */
export interface Text {
  en: string;
  ar: string;
}

/** Longitude, latitude. */
export type Point = [lon: number, lat: number];

/** A closed ring: its first point stands again at its end. */
export type Ring = Point[];

export interface Country {
  id: number;
  name: Text;
  cities: City[];
}

export interface City {
  id: number;
  name: Text;
  region: Text;
  country: Country;
  centre: Point;
  outline: Ring[];
  /** Empty where people don't speak of a city's parts. */
  zones: Zone[];
  districts: District[];
  popular: boolean;
  /** A picture's name, see pictures.ts. */
  picture: string;
}

export interface Zone {
  id: number;
  name: Text;
  centre: Point;
  outline: Ring[];
}

export interface District {
  id: number;
  name: Text;
  city: City;
  zone?: Zone;
  centre: Point;
  outline: Ring;
  /** What a square metre of residential land costs here, in riyals. */
  landPrice: number;
}

export interface Advertiser {
  id: number;
  role: 'owner' | 'broker' | 'developer';
  name: Text;
  company?: Text;
  about?: Text;
  /** Nine digits, without the country's code. Some can only be written to, some only called, some neither. */
  phone?: string;
  whatsApp?: string;
  /** The broker's own licence. */
  falLicence?: string;
  /** A picture's name, see pictures.ts. */
  picture: string;
  featured: boolean;
}

/** Kinds of real estate; the ids are those of the filters. */
export interface Kind {
  id: number;
  slug: string;
  name: Text;
  category: 'residential' | 'commercial';
}

export type Purpose = 'sale' | 'rent';
export type Facing = 'north' | 'south' | 'east' | 'west';

export interface Media {
  /** Names of pictures: their addresses are made of these and the record's id. */
  images: string[];
  floorPlans: string[];
}

export interface Licence {
  number: string;
  issuedAt: number;
  expiresAt: number;
}

/** What listings, projects and plans share. Times are milliseconds since the epoch. */
interface Entry {
  id: number;
  reference: string;
  slug: string;
  title: Text;
  description: Text;
  district: District;
  point: Point;
  advertiser: Advertiser;
  licence?: Licence;
  package?: 'premium' | 'featured';
  verified: boolean;
  media: Media;
  postedAt: number;
  updatedAt: number;
  /** Fields and facts that its answers say otherwise than follows from all this, by their names there. */
  sent?: Record<string, unknown>;
}

/** Who has reserved a unit or plot. With `until` it is only held for them while they pay. */
export interface Holder {
  userId: number;
  until?: number;
}

export interface Listing extends Entry {
  type: 'listing';
  kind: Kind;
  purpose: Purpose;
  status: 'available' | 'reserved' | 'sold' | 'rented';
  /** The whole price for a sale, a year's rent otherwise. */
  price: number;
  /** Present for rent: what each way of paying costs, and the usual one. */
  rent?: { yearly?: number; monthly?: number; usual: 'yearly' | 'monthly' };
  /** Square metres. */
  area: number;
  /** 0 is a studio; absent where there are no rooms, as on land. */
  bedrooms?: number;
  bathrooms?: number;
  parking?: number;
  /** Years; 0 is new. */
  age?: number;
  furnishing?: 'furnished' | 'partly' | 'unfurnished';
  streets: { width: number; facing: Facing }[];
  /** What the title-deed registry warns of. */
  deed?: ('constrained' | 'halted' | 'testament' | 'pawned')[];
  /** Keys of the amenities table. */
  amenities: string[];
  /** Expected yearly return in per cent. */
  roi?: number;
  /** The marketplace itself manages it. */
  isOurs?: boolean;
  /** Present for a unit of a project. */
  unit?: { project: Project; number: string; floor: number };
  /** Present for a plot of a plan. */
  plot?: Pick<Plot, 'plan' | 'number'>;
  holder?: Holder;
}

export interface Project extends Entry {
  type: 'project';
  purpose: Purpose;
  kinds: Kind[];
  units: Listing[];
  stage: 'planned' | 'building' | 'ready';
  completedAt: number;
  amenities: string[];
  roi?: number;
}

/** A land subdivision plan, or a master plan whose plots can be reserved. */
export interface Plan extends Entry {
  type: 'plan';
  master: boolean;
  outline: Ring;
  plots: Plot[];
  /** Other developers' plots: drawn on the map, but not on offer. */
  foreignPlots: Pick<Plot, 'id' | 'number' | 'outline'>[];
}

export interface Plot {
  type: 'plot';
  id: number;
  plan: Plan;
  number: string;
  status: 'available' | 'reserved' | 'sold';
  use: 'residential' | 'commercial';
  area: number;
  price: number;
  streets: { width: number; facing: Facing }[];
  outline: Ring;
  holder?: Holder;
}

/** What stands in lists of its own right. */
export type Offer = Listing | Project | Plan;

export interface World {
  /** Saudi Arabia first. */
  countries: Country[];
  cities: City[];
  districts: District[];
  kinds: Kind[];
  advertisers: Advertiser[];
  /** Homes, land and shops on the market, newest first; units of projects are in their project. */
  listings: Listing[];
  projects: Project[];
  plans: Plan[];
  /** Listings, projects, units, plans and plots share one row of ids. */
  find: (id: number | string) => Listing | Project | Plan | Plot | undefined;
}
