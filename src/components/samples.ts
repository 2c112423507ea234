import type { ReactElement } from 'react';
import { isRTL } from '#/platform/direction';

/** One entry of `/kit`. `isWide` is for a widget that brings its own page margins. */
export type Sample = { name: string; element: ReactElement; isWide?: boolean };

/** Picks a sample's text by the current language. */
export const say = (arabic: string, english: string) => (isRTL() ? arabic : english);
export const HOME = say('فيلا للبيع في حي الملقا', 'Villa for sale in Al Malqa');
export const DISTRICTS = isRTL()
  ? ['الملقا', 'النرجس', 'الياسمين', 'حطين', 'العارض', 'القيروان', 'الصحافة', 'الربيع']
  : ['Al Malqa', 'An Narjis', 'Al Yasmin', 'Hittin', 'Al Arid', 'Al Qirawan', 'As Sahafah', 'Ar Rabi'];
export const LONG = say(
  'فيلا حديثة في موقع هادئ قريب من المدارس والخدمات، بتشطيب راقٍ وحديقة خاصة ومسبح، وتتسع لعائلة كبيرة مع ملحق مستقل للضيوف.',
  'A new villa in a quiet place near schools and shops, finely finished, with a garden and a pool of its own, large enough for a big family and with a separate annex for guests.',
);
