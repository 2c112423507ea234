import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { AuctionThanku, Watch } from '#/components/assets/drawings';
import { Press } from '#/components/buttons/Press';
import { MobileField, NameField } from '#/components/fields/contactFields';
import { useForm } from '#/components/fields/useForm';
import { showFailure } from '#/components/notices/outcomes';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Page, PageBody } from '#/components/pages/Page';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { namePhoneValidationSchema } from '#/domain/people/rules';
import { auctionUser } from '#/features/auctions/state/support';
import { device } from '#/platform/device';
import { trackEventName, trackScreenName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { useAnswer } from '#/state/answers';
import { useOnFocus } from '#/state/useOnFocus';

/** Stands in for the auctions before they are launched: whoever leaves a number is told when they begin. */
export function AuctionPageOld() {
  const [isDone, setIsDone] = useState(false);
  useOnFocus(() => trackScreenName(events.AUCTION_COMING_SOON_SCREEN));
  const { send, busy } = useAnswer(auctionUser.type, { ok: () => setIsDone(true), failed: showFailure });
  const form = useForm(
    namePhoneValidationSchema,
    ({ userName, phoneNumber }) => {
      const param = {
        Name: userName,
        Phone_no: `${consts.COUNTRY_CODE}-${phoneNumber}`,
        Source: device.os === 'ios' ? 'IOS' : 'Android',
      };
      send({ data: { param } });
      trackEventName(events.INTEREST_SUBMIT_AUCTION_COMING_SOON_EVENT);
    },
    { busy },
  );
  if (isDone)
    return (
      <OutcomePage
        tone="success"
        picture={AuctionThanku}
        title={strings('auction.successThanks')}
        lines={[strings('auction.successDetail')]}
      />
    );
  return (
    <Page>
      <PageBody style={styles.body}>
        <Watch style={styles.picture} />
        <Text role="heading" style={styles.title}>
          {strings('auction.comingSoon')}
        </Text>
        <Text style={styles.text}>{strings('auction.detailText')}</Text>
        <NameField look="outlined" {...form.field('userName')} />
        <MobileField look="outlined" {...form.field('phoneNumber')} />
        <Press
          look="filled"
          text={strings('auction.InviteNotification')}
          busy={form.busy}
          onPress={form.send}
        />
      </PageBody>
    </Page>
  );
}

const styles = StyleSheet.create({
  body: { flexGrow: 1, justifyContent: 'center', gap: 16, padding: 24 },
  picture: { alignSelf: 'center' },
  title: {
    ...fonts.fontFamilySemiBold(),
    ...fontSize.fontSizeExtraXLarge(),
    textAlign: 'center',
    color: tone.ink,
  },
  text: { ...fontSize.fontSizeMedium(), textAlign: 'center', color: tone.quiet },
});
