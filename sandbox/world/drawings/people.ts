/*
 * Draws portraits and company signs that fill a whole sheet, as strings of shapes without the svg
 * around them. The table at the end maps a picture name to its function. A portrait picks its
 * colours and then stacks ground, clothes, face and head covering, with both kinds sharing one
 * face. The signs pick colours and stand on fixed coordinates around the middle, because the frame
 * they are shown in cuts the sides or the top and bottom away.
 */
import { darker, HEIGHT, layers, lighter, oval, path, rect, type Stage, stroke, times, WIDTH } from './kit';

/** Portraits and signs are square: they fill the middle of the sheet. */
const MIDDLE = WIDTH / 2;

const grounds = ['#DDE3F7', '#F6E3D2', '#DDEEE3', '#F4DDE0', '#E3E1F4', '#FBEBC8', '#D7EBEE'];
const skins = ['#E9BE98', '#D9A67C', '#C48D62', '#F0CDAA'];

/**
 * The neck comes first so that the head covers its upper end. Heights are fixed and widths count
 * from the middle, and beard, headcloth and scarf are drawn to fit them, so moving the face means
 * moving those as well. Only the bend of the mouth is left to chance.
 */
const face = ({ pick }: Stage, skin: string) =>
  layers(
    path(`M${MIDDLE - 34} 290h68v74h-68z`, darker(skin, 0.1)),
    oval(MIDDLE, 226, 72, 86, skin),
    oval(MIDDLE - 27, 222, 6, 7, '#33283B'),
    oval(MIDDLE + 27, 222, 6, 7, '#33283B'),
    stroke(
      `M${MIDDLE - 40} 203q13 -9 26 -1M${MIDDLE + 14} 202q13 -8 26 1`,
      '#4A3830',
      5,
      'stroke-linecap="round"',
    ),
    stroke(`M${MIDDLE} 228q-7 16 2 18`, darker(skin, 0.22), 4, 'stroke-linecap="round"'),
    stroke(
      `M${MIDDLE - 20} 266q20 ${pick([12, 16, 20])} 40 0`,
      darker(skin, 0.45),
      5,
      'stroke-linecap="round"',
    ),
  );

const man = (stage: Stage) => {
  const { pick, chance } = stage;
  const skin = pick(skins);
  // Both throws are made before anything is drawn, so the ground's colour comes from the same
  // throw with or without a beard.
  const [beard, red] = [chance(0.7), chance(0.6)];
  const cloth = '#FFFFFF';
  const ink = red ? '#C2434A' : '#E3E2EA';
  // The beard covers the mouth of the face, so a new one is drawn on it in the colour of the skin.
  // The headcloth follows and hides the edges of beard and head, then its pattern, and the cord
  // comes last to lie over both.
  return layers(
    rect(0, 0, WIDTH, HEIGHT, pick(grounds)),
    // A thobe, its collar and buttons.
    path(`M${MIDDLE - 190} 480q6 -118 110 -136l80 -14l80 14q104 18 110 136z`, '#FBFAFD'),
    face(stage, skin),
    path(`M${MIDDLE - 46} 336l46 26l46 -26l8 26l-54 26l-54 -26z`, '#EDECF3'),
    times(3, i => oval(MIDDLE, 400 + i * 28, 4, 4, '#C9C8D6')),
    beard &&
      path(`M${MIDDLE - 72} 232q2 84 72 90q70 -6 72 -90q-6 30 -30 30h-84q-24 0 -30 -30z`, '#3A2C2E') +
        stroke(`M${MIDDLE - 18} 270q18 12 36 0`, skin, 6, 'stroke-linecap="round"'),
    // The headcloth and its cord.
    path(
      `M${MIDDLE - 84} 196q-8 -92 84 -96q92 4 84 96q26 70 42 186q-44 -10 -62 -44q20 -70 -2 -148q-62 -22 -124 0q-22 78 -2 148q-18 34 -62 44q16 -116 42 -186z`,
      cloth,
    ),
    times(6, i =>
      stroke(
        `M${MIDDLE - 96 - i * 3} ${220 + i * 22}l34 8M${MIDDLE + 96 + i * 3} ${220 + i * 22}l-34 8`,
        ink,
        4,
        'opacity=".7"',
      ),
    ),
    times(7, i => stroke(`M${MIDDLE - 60 + i * 20} 118l0 38`, ink, 3, 'opacity=".6"')),
    path(`M${MIDDLE - 84} 176q84 -46 168 0l-2 -16q-82 -44 -164 0z`, '#2B2533'),
    path(`M${MIDDLE - 82} 158q82 -44 164 0l-2 -12q-80 -42 -160 0z`, '#3B3444'),
  );
};

