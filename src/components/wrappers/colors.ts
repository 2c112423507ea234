/*
 * Gives the many colour names that screens import a value from the small palette in `tone`, so
 * several names often resolve to one tone. The palette is unpacked into local constants once, and
 * every export below is built from those when the module loads; a later change to `tone` would not
 * reach them. Plain names hold a tone as it is, names for see-through colours pass one through
 * `faded` with an opacity from 0 to 1, and the gradients at the end list such values in drawing
 * order. Numbers and hues inside the names do not reliably tell the value, so read the right-hand
 * side before swapping one name for another.
 */
import { faded, type Gradient, tone } from '#/components/theme/colors';

/**
 * Unpacking here lets the exports below use bare tone names, and a tone that `tone` lacks fails in
 * type checking at this point rather than in a screen.
 */
const { ink, night, slate, quiet, muted, faint, edge, line, mist, page, white, clear } = tone;
const { accentDeep, accent, accentSoft, accentLine, accentTint } = tone;
const { greenDeep, green, greenSoft, greenLine, greenTint } = tone;
const { gold, amber, goldLine, goldTint } = tone;
const { redDeep, red, redSoft, redLine, redTint, sea, plum } = tone;

// Accent and states
export const COLOR_WHITE = white;
/**
 * Secondary and primary are the same accent, so a screen that sets one against the other shows no
 * contrast between them.
 */
export const COLOR_SECONDARY = accent;
export const COLOR_PRIMARY = accent;
export const COLOR_TRANSPARENT = clear;
/**
 * The 70 counts transparency, not opacity: 1 - 0.7 leaves the 0.3 that is passed.
 * COLOR_MODAL_30_OPACITY below arrives at the same value by naming the opacity itself.
 */
export const COLOR_TRANSPARENT_70 = faded(ink, 0.3);
export const SECONDARY_LIGHT = accentSoft;
export const COLOR_SECONDARY_DISABLE_OPACITY = accentSoft;
/**
 * Being translucent white, this washes out whatever lies beneath it, whereas COLOR_GRAY_DISABLED
 * is a plain tone that does not depend on its ground.
 */
export const COLOR_DISABLE = faded(white, 0.6);
export const COLOR_GRAY_DISABLED = line;

// Errors and warnings
export const COLOR_ERROR = red;
/**
 * Eight names in this group give the one `red`; only ERROR_LIGHT_RED differs, as the tint. To set
 * one kind of error apart, change its own line and leave `red` alone.
 */
export const ERROR_RED = red;
export const COLOR_ERROR_RED = red;
export const COLOR_ERROR_50 = red;
export const ERROR_LIGHT_RED = redTint;
export const COLOR_ALERT_RED = red;
export const COLOR_RED_WARNING = red;
export const COLOR_RED_40 = red;
export const COLOR_RED_600 = red;

// Backdrops
export const COLOR_LOADER_OPACITY = faded(ink, 0.45);
export const COLOR_MODAL_OPACITY = faded(ink, 0.45);
export const COLOR_MODAL_30_OPACITY = faded(ink, 0.3);
export const COLOR_BLACK_58_OPACITY = faded(ink, 0.58);
export const COLOR_BACKGROUND_COACH_MARK = faded(ink, 0.7);
/**
 * At 0.92 a little of the content that passes beneath still shows through, so this is no
 * substitute for a solid white.
 */
export const COLOR_HEADER_OPACITY = faded(white, 0.92);

// Messages and switches
export const COLOR_TOAST = goldLine;
export const COLOR_ORANGE_TOAST_TOP = amber;
export const COLOR_GREEN_SNACKBAR = greenLine;
export const GREY_200 = edge;
export const COLOR_GRAY_TOGGLE_IOS = edge;

// Contact
export const COLOR_GREEN_050 = greenTint;
export const COLOR_GREEN_060 = green;
export const COLOR_GREEN_BORDER = green;
export const EASY_COLOR_4 = green;
/**
 * Takes the accent's tint and not a red one, so it follows the accent when that changes.
 */
export const COLOR_PINK = accentTint;

// Map fills: a strong and a light one for each state
export const BLUE_SELECTED_PLOT = accent;
/**
 * The light fills are translucent so that the map beneath stays readable. Their opacities differ
 * by hue: 0.35 for blue and green, 0.4 for orange and 0.3 for red.
 */
