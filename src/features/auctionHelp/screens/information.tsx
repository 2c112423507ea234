/*
 * Shows three help pages: questions and answers, how auctions or wallet top-up work, and terms.
 * Each one, save the requirement form's terms, hands ContentPage a loader and a reader.
 * ContentPage sends the loader's request on focus, reads the store through the reader, and calls
 * the child function only with truthy content. The readers turn an answer without a truthy status
 * into undefined, so a refused answer ends in the loader or the failure view, not in an empty
 * page. The pages on how things work and on terms share one request, walletWorks, and read
 * different parts of its answer.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { NewHeader } from '#/components/headers/NewHeader';
import { PageBody } from '#/components/pages/Page';
import { WebPage } from '#/components/pages/WebPage';
import { VideoComponent } from '#/components/pictures/VideoComponent';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { getValidVideoId } from '#/domain/listing/media';
import { auctionFaQ, selectAuctionSupport } from '#/features/auctions/state/support';
import {
  type Question,
  type Questions,
  selectWalletContent,
  walletFaQ,
  walletWorks,
} from '#/features/wallet/state/content';
import { getRequirementTermsUrl } from '#/services/address';
import { tagUxScreenName } from '#/services/analytics';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import type { AppState } from '#/state/actions';
import { AuctionSteps } from '../widgets/AuctionSteps';
import { ContentPage, type Source } from '../widgets/ContentPage';
import { ExpandableRow } from '../widgets/ExpandableRow';

/**
 * An answer without status counts as no content. An empty list with status is still content: it is
 * truthy, so ContentPage shows an empty page, not the failure view.
 */
const questionsOf = (info?: Questions | null) => (info?.status ? info.data?.entity_value : undefined);
/**
 * The load and read of an entry must belong together, as ContentPage asks with one and waits for
 * the other to find something. `satisfies` checks this shape and types `state`, yet keeps the keys
 * exact for the lookup below.
 */
const QUESTIONS = {
  auctions: {
    load: auctionFaQ,
    read: state => questionsOf(selectAuctionSupport(state).auctionFaQInfo),
  },
  wallet: {
    load: walletFaQ,
    read: state => questionsOf(selectWalletContent(state).walletFaQInfo),
  },
} satisfies Record<string, Source<readonly Question[]>>;

/**
 * Holds one index for the whole list, so opening a question closes the one that was open.
 */
function QuestionList({ questions }: { questions: readonly Question[] }) {
  // The first question starts open. Pressing the open one sets -1, which no index equals, so all
  // are closed.
  const [open, setOpen] = useState(0);
  // A non-empty answer is shown as the only line, and points count only where it is missing or
  // empty. Titles and lines serve as keys, so they must differ among their siblings.
  return questions.map(({ title = '', answer, points = [] }, index) => (
    <ExpandableRow
      key={title}
      title={title}
      isExpanded={index === open}
      onPress={() => setOpen(index === open ? -1 : index)}
      style={index > 0 && styles.ruled}
    >
      <View style={styles.answer}>
        {(answer ? [answer] : points).map(line => (
          <Text key={line} style={styles.line}>
            {line}
          </Text>
        ))}
      </View>
    </ExpandableRow>
  ));
}

/** Questions and answers about auctions, or about the wallet. */
export function AuctionFaqPage({ route }: ScreenProps<'AUCTION_FAQ_PAGE_ROUTE'>) {
  const navigation = useAppNavigation();
  // Without the parameter the page is about the wallet, which also brings the contact button.
  const isAboutAuctions = route?.params?.isAuctionSearchBar;
  useEffect(() => tagUxScreenName('Auctions FAQ Screen'), []);
  return (
    <ContentPage
      title={strings('auctionMenu.frequentlyQuestion')}
      {...QUESTIONS[isAboutAuctions ? 'auctions' : 'wallet']}
    >
      {questions => (
        <PageBody isLast style={styles.questions}>
          <QuestionList questions={questions} />
          {isAboutAuctions ? null : (
            <Press
              look="soft"
              text={strings('auctionMenu.contactUs')}
              style={styles.contact}
              onPress={() =>
                navigation.navigate(routes.WALLET_CONTACT_PAGE_ROUTE, { isEWalletHelpItems: true })
              }
            />
          )}
        </PageBody>
      )}
    </ContentPage>
  );
}

/**
 * Hands on the stored data itself, for both the page below and the terms reader.
 */
const works = (state: AppState) => {
  const info = selectWalletContent(state).walletWorkInfo;
  return info?.status ? info.data : undefined;
};

/** How auctions work, by a video and three steps, or how to top up the wallet, as a document. */
export function AuctionOurPage({ route }: ScreenProps<'AUCTION_OUR_PAGE_ROUTE'>) {
  const { fromAuctionWorks, fromHowToRechargeYourEwallet } = route?.params ?? {};
  // The auctions win: with both flags set, or neither, the page shows the video and steps. Only
  // the top-up flag alone opens the document.
  const isAboutTopUp = fromHowToRechargeYourEwallet && !fromAuctionWorks;
  useEffect(() => tagUxScreenName('Auction How Auctions Work'), []);
  const title = strings(isAboutTopUp ? 'EWallet.howToRechargeYourEwallet2' : 'zaruva.howAuctionWorks');
  return (
    <ContentPage title={title} load={walletWorks} read={works}>
      {({ video, pdf = '' }) =>
        isAboutTopUp ? (
          <WebPage isDocument source={{ uri: pdf }} title={title} />
        ) : (
          <PageBody isLast>
            <VideoComponent url={getValidVideoId(video)} videoContainer={styles.video} />
            <AuctionSteps style={styles.steps} />
          </PageBody>
        )
      }
    </ContentPage>
  );
}

/**
 * An empty address becomes undefined like a missing one, so ContentPage offers its loader or a
 * retry and opens no web page.
 */
const auctionTerms = (state: AppState) => works(state)?.auctiontnc || undefined;

/** The terms of auctions, or those that the requirement form asks to agree to. */
export function AuctionTnCPage({ route }: ScreenProps<'AUCTION_TNC_PAGE_ROUTE'>) {
  // These terms have an address of their own and wait for nothing from the store, so ContentPage
  // is left out and the header is passed in. This early return is possible because the component
  // calls no hooks; one added later must stand above it.
  if (route?.params?.isSYR)
    return (
      <WebPage
        isTitled
        source={{ uri: getRequirementTermsUrl() }}
        header={<NewHeader handleBackNav title={strings('auctionMenu.termsAndCondition')} />}
      />
    );
  // The ending of the address decides whether it is shown as a document: `terms.PDF?v=2` is one,
  // `terms.pdf.html` is not.
  const title = strings('auctionMenu.auctionTnc');
  return (
    <ContentPage title={title} load={walletWorks} read={auctionTerms}>
      {uri => <WebPage isTitled isDocument={/\.pdf(\?|$)/i.test(uri)} source={{ uri }} title={title} />}
    </ContentPage>
  );
}

const styles = StyleSheet.create({
  questions: { gap: 0, paddingTop: 4 },
  ruled: { borderTopWidth: 1, borderColor: tone.line },
  answer: { gap: 8, paddingBottom: 20, paddingEnd: 28 },
  line: { ...fontSize.fontSizeRegular(), lineHeight: 24, color: tone.quiet },
  contact: { marginTop: 24 },
  video: { width: '100%', aspectRatio: 16 / 9 },
  steps: { padding: 16, paddingBottom: 0, borderWidth: 1, borderRadius: 16, borderColor: tone.line },
});
