import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { hideBanner, showBanner } from '#/components/notices/Banner';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { TextLink } from '#/components/words/TextLink';
import { emit } from '#/services/bus';
import { goTo, useRootNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import type { News } from './unsettled';

/** Shows the notices over any page, each until the user has read it or it is out of date. */
export function LeftNews() {
  const all = useApp(state => state.unsettledReducer.news);
  return Object.entries(all).map(([key, news]) =>
    news ? <Shown key={[key, news.title, news.text].join()} about={key} {...news} /> : null,
  );
}

function Shown({ about, title, text, isGood, link, to }: News & { about: string }) {
  const navigation = useRootNavigation();
  const dispatch = useAppDispatch();
  const show = useEffectEvent(() => {
    const read = () => dispatch({ type: 'NEWS_READ', payload: { key: about } });
    const follow = () => {
      read();
      if (!to) return;
      // Closes sheets: the page `to` may already be open beneath one.
      emit('LINK_OPENS', undefined);
      goTo(navigation.navigate, to);
    };
    const id = showBanner({
      title,
      text,
      kind: isGood ? 'success' : 'warning',
      // The notice may come on any page, and must cover neither an amount nor the Back button.
      pushesPage: true,
      closeIcon: true,
      onClose: read,
      content: () =>
        to ? (
          <Text style={styles.text}>
            <TextLink style={styles.link} onPress={follow}>
              {link ?? strings('payment.seeDetails')}
            </TextLink>
          </Text>
        ) : null,
    });
    return () => hideBanner(id);
  });
  useEffect(() => show(), []);
  return null;
}

const styles = StyleSheet.create({
  text: { ...fontSize.fontSizeRegular(), marginTop: 4 },
  link: fonts.fontFamilySemiBold(),
});