export const COLOR_BLUE_PLOT_OPACITY = faded(accent, 0.35);
export const ORANGE_SELECTED_PLOT = gold;
/**
 * Built from `amber`, while its strong partner ORANGE_SELECTED_PLOT is `gold`; a change to one of
 * the two tones leaves the other fill as it was.
 */
export const COLOR_ORANGE_PLOT_OPACITY = faded(amber, 0.4);
export const GREEN_SELECTED_PLOT = green;
export const COLOR_GREEN_PLOT_OPACITY = faded(green, 0.35);
export const RED_SELECTED_PLOT = red;
export const COLOR_RED_PLOT_OPACITY = faded(red, 0.3);
export const COLOR_LIGHT_GRAY_154 = edge;
export const COLOR_GREEN_5D = greenSoft;
export const COLOR_PURPLE_DBE = accentLine;
export const COLOR_POLYGON_BOUNDARY = accent;
export const COLOR_PREMIUM_MARKER_BORDER = gold;

// Auctions and marks
export const COLOR_WIN = green;
export const COLOR_PURPULE_1000 = night;
export const COLOR_AUCTION_BANNER = accentTint;
export const COLOR_ACTIVE_TABS = accent;
/**
 * The labels for easy, medium and hard run from green over gold to ink; the hardest is not red,
 * which keeps it apart from the error colours.
 */
export const EASY_LABEL = green;
export const MEDIUM_LABEL = gold;
export const HARD_COLOR_20 = ink;
export const COLOR_VERIFY = green;
export const COLOR_FEATURE_REQUEST = accentTint;
export const COLOR_FEATURE_REQUEST_BORDER = accentLine;
export const COLOR_FEATURED_PLUS_BLACK = ink;
export const COLOR_FEATURED_PLUS_ITEM = goldTint;
export const COLOR_RENT_OPACITY = accentTint;

// Lines, borders and surfaces
export const COLOR_DIVIDER = line;
export const COLOR_DIV_GREY = line;
/** Callers append an opacity of two hexadecimal digits to this one. */
export const SEP_LINE_VERTCAL = ink;
export const BORDER_TOP_COLOR = line;
export const BORDER_COLOR_CIRCLE = line;
export const COLOR_BORDER_BOTTOM_ARROW = ink;
export const COLOR_LIGHT_BORDER = line;
export const COLOR_LIGHT_5 = page;
export const CLOSE_BG = page;
export const CLOSE_ICON_BORDER = line;
export const CROSS_ICON_BG = page;
export const CROSS_ICON_BORDER = line;
export const BGCOLOR_PAYMENT = page;
export const COLOR_DISCLAIMER = goldTint;
export const CARD_TITLE_ONBOARDING = quiet;
export const ONBARDING_CARD_BORDER = line;
export const ONBARDING_SHADOW_BORDER = line;
export const SEEMORE_BUTTON_PURPLE = accent;
export const COLOR_TEXT_PURPLE = accent;
export const COLOR_TEXT_GRAY = quiet;
export const COLOR_MORE_PROFILE_BG = page;

// Shadows
export const SHADOW_COLOR = ink;
/**
 * The digits 015 stand for 0.15. This one carries its opacity in the colour, whereas SHADOW_COLOR
 * is solid ink and needs its strength set elsewhere in a style.
 */
export const COLOR_SHADOW_015 = faded(ink, 0.15);
export const COLOR_BLACK_SHADOW = ink;
export const COLOR_GREY_SHADOW = slate;
export const ANDROID_SHADOW_BG_COLOR = white;

// Whites and blacks
export const COLOR_WHITE_100_OPACITY = faded(white, 0.6);
export const COLOR_WHITE_ASSET = white;
export const COLOR_WHITE_E9 = page;
export const COLOR_WHITE_OPACITY = faded(white, 0.6);
/**
 * Two ways of writing the number stand side by side: 08 here means 0.8, and 50 on the next name
 * means 0.5.
 */
