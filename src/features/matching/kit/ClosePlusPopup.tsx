import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { Menu } from '#/components/lists/Menu';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { useDoor } from '#/features/session/useDoor';
import { trackEventName } from '#/services/analytics';
import { getDateTimeFormat } from '#/services/dates';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { testIds } from '#/services/names/testIds';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';

type Closed = { propertyType?: string; status?: string; date?: string };
type Props = Closed & {
  ref?: Ref<SheetHandle>;
  /** Offers to add a listing or a requirement, under `title`; otherwise it tells since when a requirement is closed. */
  isBottomPop?: boolean;
  title?: string;
  onHide?: () => void;
};

export function ClosePlusPopup({ ref, isBottomPop, title, propertyType, onHide, ...closed }: Props) {
  const sheet = useRef<SheetHandle>(null);
  const close = () => sheet.current?.close();
  useImperativeHandle(ref, () => ({ open: () => sheet.current?.open(), close }));
  return (
    <Sheet ref={sheet} testID={testIds.CLOSEPOPUP} title={isBottomPop ? title : propertyType} onHide={onHide}>
      <View style={styles.body}>
        {isBottomPop ? <Entries close={close} /> : <ClosedSince {...closed} close={close} />}
      </View>
    </Sheet>
  );
}

function Entries({ close }: { close: () => void }) {
  const navigation = useAppNavigation();
  const go = useDoor();
  const addListing = () => {
    close();
    go('addListing', {}, events.PP_ADD_PROP_CLICK_EVENT);
    trackEventName(events.SCREEN_NAVIGATION + events.ADD_PROPERTY_SCREEN, {
      screen_name: events.ADD_PROPERTY_SCREEN,
    });
  };
  const addRequirement = () => {
    close();
    trackEventName(events.SCREEN_NAVIGATION_SYR);
    navigation.navigate(routes.POST_SHARE_REQUIREMENT, {
      loggedInUser: false,
      isHomePage: true,
      entryPoint: consts.HOME,
      source: consts.HOME_PLUS_ICON,
      screenType: consts.HOMEPAGE,
      previousScreen: consts.HOMEPAGE,
    });
  };
  return (
    <Menu
      as="card"
      rows={[
        {
          id: 'listing',
          icon: ICONOGRAPHY.CHALET,
          title: strings('postProperty.lite.propertyHeading'),
          text: strings('postProperty.lite.propertySubheading'),
          onPress: addListing,
        },
        {
          id: 'requirement',
          icon: ICONOGRAPHY.DOC,
          title: strings('lite.postRequirement.Matchmaker'),
          text: strings('postRequirement.makeRequest'),
          onPress: addRequirement,
        },
      ]}
    />
  );
}

const ClosedSince = ({ status, date, close }: Closed & { close: () => void }) => (
  <>
    {status ? <Text style={styles.status}>{status}</Text> : null}
    {date ? (
      <Text style={styles.date}>
        {strings('MyRequirementDetails.closedDate')} {getDateTimeFormat(date.replaceAll('"', ''))}
      </Text>
    ) : null}
    <Press look="filled" text={strings('calculator.close')} onPress={close} />
  </>
);

const styles = StyleSheet.create({
  body: { gap: 12, paddingHorizontal: 16, paddingBottom: 16 },
  status: {
    ...fontSize.fontSizeSmallRegular(),
    alignSelf: 'flex-start',
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: tone.red,
    color: tone.red,
  },
  date: { ...fontSize.fontSizeMedium(), color: tone.quiet },
});
