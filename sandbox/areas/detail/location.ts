import type { Fields } from './fields';

/** Listings without pictures come from the licence register, which knows the deed's text but no exact position. */
export const locationFields: Fields = ({ id, media, district }) => {
  if (media.images.length) return { isApproxLocation: false };
  const plot = `القطعة رقم ${100 + (id % 800)} من المخطط رقم ${2000 + (district.id % 1700)}`;
  return {
    isApproxLocation: true,
    zoziMojDesc: `${plot} الواقع في حي ${district.name.ar} بمدينة ${district.city.name.ar}`,
  };
};