export const COLOR_WHITE_OPACITY_08 = faded(white, 0.8);
export const COLOR_WHITE_OPACITY_50 = faded(white, 0.5);
export const WHITE_OFF_COLOR = page;
/**
 * Solid white, unlike GRAY_600 further down, which is the `quiet` grey; the two are not
 * interchangeable.
 */
export const GRAY_600_WHITE = white;
export const COLOR_BLACK = ink;
export const COLOR_BLACK_100 = ink;
/**
 * Solid ink, as are 70 and 100; the number is no opacity. For see-through black take one of the
 * names with OPACITY below.
 */
export const COLOR_BLACK_50 = ink;
export const COLOR_BLACK_70 = ink;
export const COLOR_BLACK_150 = ink;
export const COLOR_BLACK_222 = ink;
/**
 * The exception in this run: `night`, where its neighbours are `ink`.
 */
export const COLOR_BLACK_300 = night;
export const COLOR_BLACK_600 = ink;
export const COLOR_BLACK_700 = ink;
export const COLOR_BLACK_900 = ink;
export const COLOR_BLACK_950 = ink;
export const COLOR_BLACK_1000 = ink;
export const COLOR_BLACK_DARK = ink;
export const COLOR_BLACK_20_OPACITY = faded(ink, 0.2);
export const COLOR_BLACK_40_OPACITY = faded(ink, 0.4);
/**
 * 02 means 0.2, so this equals COLOR_BLACK_20_OPACITY, and COLOR_BACK_OPACITY_04 likewise equals
 * COLOR_BLACK_40_OPACITY.
 */
export const COLOR_BLACK_OPACITY_02 = faded(ink, 0.2);
export const COLOR_BLACK_OPACITY_08 = faded(ink, 0.8);
export const COLOR_BACK_OPACITY_04 = faded(ink, 0.4);

// Greys for text and glyphs
export const COLOR_GRAY_30 = quiet;
export const COLOR_GRAY_59 = quiet;
export const COLOR_GRAY_61 = quiet;
export const COLOR_GRAY_70 = quiet;
export const COLOR_GRAY_73 = quiet;
export const COLOR_GRAY_85 = quiet;
export const COLOR_GRAY_89 = muted;
export const COLOR_GRAY_96 = muted;
export const COLOR_GRAY_171 = quiet;
export const COLOR_GRAY_300 = muted;
export const COLOR_GRAY_500 = muted;
export const COLOR_GRAY_510 = muted;
export const COLOR_GRAY_530 = quiet;
export const COLOR_GRAY_600 = muted;
export const COLOR_GRAY_700 = quiet;
/**
 * The second number is the opacity: 60 becomes 0.6 over the same `quiet` that COLOR_GRAY_700
 * holds. The 730 names below follow the same pattern.
 */
export const COLOR_GRAY_700_60 = faded(quiet, 0.6);
export const COLOR_GRAY_701 = quiet;
export const COLOR_GRAY_717 = quiet;
export const COLOR_GRAY_7171 = quiet;
export const COLOR_GRAY_730 = quiet;
export const COLOR_GRAY_730_50 = faded(quiet, 0.5);
export const COLOR_GRAY_730_80 = faded(quiet, 0.8);
export const COLOR_GRAY_850 = slate;
export const COLOR_GRAY_900 = ink;
export const COLOR_GRAY_950 = ink;
export const COLOR_GRAY_4C = slate;
/**
 * The one name here for `faint`; the numbered greys around it are other tones.
 */
export const COLOR_GRAY = faint;
export const COLOR_GRAY_COOL = quiet;
export const COLOR_GRAY_COOL_700 = quiet;
export const COLOR_GREY_22 = ink;
export const COLOR_GREY_25 = quiet;
export const COLOR_GREY_DARK = slate;
/**
 * Differs from COLOR_GRAY_600 above, which is `muted`; dropping the prefix changes the shade.
 */
export const GRAY_600 = quiet;
export const GREY_600 = quiet;
export const GREY_99 = muted;
export const COLOR_COOL_GRAY_400 = muted;
export const COLOR_COOL_GRAY_800 = slate;
export const COLOR_COOL_GREY_500 = quiet;
export const COLOR_LIGHT_GRAY = muted;
export const COLOR_LIGHT_GRAY_10 = muted;
export const COLOR_MID_GRAY = muted;
export const COLOR_WARM_GRAY = muted;
export const COLOR_SCARPA_FLOW_1000 = slate;
export const AUTION_DETSIL_GRAY = quiet;

