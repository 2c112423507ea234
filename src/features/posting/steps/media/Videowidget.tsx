import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Field, type FieldProps } from '#/components/fields/Field';
import { isRefusal, showFailure } from '#/components/notices/outcomes';
import { Glyph } from '#/components/pictures/Glyph';
import { Picture } from '#/components/pictures/Picture';
import { faded, tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { getValidVideoId } from '#/domain/listing/media';
import { strings } from '#/services/texts';
import { useAnswer } from '#/state/answers';
import { fetchYoutubeVideoData, type Video } from '../../state/lookups';
import { inForm } from '../../widgets/fields/field';

type Props = FieldProps & { value: string; onChangeText: (link: string) => void };

/** A half-typed link names no video, and its failed lookup would empty the field. */
const TYPING_PAUSE = 700;

/** The field for a video link, with a preview of the video. A link that the lookup refuses is removed. */
export function Videowidget({ value, onChangeText, error, ...field }: Props) {
  const videoId = getValidVideoId(value.trim());
  const [found, setFound] = useState<{ videoId: string; video?: Video }>();
  const lookup = useAnswer(fetchYoutubeVideoData.type, {
    ok: (video, { payload }) => setFound({ videoId: payload.data.bodyData.videoId, video }),
    failed(message, { payload }, status) {
      // Without an answer nobody has found anything wrong with it.
      if (!isRefusal(message, status) || payload.data.bodyData.videoId !== videoId) return;
      showFailure(message);
      onChangeText('');
    },
  });
  const lookUp = useEffectEvent(() => lookup.send({ data: { bodyData: { videoId } } }));
  useEffect(() => {
    if (!videoId) return;
    const timer = setTimeout(() => lookUp(), TYPING_PAUSE);
    return () => clearTimeout(timer);
  }, [videoId]);

  return (
    <View>
      <Field
        label={strings('postProperty.form.optionalVideo')}
        placeholder="https://youtu.be/aBcD1234xyz"
        inputMode="url"
        autoCapitalize="none"
        autoCorrect={false}
        latin
        {...inForm({ ...field, error })}
        value={value}
        onChangeText={link => onChangeText(link.trim())}
      />
      {found?.video && found.videoId === videoId ? <Preview {...found.video} /> : null}
    </View>
  );
}

const Preview = ({ title, author_name, thumbnail_url }: Video) => (
  <View style={styles.preview}>
    <View style={styles.thumbnail}>
      <Picture source={thumbnail_url} style={StyleSheet.absoluteFill} />
      <View style={styles.play}>
        <Glyph name="play" size={14} color={tone.white} />
      </View>
    </View>
    <View style={styles.words}>
      <Text numberOfLines={2} style={styles.title}>
        {title}
      </Text>
      <Text numberOfLines={2} style={styles.channel}>
        {author_name}
      </Text>
    </View>
  </View>
);

const centred = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  preview: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 12 },
  thumbnail: {
    ...centred,
    width: 80,
    height: 80,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: tone.mist,
  },
  play: { ...centred, width: 32, height: 32, borderRadius: 16, backgroundColor: faded(tone.ink, 0.7) },
  words: { flex: 1, gap: 2 },
  title: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeRegular() },
  channel: { ...fontSize.fontSizeSmall(), color: tone.quiet },
});
