import { StyleSheet } from 'react-native';
import { Notice } from '#/components/notices/Notice';
import { selectAppConfig, useUser } from '#/features/session/selectors';
import { openAddress } from '#/platform/phone';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';

const isBusiness = (roleId?: number | string) =>
  same(roleId, consts.PROPERTY_ADD_BY_BROKER) || same(roleId, consts.PROPERTY_ADD_BY_DEVELOPER);

/** Points verified brokers and developers, and their sub-users, to the business app. */
export function BusinessAppNotice() {
  const user = useUser();
  const link = useApp(state => selectAppConfig(state).appConfig?.commonSelvarBusinessUrl);
  if (!((isBusiness(user?.roleId) && user?.isVerified) || isBusiness(user?.superUserDetails?.roleId)))
    return null;
  return (
    <Notice
      look="warning"
      text={`${strings('postProperty.promptScreen.important')} ${strings('postProperty.promptScreen.popupMsg')}`}
      action={{
        text: strings('postProperty.promptScreen.downloadNow'),
        onPress: () => openAddress(link ?? ''),
      }}
      style={styles.notice}
    />
  );
}

const styles = StyleSheet.create({ notice: { marginHorizontal: 16, marginVertical: 8 } });