// Greys for lines and borders
export const COLOR_GRAY_20 = line;
export const COLOR_GRAY_25 = edge;
export const COLOR_GRAY_26 = edge;
export const COLOR_GRAY_35 = edge;
export const COLOR_GRAY_50 = edge;
export const COLOR_GRAY_55 = edge;
export const COLOR_GRAY_65 = line;
export const COLOR_GRAY_222 = line;
export const COLOR_GRAY_400 = edge;
export const COLOR_GRAY_C7 = edge;
export const COLOR_GRAY_CB = edge;
export const COLOR_GRAY_D10 = line;
export const COLOR_GRAY_D2 = line;
export const COLOR_GRAY_D2_400 = line;
export const COLOR_GRAY_D22 = line;
export const COLOR_GRAY_D3 = line;
export const COLOR_GRAY_D8 = line;
export const COLOR_GRAY_D9 = line;
export const COLOR_GRAY_DD = line;
export const COLOR_GRAY_DE = line;
export const COLOR_GRAY_E1 = line;
export const COLOR_GRAY_E8 = line;
export const COLOR_GREY_20 = line;
export const COLOR_COOL_GRAY_100 = line;

// Greys for grounds
export const COLOR_GRAY_0015 = page;
export const COLOR_GRAY_005 = page;
export const COLOR_GRAY_050 = page;
export const COLOR_GRAY_5 = page;
export const COLOR_GRAY_7 = page;
export const COLOR_GRAY_8 = page;
export const COLOR_GRAY_9 = page;
export const COLOR_GRAY_10 = page;
export const COLOR_GRAY_15 = page;
/**
 * Stands among the grounds but holds `line`, the tone of the dividers; a divider drawn with
 * COLOR_DIVIDER on this ground would not be seen.
 */
export const COLOR_GRAY_200 = line;
export const COLOR_GRAY_250 = mist;
export const COLOR_GRAY_DA = mist;
export const COLOR_GRAY_F0 = mist;
export const COLOR_GRAY_F7 = page;
export const COLOR_GRAY_LIGHT_100 = page;
/**
 * Translucent ink darkens whatever it covers, so it also works over a picture or a tint, where the
 * solid `page` would hide what is beneath.
 */
export const COLOR_GRAY_OPACITY = faded(ink, 0.08);
export const COLOR_GREY_1 = mist;
export const COLOR_GREY_06_OPACITY = faded(ink, 0.6);
/**
 * The name suggests 0.115; the opacity passed is 0.12.
 */
export const COLOR_GREY_115_OPACITY = faded(ink, 0.12);
export const COLOR_GREY_5_OPACITY = faded(ink, 0.05);
export const COLOR_GREY_E8 = line;
export const COLOR_GREY_OPACITY = faded(ink, 0.5);
export const COLOR_COOL_GRAY_050 = page;
export const COLOR_COOL_GREY = mist;
export const COLOR_LIGHTER_LIGHT_GRAY = page;
export const COLOR_MORE_LIGHT_GRAY = page;
export const COLOR_BACKGROUND_LIGHT_GRAY = page;

// Greens
export const COLOR_GREEN_1 = greenTint;
export const COLOR_GREEN_5 = greenTint;
export const COLOR_GREEN_20 = greenLine;
export const COLOR_GREEN_30 = green;
export const COLOR_GREEN_50 = green;
/**
 * 60 and 70 are pale tints although 50 is the full green, and 75 is the deep one. Moving one step
 * along the numbers can therefore turn a dark text colour into a ground.
 */
export const COLOR_GREEN_60 = greenTint;
export const COLOR_GREEN_70 = greenTint;
/**
 * A second spelling of the name above with the same value; both are exported, so each must stay
 * for as long as something imports it.
 */
export const COLOR_GREEEN_70 = greenTint;
export const COLOR_GREEN_75 = greenDeep;
export const COLOR_GREEN_600 = green;
export const COLOR_GREEN_800 = green;
export const COLOR_GREEN_900 = green;
export const COLOR_GREEN_1000 = greenDeep;
export const COLOR_GREEN_200_OPACITY = faded(green, 0.25);
export const COLOR_GREEN_F2 = greenTint;
export const COLOR_LIGHT_GREEN = greenTint;
export const GREEN_100 = greenTint;
export const LIGHT_GREEN_00 = greenTint;
export const SECONDARY_GREEN = green;

