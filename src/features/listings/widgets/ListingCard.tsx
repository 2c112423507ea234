import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { type ContactCard, cardOffer, isTaken } from '#/domain/listing/contact';
import { cardFacts, firstFacts, roomFacts } from '#/domain/listing/facts';
import { type ListingView, TAGS } from '#/domain/listing/listing';
import { planAddress, planFacts } from '#/domain/listing/planCard';
import { compactRange, startingPrices } from '#/domain/listing/prices';
import { hasSecondRent } from '#/domain/listing/rail';
import { useWindowWidth } from '#/platform/windowSize';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { testIds } from '#/services/names/testIds';
import { strings } from '#/services/texts';
import { type CardOrigin, cardEvent } from '../place';
import { cardWidth, insideOf } from '../preload';
import { useCard } from '../useCard';
import { useContact } from '../useContact';
import { CardNotice } from './buttons';
import { CardPhotos } from './CardPhotos';
import { ContactButtons } from './ContactButtons';
import { CARD_FRAME, RESULT_PHOTO_HEIGHT } from './cardFrame';
import { FactRow } from './FactRow';
import { Heart } from './Heart';
import { PriceLines } from './PriceLines';
import { ReturnLine } from './ReturnLine';
import { VirediroTags } from './tags';

type Line = 'price' | 'type' | 'title' | 'rooms' | 'facts' | 'planFacts' | 'few' | 'address' | 'planAddress';
type Look = {
  /** Decides which buttons the card has to contact the advertiser. */
  offer: ContactCard;
  width: (windowWidth: number) => number;
  photo: { height: number; most?: number };
  /** What stands below the picture, from top to bottom. */
  lines: readonly Line[];
  /** The price stands beside small buttons instead of above large ones. */
  isCompact?: boolean;
  /** How many prices a rent may show; 1 by default. */
  mostPrices?: number;
  /** Shows how long ago the listing was published, in place of the price. */
  hasAge?: boolean;
  /** The page that the requirement form names as its source, if that is not the card's own page. */
  interestFrom?: string;
  entryPoint?: string;
  /** The analytics events for the card's heart and for a swipe through its photos. */
  tells?: { save: string; unsave: string; swipe: string };
  /** Shows only the lowest of a project's prices. */
  startsAt?: true;
  /** Only these of the listing's labels stand over the picture. */
  labels?: readonly string[];
  isCentred?: true;
  isInList?: boolean;
  hasNeighbours?: boolean;
  hasSimilar?: boolean;
  isInRail?: boolean;
};

const WHOLE: readonly Line[] = ['price', 'type', 'facts', 'address'];

/** Narrow enough to show a part of the next card at the side. */
const homeWidth = (windowWidth: number) => Math.round(0.78 * windowWidth);

const DEAL = {
  width: cardWidth,
  photo: { height: RESULT_PHOTO_HEIGHT },
  isCompact: true,
  mostPrices: 2,
  startsAt: true,
  entryPoint: consts.DEALS_LIST_PAGE,
  tells: {
    save: events.SAVE_PROP_DETAILS_EVENT,
    unsave: events.UNSAVE_PROP_DETAILS_EVENT,
    swipe: params.IMG_SCROLL,
  },
  labels: [TAGS.FEATURED_PLUS, TAGS.FEATURED],
  isCentred: true,
} as const;

const RESULT = {
  offer: 'result',
  width: cardWidth,
  photo: { height: RESULT_PHOTO_HEIGHT },
  lines: WHOLE,
  isInList: true,
  hasSimilar: true,
} as const;

