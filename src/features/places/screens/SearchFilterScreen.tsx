import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { RoundButton } from '#/components/buttons/RoundButton';
import { HeaderRow } from '#/components/headers/HeaderRow';
import { Kept } from '#/components/pages/Kept';
import { Page, PageBody } from '#/components/pages/Page';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { selectLogin } from '#/features/session/selectors';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { resetSearchedData } from '../state/text';
import { type SearchTab, SearchTabs } from '../widgets/SearchTabs';
import { TextSearch } from '../widgets/TextSearch';
import { LocationPageV2, type StartParams } from './LocationPageV2';

declare module '#/services/names/routes' {
  interface RouteParams {
    SEARCH_REVAMP_ROUTE_V2: StartParams | undefined;
  }
}

const CHANGED_TO = { filter: events.FILTER_SEARCH, text: events.TEXT_SEARCH };

/** Where a new search starts: by place, or in one sentence. */
export function SearchFilterScreen({ route }: ScreenProps<'SEARCH_REVAMP_ROUTE_V2'>) {
  const params = route?.params ?? {};
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const isReading = useApp(state => state.textSearchReducer.isLoading);
  const startsByPlace = useApp(state => selectLogin(state).showSearchedTextTab) ?? true;
  const readsText = Boolean(strings('matchMaker.textSearchFlag'));
  const [tab, setTab] = useState<SearchTab>(readsText && !startsByPlace ? 'text' : 'filter');

  const lastSentence = useApp(state => selectLogin(state).searchedText);
  const [text, setText] = useState(lastSentence ?? '');

  const close = () => {
    dispatch(resetSearchedData());
    if (params.onSearchBarTap) navigation.goBack();
    else navigation.navigate(routes.BOTTOMBAR_HOME_PAGE_ROUTE, { screen: routes.SRP_PAGE_ROUTE });
  };
  const choose = (next: SearchTab) => {
    setTab(next);
    trackEventName(events.SEARCH_TAB_CHANGE, { change_to: CHANGED_TO[next] });
  };

  return (
    <Page>
      <HeaderRow
        title={strings('searchText.searchProperties')}
        end={<RoundButton source={ICONOGRAPHY.CLOSE} onPress={close} />}
      />
      {readsText ? <SearchTabs open={tab} disabled={isReading} onChoose={choose} /> : null}
      <Kept isShown={tab === 'filter'}>
        <LocationPageV2 {...params} />
      </Kept>
      {tab === 'text' ? (
        <>
          <PageBody style={styles.introduction}>
            <Text style={styles.introducing}>{strings('searchText.introducing')}</Text>
            <Text role="heading" style={styles.name}>
              {strings('searchText.selvarSearch')}
            </Text>
            <Text style={styles.text}>{strings('searchText.searchPropertyDesc')}</Text>
            <Text style={[styles.text, styles.example]}>{strings('searchText.tryExample')}</Text>
            <Text style={styles.sentence}>{`"${strings('searchText.sampleSearchedText')}"`}</Text>
            <Text style={styles.sentence}>{`"${strings('searchText.sampleSearchedSubText')}"`}</Text>
          </PageBody>
          <TextSearch isNew={Boolean(params.onSearchBarTap)} text={text} setText={setText} />
        </>
      ) : null}
    </Page>
  );
}

const styles = StyleSheet.create({
  introduction: { flexGrow: 1, justifyContent: 'center', gap: 4, paddingHorizontal: 24, paddingVertical: 12 },
  introducing: { ...fontSize.fontSizeMedium(), textAlign: 'center', color: tone.quiet },
  name: {
    ...fonts.fontFamilySemiBold(),
    ...fontSize.fontSizeExtraXXXXLarge(),
    textAlign: 'center',
    color: tone.accent,
  },
  text: { ...fontSize.fontSizeMedium(), lineHeight: 24, textAlign: 'center', color: tone.quiet },
  example: { marginTop: 16 },
  sentence: {
    ...fonts.fontFamilyMedium(),
    ...fontSize.fontSizeMedium(),
    lineHeight: 24,
    textAlign: 'center',
  },
});
