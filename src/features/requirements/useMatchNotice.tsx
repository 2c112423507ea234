import dayjs from 'dayjs';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { hideBanner, showBanner } from '#/components/notices/Banner';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { TextLink } from '#/components/words/TextLink';
import { getLeadNotificationData, selectMatch } from '#/features/banners/state/matchNotice';
import { selectSession } from '#/features/session/selectors';
import { afterAwake } from '#/platform/awake';
import { afterLaunch } from '#/platform/launch';
import { isOpen, useForeground } from '#/platform/life';
import { trackEventName } from '#/services/analytics';
import { emit } from '#/services/bus';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useRootNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';

const READING_TIME = 5000;

/**
 * The last match of the signed-in user. The server reports each match only once, and info buttons ask for it
 * too. So an answer without a match doesn't end the notice that the user is reading.
 */
export function useLastMatch() {
  const answer = useApp(selectMatch);
  const [match, setMatch] = useState(answer);
  const isNews = !answer || answer.data?.requirementId;
  if (isNews && answer !== match) setMatch(answer);
  return match;
}

/** Tells the signed-in person that an agent was matched to one of their requirements. */
export function useMatchNotice() {
  const dispatch = useAppDispatch();
  const navigation = useRootNavigation();
  const isLoginDone = useApp(state => selectSession(state).isLoginDone);
  const userId = useApp(state => selectSession(state).userId);
  const match = useLastMatch();

  const ask = () => dispatch(getLeadNotificationData());
  /** While the notice shows, starts its reading time again. */
  const read = useRef<() => void>(undefined);
  const show = useEffectEvent((requirementId: string | number) => {
    const track = (name: string) =>
      trackEventName(name, {
        notificationType: 'inApp',
        Platform: 'App',
        request_id: requirementId,
        broker_id: match?.data?.brokerId,
        User_id: userId,
        TimeStamp: dayjs().format('HH:mm:ss'),
      });
    const open = () => {
      track(events.MATCH_NOTIFICATION_VIEWED);
      hideBanner(id);
      // The requirement's page may be open already, under a sheet: this closes the sheet.
      emit('LINK_OPENS', undefined);
      navigation.navigate(routes.MY_REQUIREMENT_PAGE_DETAILS, { data: { requirementId } });
    };
    track(events.MATCH_NOTIFICATION_RECIEVED);
    const id = showBanner({
      kind: 'success',
      bottomLine: true,
      content: () => <Notice onPress={open} />,
    });
    // The server reports each match only once, so a user who returns to the app gets the full reading time.
    let release = () => {};
    read.current = () => {
      release();
      release = afterAwake(READING_TIME, () => {
        if (!isOpen()) return;
        read.current = undefined;
        hideBanner(id);
        ask();
      });
    };
    read.current();
    return () => {
      read.current = undefined;
      release();
      hideBanner(id);
    };
  });

  const askNow = useEffectEvent(ask);
  useEffect(() => afterLaunch(() => askNow()), []);
  useForeground(() => {
    read.current?.();
    ask();
  });
  useEffect(() => {
    const requirementId = match?.data?.requirementId;
    if (!requirementId || !isLoginDone) return;
    return show(requirementId);
  }, [match, isLoginDone]);
}

function Notice({ onPress }: { onPress: () => void }) {
  return (
    <View style={styles.notice}>
      <Text style={styles.title}>{strings('lite.postRequirement.alertHeader')}</Text>
      <Text style={styles.text}>
        {strings('lite.postRequirement.pleaseGoTo')}{' '}
        <TextLink style={fonts.fontFamilyMedium()} onPress={onPress}>
          {strings('lite.postRequirement.myRequirement')}
        </TextLink>{' '}
        {strings('lite.postRequirement.sectionText')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { gap: 4 },
  title: { ...fontSize.fontSizeMedium(), ...fonts.fontFamilyBold(), color: tone.greenDeep },
  text: { ...fontSize.fontSizeRegular(), ...fonts.fontFamilyRegular(), color: tone.greenDeep },
});