const LOOKS = {
  /** A result of a search. */
  result: { ...RESULT, hasNeighbours: true },
  /** In the projects tab. It has no neighbours, because the server only knows those of the results. */
  project: RESULT,
  /** A home in another country. The store keeps neighbours and similar homes only for the results. */
  abroad: { offer: 'result', width: cardWidth, photo: { height: RESULT_PHOTO_HEIGHT }, lines: WHOLE },
  /** In the full list of similar or nearby listings, or in a list of the user's marks. */
  related: {
    offer: 'result',
    width: cardWidth,
    photo: { height: RESULT_PHOTO_HEIGHT },
    lines: WHOLE,
    isCentred: true,
  },
  /** In a rail of similar, nearby or saved listings. It has one photo, so that a swipe moves the rail. */
  rail: {
    offer: 'result',
    width: windowWidth => windowWidth - 60,
    photo: { height: 170, most: 1 },
    lines: WHOLE,
    isInRail: true,
  },
  /** A home like the one that was opened. */
  similar: {
    offer: 'result',
    width: windowWidth => Math.min(294, windowWidth - 60),
    photo: { height: 128, most: 1 },
    lines: ['type', 'few'],
    isCompact: true,
  },
  /** In a rail of the home page. */
  home: {
    offer: 'home',
    width: homeWidth,
    photo: { height: 144, most: 1 },
    lines: ['title', 'address'],
    isCompact: true,
    mostPrices: 2,
    startsAt: true,
    interestFrom: consts.HOME,
    entryPoint: consts.HOME,
    tells: DEAL.tells,
    labels: [TAGS.SOLD, TAGS.FEATURED_PLUS, TAGS.FEATURED],
    isCentred: true,
  },
  /** A master plan in a rail of the home page. */
  homePlan: {
    offer: 'home',
    width: homeWidth,
    photo: { height: 144, most: 1 },
    lines: ['title', 'planAddress'],
    isCompact: true,
    hasAge: true,
    labels: [],
    isCentred: true,
  },
  /** Among the deals of a city. */
  deal: { ...DEAL, offer: 'deal', lines: ['title', 'address', 'rooms'] },
  /** A master plan among the deals of a city. */
  dealPlan: {
    ...DEAL,
    offer: 'deal',
    lines: ['title', 'address', 'planFacts'],
    labels: [TAGS.MASTERPLAN],
  },
} as const satisfies Record<string, Look>;
export type CardLook = keyof typeof LOOKS;

/** What a listing is: "Villa for sale", or a project by its name. */
function typeOf({ isWhole, info }: ListingView) {
  const { title = '', propertySubType: type, propertyFor } = info;
  if (isWhole || !type) return title;
  return strings(propertyFor === consts.PROPERTY_RENT ? 'propertyList.forRent' : 'propertyList.forSale', {
    type,
  });
}

type CardProps = {
  view: ListingView;
  look?: CardLook;
  place: CardOrigin;
  /** Its place in the list, from 0. */
  index?: number;
  /** The only card of its row, which it fills. */
  isAlone?: boolean;
  /** The name of the home page's rail in analytics events, if the card stands in one. */
  section?: string;
  onOpen?: () => void;
};