// Reds; the pinks of the names are the accent's tints
export const COLOR_RED = red;
export const COLOR_RED_25 = redTint;
export const COLOR_RED_30 = redTint;
export const COLOR_RED_35 = redTint;
/**
 * 100 is the full red while 200 is `redLine`, a different tone of the family.
 */
export const COLOR_RED_100 = red;
export const COLOR_RED_200 = redLine;
export const COLOR_RED_400 = red;
export const COLOR_RED_900 = redDeep;
export const COLOR_RED_OPACITY = faded(red, 0.12);
export const COLOR_REDISH = accentTint;
export const COLOR_DARK_RED = redDeep;
export const DARK_RED = redDeep;
/**
 * This and COLOR_LIGHT_PINK_01 are the two pinks that stay with the reds; the others follow the
 * accent.
 */
export const COLOR_PINK_400 = redSoft;
export const LIGHT_PINK = accentTint;
export const LIGHT_PINK_BACKGROUND = accentTint;
export const COLOR_LIGHT_PINK_01 = redTint;

// Purples
export const COLOR_PURPLE_10 = accentTint;
export const COLOR_PURPLE_150 = plum;
export const COLOR_PURPLE_200 = accentLine;
export const COLOR_PURPLE_300 = accentDeep;
export const COLOR_PURPLE_400 = accent;
export const COLOR_PURPLE_500 = accent;
export const COLOR_PURPLE_600 = accent;
export const COLOR_PURPLE_700 = accentDeep;
export const COLOR_PURPLE_750 = accentDeep;
export const COLOR_PURPLE_800 = accentDeep;
export const COLOR_PURPLE_875 = night;
export const COLOR_PURPLE_974 = plum;
export const COLOR_PURPLE_1100 = night;
export const COLOR_PURPLE_C19 = accentLine;
export const COLOR_PURPLE_20_OPACITY = faded(accent, 0.2);
/**
 * The opacity passed is 0.4, not 1. COLOR_PURPLE_20_OPACITY above does match its number.
 */
export const COLOR_PURPLE_100_OPACITY = faded(accent, 0.4);
export const COLOR_PURPULE_900 = ink;
export const COLOR_LIGHT_PURPLE = accentTint;

// Blues
export const COLOR_BLUE = accent;
export const COLOR_BLUE_05 = accentTint;
export const COLOR_BLUE_10 = accentTint;
export const COLOR_BLUE_27 = accent;
/**
 * The one blue that is not a shade of the accent: it keeps its hue if the accent is replaced.
 */
export const COLOR_BLUE_100 = sea;
export const COLOR_BLUE_300 = accentSoft;
export const COLOR_BLUE_400 = accent;
export const COLOR_BLUE_410 = accent;
export const COLOR_BLUE_660 = accent;
export const COLOR_BLUE_730 = accent;
export const COLOR_BLUE_800 = accentDeep;
export const COLOR_BLUE_5050 = accentDeep;
export const COLOR_BLUE_A3F6 = accentSoft;
export const COLOR_BLUE_LIGHT = accentTint;
export const COLOR_COOL_BLUE = accentDeep;
export const COLOR_LIGHT_BLUE = accentTint;
export const COLOR_LIGHT_BLUE_1 = accentSoft;
export const BLUE_600 = accent;
export const BLUE_LIGHT = accentTint;
export const LIGHT_BLUE = accentTint;
export const NAVY_BLUE = accentDeep;

// Yellows, ambers and oranges
export const COLOR_YELLOW_10 = goldTint;
export const COLOR_YELLOW_100 = goldTint;
export const COLOR_YELLOW_200 = goldLine;
export const COLOR_YELLOW_600 = gold;
/**
 * A pale tint between two golds, 600 above and YELLOW_800 below, so it does not suit text as they
 * do.
 */
