import { StyleSheet } from 'react-native';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { TextLink } from '#/components/words/TextLink';
import { hideBanner, showBanner } from './Banner';

type News = { title: string; text?: string; isGood: boolean; link?: string; onPress?: () => void };

/** What its person may not have read yet. */
let told: number[] = [];

/** The next person on the phone must not read it. */
export function hideNews() {
  for (const id of told) hideBanner(id);
  told = [];
}

/** Tells something that has happened elsewhere, whatever page is open, and leads there. It stays until it is read. */
export function showNews({ title, text, isGood, link, onPress }: News) {
  const id = showBanner({
    title,
    text,
    kind: isGood ? 'success' : 'warning',
    floating: true,
    closeIcon: true,
    content: () =>
      link ? (
        <Text style={styles.text}>
          <TextLink
            style={styles.link}
            onPress={() => {
              hideBanner(id);
              onPress?.();
            }}
          >
            {link}
          </TextLink>
        </Text>
      ) : null,
  });
  told.push(id);
  return id;
}

const styles = StyleSheet.create({
  text: { ...fontSize.fontSizeRegular(), marginTop: 4 },
  link: fonts.fontFamilySemiBold(),
});