/** A listing in a list or a row. */
export function ListingCard({ view, look = 'result', place, index, isAlone, section, onOpen }: CardProps) {
  const row: Look = LOOKS[look];
  const { photo, lines, isCompact, mostPrices, startsAt, hasAge, tells, labels } = row;
  const tellsRent = startsAt && view.kind !== 'plan';
  const told = tellsRent && { [params.IS_MONTHLY_FREQ]: hasSecondRent(view.record) };
  const { open, showInterest } = useCard(view, place, index, {
    ...row,
    section,
    onOpen,
    ...(told && { told }),
  });
  const { call, whatsApp } = useContact(view, place, index);
  const { strip, notice, buttons, main } = cardOffer(view, row.offer);
  const windowWidth = useWindowWidth();
  const whole = isAlone ? cardWidth(windowWidth) : row.width(windowWidth);
  const prices = view.isWhole ? (startsAt ? startingPrices : compactRange)(view.info) : view.prices;
  const words = {
    price: () => (prices.length ? <PriceLines key="price" prices={prices} /> : null),
    type: () => <Words key="type" text={typeOf(view)} isStrong={view.isWhole} />,
    title: () => <Words key="title" text={view.info.title || typeOf(view)} isStrong />,
    rooms: () => <FactRow key="rooms" facts={roomFacts(view)} />,
    facts: () => <FactRow key="facts" facts={cardFacts(view.facts, 'brief')} />,
    planFacts: () => <FactRow key="planFacts" facts={planFacts(view)} />,
    few: () => (
      <FactRow key="few" facts={view.isWhole ? firstFacts(view) : cardFacts(view.facts, 'compact', 2)} />
    ),
    address: () => <Words key="address" text={view.info.address} icon={ICONOGRAPHY.MAP_MARKER} />,
    planAddress: () => <Words key="planAddress" text={planAddress(view)} icon={ICONOGRAPHY.MAP_MARKER} />,
  };
  const isPriced = isCompact && !notice && buttons[0] !== 'interest';
  const why = strip ?? notice;
  // Above a price or buttons, `why` is a line of text. Alone it is a `CardNotice`.
  const isNoted = Boolean(why) && (isPriced || buttons.length > 0);

  return (
    <View
      testID={testIds.virediroCard}
      style={[styles.card, { width: whole }, row.isInList && styles.inList, row.isCentred && styles.centred]}
    >
      <View>
        <CardPhotos
          view={view}
          width={insideOf(whole)}
          height={photo.height}
          most={photo.most}
          onPress={open}
          onSwipe={tells && (() => trackEventName(tells.swipe, cardEvent(view, place, index)))}
        />
        <VirediroTags tags={labels ? view.labels.filter(({ type }) => labels.includes(type)) : view.labels} />
      </View>
      <View style={styles.body}>
        <Touch role="link" isLarge fade={0.7} onPress={open} style={styles.words}>
          {lines.map(line => words[line]())}
        </Touch>
        {view.record.roiPrediction && !isCompact ? (
          <ReturnLine view={view} place={place} index={index} />
        ) : null}
        {isNoted ? <Text style={styles.note}>{why}</Text> : null}
        {isPriced || why || buttons.length ? (
          <View testID={testIds.virediroCTA} style={styles.foot}>
            {isPriced && hasAge ? (
              <Text numberOfLines={1} style={styles.note}>
                {view.record.ageOfListing}
              </Text>
            ) : null}
            {isPriced && !hasAge ? (
              <PriceLines prices={prices} look="small" most={mostPrices} otherwise={strings('app.na')} />
            ) : null}
            {why && !isNoted ? (
              <CardNotice text={why} isGone={Boolean(strip) && !isTaken(view)} />
            ) : (
              <ContactButtons
                buttons={buttons}
                isBare={isCompact}
                main={main}
                onPress={{ call, whatsApp, interest: showInterest }}
              />
            )}
          </View>
        ) : null}
      </View>
      <Heart
        view={view}
        place={place}
        index={index}
        isPlain={view.kind !== 'plan' && !tells}
        eventNames={tells ?? (view.kind === 'plan' ? PLAN_HEART : undefined)}
      />
    </View>
  );
}

const PLAN_HEART = { save: events.SAVE_MUHAKATAT_LIST_EVENT, unsave: events.UNSAVE_MUHAKATAT_LIST_EVENT };

type WordsProps = { text?: string; icon?: string; isStrong?: boolean };

const Words = ({ text, icon, isStrong }: WordsProps) =>
  text ? (
    <View style={styles.line}>
      {icon ? <Glyph name={icon} size={18} color={tone.quiet} /> : null}
      <Text numberOfLines={1} style={[styles.text, isStrong && styles.strong]}>
        {text}
      </Text>
    </View>
  ) : null;

const styles = StyleSheet.create({
  card: {
    // Cards that stand side by side are equally high.
    flexGrow: 1,
    ...CARD_FRAME,
  },
  inList: { alignSelf: 'center', marginBottom: 12 },
  centred: { alignSelf: 'center' },
  body: { flex: 1, paddingHorizontal: 14, paddingTop: 12, paddingBottom: 12, gap: 10 },
  words: { gap: 8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { ...fontSize.fontSizeRegular(), flex: 1, color: tone.quiet },
  strong: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium(), color: tone.ink },
  foot: {
    marginTop: 'auto',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 4,
  },
  note: { flexShrink: 1, ...fontSize.fontSizeSmallRegular(), color: tone.quiet },
});