export const COLOR_YELLOW_700 = goldTint;
export const COLOR_YELLOW_D13 = gold;
export const COLOR_YELLOW_F2E4 = goldTint;
export const COLOR_YELLOW_F3F8 = goldTint;
/**
 * Takes the green tint, unlike the other names of this group, which hold gold or amber tones.
 */
export const COLOR_YELLOW_F5E5 = greenTint;
export const YELLOW_800 = gold;
export const SECONDARY_YELLO = amber;
export const COLOR_AMBER_100 = goldTint;
export const COLOR_AMBER_600 = gold;
export const COLOR_ORANGE_100 = gold;
export const COLOR_ORANGE_200 = gold;
export const COLOR_LIGHT_ORANGE = goldTint;
export const COLOR_GOLDEN_LIGHT = amber;

// Ends of gradients that screens compose: the shading of card pictures
export const COLOR_GRADIENT_WHITE = faded(ink, 0);
export const COLOR_GRADIENT_33BLACK = faded(ink, 0.33);
export const COLOR_GRADIENT_99BLACK = faded(ink, 0.85);

// Tag bands of result cards
export const FEATURED_PLUS_GRADIENT: Gradient = [goldLine, goldTint];
export const FEATURED_GRADIENT: Gradient = [goldTint, white];
/**
 * The very same array and not a copy, so the platforms cannot drift apart until this line gets a
 * value of its own.
 */
export const FEATURED_GRADIENT_ANDROID: Gradient = FEATURED_GRADIENT;
export const PROJECT_GRADIENT: Gradient = [accentLine, accentTint];
export const SOLD_GRADIENT: Gradient = [redTint, white];
export const MASTERPLAN_GRADIENT: Gradient = [accentTint, white];
export const DEFAULT_GRADIENT: Gradient = [page, white];

/** The featured-plus map marker; the second colour also serves as its pointer, the third as its top border. */
export const FEATURE_PLUS_GRADIENT: readonly [string, string, string] = [goldTint, goldLine, amber];

export const COLOR_GRADIANT_SRP_TITLE: Gradient = [accentTint, white];
/**
 * The same two colours as the title above in the opposite order. They are written out twice, so
 * change both lines together.
 */
export const COLOR_GRADIANT_SRP_TITLE_REVERSE: Gradient = [white, accentTint];
/**
 * Dark first and clear last, while COLOR_OVERLAY runs from clear to dark; exchanging them would
 * shade the opposite edge of a picture.
 */
export const GALLERY_GRADIENT: Gradient = [faded(ink, 0.7), faded(ink, 0)];
export const COLOR_OVERLAY: Gradient = [faded(ink, 0), faded(ink, 0.8)];
/**
 * Starts from white at opacity 0 so that both ends share a hue and only the opacity rises.
 * BOTTOM_ABS_BTNS_BG below has the same ends.
 */
export const COLOR_OVERLAY_WHITE: Gradient = [faded(white, 0), white];
export const COLOR_GRADIENT_01: Gradient = [faded(ink, 0.08), faded(ink, 0)];
export const BID_DETAIL_GRADIENT: Gradient = [goldTint, white];
export const COLOR_WIN_GRADIENT: Gradient = [greenTint, greenLine];
export const COLOR_BLUE_LIGHT_GRADIENT: Gradient = [accentTint, white];
export const COLOR_ZOZI_LABEL_GRADIENT: Gradient = [greenTint, white];
export const COLOR_RED_WHITE_GRADIENT: Gradient = [accent, accentLine];
/**
 * Two equal ends draw a flat colour, which serves a component that insists on a gradient where
 * none should be seen.
 */
export const COLOR_NO_GRADIENT: Gradient = [line, line];
export const GRADIENT_SECONDARY_COLOR: Gradient = [accent, accentDeep];
export const BOTTOM_ABS_BTNS_BG: Gradient = [faded(white, 0), white];

/** A strip that stands in for a shadow, with the place of each of its colours from 0 to 1. */
export const ANDROID_SHADOW: Gradient = [faded(ink, 0), ink];
/**
 * Needs one number for each colour of ANDROID_SHADOW, in rising order: 0 places the clear end and
 * 1 the solid ink. A third colour there needs a third number here.
 */
export const ANDROID_SHADOW_LOCATIONS: readonly [number, number, ...number[]] = [0, 1];
