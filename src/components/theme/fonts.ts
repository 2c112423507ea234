import { Jost_300Light } from '@expo-google-fonts/jost/300Light';
import { Jost_400Regular } from '@expo-google-fonts/jost/400Regular';
import { Jost_400Regular_Italic } from '@expo-google-fonts/jost/400Regular_Italic';
import { Jost_500Medium } from '@expo-google-fonts/jost/500Medium';
import { Jost_600SemiBold } from '@expo-google-fonts/jost/600SemiBold';
import { Jost_700Bold } from '@expo-google-fonts/jost/700Bold';
import { Jost_800ExtraBold } from '@expo-google-fonts/jost/800ExtraBold';
import { Jost_900Black } from '@expo-google-fonts/jost/900Black';
import { NotoKufiArabic_300Light } from '@expo-google-fonts/noto-kufi-arabic/300Light';
import { NotoKufiArabic_400Regular } from '@expo-google-fonts/noto-kufi-arabic/400Regular';
import { NotoKufiArabic_500Medium } from '@expo-google-fonts/noto-kufi-arabic/500Medium';
import { NotoKufiArabic_600SemiBold } from '@expo-google-fonts/noto-kufi-arabic/600SemiBold';
import { NotoKufiArabic_700Bold } from '@expo-google-fonts/noto-kufi-arabic/700Bold';
import { NotoKufiArabic_800ExtraBold } from '@expo-google-fonts/noto-kufi-arabic/800ExtraBold';
import { NotoKufiArabic_900Black } from '@expo-google-fonts/noto-kufi-arabic/900Black';
import { isRTL } from '#/platform/direction';
import { addFaces, fetchFaces } from '#/platform/faces';
import { afterLaunch } from '#/platform/launch';
import { customLogger } from '#/services/log';

type Faces = Record<string, number>;

/** The fonts that nearly every screen uses, and those that few do. */
const LATIN: Faces[] = [
  {
    'Jost-Regular': Jost_400Regular,
    'Jost-Medium': Jost_500Medium,
    'Jost-SemiBold': Jost_600SemiBold,
    'Jost-Bold': Jost_700Bold,
  },
  {
    'Jost-Light': Jost_300Light,
    'Jost-Italic': Jost_400Regular_Italic,
    'Jost-ExtraBold': Jost_800ExtraBold,
    'Jost-Black': Jost_900Black,
  },
];
const ARABIC: Faces[] = [
  {
    'NotoKufiArabic-Regular': NotoKufiArabic_400Regular,
    'NotoKufiArabic-Medium': NotoKufiArabic_500Medium,
    'NotoKufiArabic-SemiBold': NotoKufiArabic_600SemiBold,
    'NotoKufiArabic-Bold': NotoKufiArabic_700Bold,
  },
  {
    'NotoKufiArabic-Light': NotoKufiArabic_300Light,
    'NotoKufiArabic-ExtraBold': NotoKufiArabic_800ExtraBold,
    'NotoKufiArabic-Black': NotoKufiArabic_900Black,
  },
];

/** A font that fails to load falls back to the system font; the app doesn't wait for it again. */
const load = (faces: Faces, add = addFaces) => add(faces).catch(problem => customLogger('fonts', problem));

/** Resolves once the first screen's fonts are loaded; the others load when that shows its content. */
export async function loadFaces() {
  const [first = {}, ...rest] = isRTL() ? [...ARABIC, ...LATIN] : [...LATIN, ...ARABIC];
  await load(first, fetchFaces);
  afterLaunch(() => {
    rest.reduce((before, faces) => before.then(() => load(faces)), Promise.resolve());
  });
}
