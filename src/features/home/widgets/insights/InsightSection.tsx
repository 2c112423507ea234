import { StyleSheet } from 'react-native';
import { files } from '#/components/assets/files';
import { Touch } from '#/components/buttons/Touch';
import { Rail } from '#/components/lists/Rail';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { useWebLink } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { useAsk } from '#/state/useAsk';
import { type Article, insightes, selectHome } from '../../state/home';

/** Articles about the market. */
export function InsightSection() {
  const openLink = useWebLink();
  const { banners, seeAllBlog } = useApp(state => selectHome(state).insightsList) ?? {};
  useAsk(insightes());
  const open = ({ title, cta_link }: Article, index: number) => {
    trackEventName(events.INSIGHTS_CLICKED, { blog_name: title, blog_position: index });
    openLink(cta_link);
  };
  const seeAll = () => {
    trackEventName(events.INSIGHTS_SEEALL_CLICKED);
    openLink(seeAllBlog);
  };
  return (
    <Rail
      title={strings('homeRevamp.Insights')}
      items={banners}
      keyOf={({ id }, index) => id ?? index}
      seeAll={seeAllBlog ? seeAll : undefined}
      draw={(article, index) => (
        <Touch role="link" isLarge fade={0.8} onPress={() => open(article, index)} style={styles.card}>
          <Picture
            source={article.logo || files.noPhoto}
            missing={files.noPhoto}
            fit={article.logo ? 'cover' : 'contain'}
            style={styles.picture}
          />
          <Text numberOfLines={2} style={styles.title}>
            {article.title}
          </Text>
        </Touch>
      )}
    />
  );
}

const styles = StyleSheet.create({
  card: {
    width: 220,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: tone.line,
    overflow: 'hidden',
    backgroundColor: tone.white,
  },
  picture: { width: '100%', height: 116, backgroundColor: tone.mist },
  title: {
    ...fonts.fontFamilyMedium(),
    ...fontSize.fontSizeRegular(),
    height: 42,
    margin: 12,
    lineHeight: 21,
    color: tone.ink,
  },
});
