import { StyleSheet, View } from 'react-native';
import { Shade } from '#/components/sheets/Shade';
import { tone } from '#/components/theme/colors';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { GetCurrentAndPreviousScreen, useScreenTrail } from '#/services/screenTrail';
import { strings } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';
import { BusinessAppOffer, type OfferProps } from './BusinessAppOffer';
import { usePromptEvent } from './usePromptEvent';

const SCREEN = routes.SOFT_PROMPT_VIEW;
const page_type = consts.MY_PROPERTIES_PAGE;

/** The business-app offer as a card over the my-listings page. */
export function PromptBox({ onDownloadAppPress, onContinuePress }: OfferProps) {
  const dispatch = useAppDispatch();
  const track = usePromptEvent();
  useScreenTrail(SCREEN, previous => {
    trackEventName(events.SB_PROMPT_SHOWN, { Previous_screen: previous, Screen_name: SCREEN, page_type });
    // Its later events name the prompt as both screens.
    dispatch(GetCurrentAndPreviousScreen({ Current_Screen: SCREEN, Previous_screen: SCREEN }));
  });
  return (
    <Shade
      label={strings('postProperty.promptScreen.selvarBusinessApp')}
      onClose={onContinuePress}
      style={styles.layer}
    >
      <View style={styles.card}>
        <BusinessAppOffer
          isCard
          onContinuePress={onContinuePress}
          onDownloadAppPress={() => {
            onDownloadAppPress();
            track(events.PROMPT_DOWNLOADAPP, { page_type });
          }}
        />
      </View>
    </Shade>
  );
}

const styles = StyleSheet.create({
  layer: { justifyContent: 'center', padding: 24 },
  card: { flexShrink: 1, borderRadius: 24, overflow: 'hidden', backgroundColor: tone.night },
});