const woman = (stage: Stage) => {
  const { pick } = stage;
  const skin = pick(skins);
  const scarf = pick(['#3C3A56', '#7C5B73', '#4F6F73', '#8A6B52', '#2F3146']);
  // The scarf goes behind the face and a lighter band in front of it. The inner edge of the band
  // lies 66 from the middle while the head is 72 wide to either side, so the band covers the
  // head's edge. The fold below hides most of the neck.
  return layers(
    rect(0, 0, WIDTH, HEIGHT, pick(grounds)),
    path(`M${MIDDLE - 180} 480q10 -110 100 -136h160q90 26 100 136z`, darker(scarf, 0.2)),
    path(
      `M${MIDDLE} 104q-106 0 -106 122q0 80 -34 134q70 40 140 40t140 -40q-34 -54 -34 -134q0 -122 -106 -122z`,
      scarf,
    ),
    face(stage, skin),
    path(
      `M${MIDDLE} 128q-82 0 -82 100q4 66 50 98q-30 -40 -34 -98q0 -62 66 -64q66 2 66 64q-4 58 -34 98q46 -32 50 -98q0 -100 -82 -100z`,
      lighter(scarf, 0.1),
    ),
    path(`M${MIDDLE - 62} 314q62 34 124 0q30 40 40 66q-100 50 -204 0q10 -30 40 -66z`, lighter(scarf, 0.06)),
    stroke(`M${MIDDLE - 50} 338q50 30 112 10`, darker(scarf, 0.2), 4, 'stroke-linecap="round" opacity=".6"'),
  );
};

/** A company's sign: a roof, a palm, an arch, a wave of sand or a key, in two colours. */
const logo = (stage: Stage) => {
  const { pick } = stage;
  const colour = pick(['#2F5D62', '#8A4B32', '#35508A', '#5B4478', '#2E6B4A', '#96642A', '#7A2F45']);
  const light = pick(['#E8C98F', '#F1E4CE', '#CFE3D8']);
  const white = '#FFFFFF';
  // All signs are built and one is picked afterwards. Building them throws no dice, so a new sign
  // can be added without a further throw. It should stay between 120 and 600, which is all that a
  // square shows of the sheet.
  const signs = [
    path(`M210 300L360 170L510 300h-46l-104 -90l-104 90z`, white) + rect(300, 290, 120, 60, light, 4),
    path('M250 350V230a110 110 0 0 1 220 0V350h-44V232a66 66 0 0 0 -132 0V350z', white) +
      oval(360, 300, 26, 26, light),
    // A star of two squares.
    rect(290, 170, 140, 140, white) +
      rect(290, 170, 140, 140, white, 0, 'transform="rotate(45 360 240)"') +
      oval(360, 240, 44, 44, colour) +
      oval(360, 240, 24, 24, light),
    path('M200 300q80 -96 160 -20t160 -20v34q-80 64 -160 14t-160 26z', white) +
      path('M200 346q80 -60 160 -8t160 -20v24q-80 44 -160 4t-160 30z', light) +
      oval(430, 190, 30, 30, light),
    rect(254, 210, 60, 140, light, 6) + rect(330, 166, 60, 184, white, 6) + rect(406, 192, 60, 158, light, 6),
    path('M360 160l110 64v128l-110 -64l-110 64V224z', white) + path('M360 288l110 64H250z', light),
  ];
  // In the star sign a ring has this same ground colour and so looks like a hole in the white.
  return rect(0, 0, WIDTH, HEIGHT, colour) + pick(signs);
};

/** A sign that is four times as wide as high, so only the middle of the sheet shows. */
const wideLogo = ({ pick }: Stage) => {
  const colour = pick(['#2F5D62', '#8A4B32', '#35508A', '#7A2F45']);
  // At four to one, only heights from 150 to 330 are seen, and the sign keeps within 180 to 312.
  // The letters start up to 28 lower but lose as much in height, so all end at 290, and the line
  // below ends with the last letter at 672.
  return layers(
    rect(0, 0, WIDTH, HEIGHT, '#FFFFFF'),
    path('M30 300L100 180L170 300h-30l-40 -70l-40 70z', colour),
    // Letters, as far as one reads them at this size.
    times(9, i => rect(200 + i * 54, 200 + (i % 3) * 14, 40, 90 - (i % 3) * 14, colour, 6)),
    rect(200, 304, 472, 8, colour),
  );
};

/** A white sign without a ground, drawn for the company's own dark letterhead. */
const whiteLogo = () =>
  layers(
    path('M210 300L360 170L510 300h-46l-104 -90l-104 90z', '#FFFFFF'),
    rect(300, 290, 120, 60, '#FFFFFF', 4),
  );

/**
 * The keys with a hyphen need quotes. The white sign takes no Stage, yet can be called like the
 * others, since an extra argument is ignored.
 */
export const people = { man, woman, logo, 'wide-logo': wideLogo, 'white-logo': whiteLogo };
