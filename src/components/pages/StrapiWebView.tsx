import { isRTL } from '#/platform/direction';
import { imageHost } from '#/services/address';
import { WebPage } from './WebPage';

/** The message that a button of a managed page posts. */
const BUTTONS: readonly string[] = [
  'matchmaker_onboarding_submit',
  'matchmaker_onboarding_close',
  'complete_requirement',
  'prompt_close',
  'skip',
];

function onButtonClick(message: string, onPress?: (message: string) => void) {
  if (BUTTONS.includes(message)) onPress?.(message);
}

type ListingHandlers = {
  /** A heart was pressed; the entity is empty for a property. */
  onFavPress?: (id: number, entity: string) => void;
  toggleFavouriteHandler?: (id: number) => void;
  onCardClick?: (id: number) => void;
};

/** Listing cards on a managed page post JSON; other messages are ignored. */
function onButtonPress(message: string, handlers: ListingHandlers) {
  let said: { ctaType?: string; property_ID: number; property_entity: string } | null;
  try {
    said = JSON.parse(message);
  } catch {
    return;
  }
  if (said?.ctaType === 'savedPropertyCTA') {
    handlers.onFavPress?.(said.property_ID, said.property_entity);
    handlers.toggleFavouriteHandler?.(said.property_ID);
  } else if (said?.ctaType === 'cardClick') handlers.onCardClick?.(said.property_ID);
}

const faces = 'family=Jost:wght@300;400;500;600;700;800&family=Noto+Kufi+Arabic:wght@300;400;500;700';
const styleSheet = (address: string) => `<link rel="stylesheet" href="${address}">`;

/** Wraps an HTML fragment from the content service in a document with the app's direction and fonts. */
const pageOf = (head: string, body: string) =>
  `<html dir="${isRTL() ? 'rtl' : 'ltr'}"><head>${head}` +
  '<meta name="viewport" content="width=device-width, initial-scale=1">' +
  styleSheet(`${imageHost()}/fonts/iconography.css`) +
  styleSheet(
    `${process.env.EXPO_PUBLIC_FONT_SERVICE || `${imageHost()}/fonts`}/css2?${faces}&display=swap`.replaceAll(
      '&',
      '&amp;',
    ),
  ) +
  `</head><body>${body}</body></html>`;

type Props = ListingHandlers & {
  raw_html?: string;
  head_rawhtml?: string;
  /** Shows the page at `webPageUrl` instead of the markup. */
  isWebpage?: boolean;
  webPageUrl?: string;
  onPress?: (message: string) => void;
};

/** A page or HTML fragment from the content service, whose buttons post messages to the app. */
export const StrapiWebView = ({
  raw_html = '',
  head_rawhtml = '',
  isWebpage,
  webPageUrl = '',
  onPress,
  ...handlers
}: Props) => (
  <WebPage
    coversEachLoad
    // Its address may tell who is signed in.
    isPrivate={isWebpage}
    source={isWebpage ? { uri: webPageUrl } : { html: pageOf(head_rawhtml, raw_html) }}
    onMessage={message => (isWebpage ? onButtonPress(message, handlers) : onButtonClick(message, onPress))}
  />
);
