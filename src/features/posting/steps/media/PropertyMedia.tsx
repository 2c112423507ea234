import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useForm } from '#/components/fields/useForm';
import { Loader } from '#/components/notices/Loader';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { postPropertyFormModel } from '#/domain/posting/fields';
import { propertyMediaVallidation } from '#/domain/posting/rules';
import type { ListingImage } from '#/domain/posting/sections';
import { STEP_NAME_MEDIA } from '#/domain/posting/steps';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { type OpenStep, useStep } from '../../useStep';
import { StepFrame } from '../../widgets/form/StepFrame';
import type { StepProps } from '../stepProps';
import { ImagePickerwidget } from './ImagePickerwidget';
import { Videowidget } from './Videowidget';

const NONE: ListingImage[] = [];

/** The step for photos and a video link. */
export function PropertyMedia(props: StepProps) {
  const step = useStep(
    { name: STEP_NAME_MEDIA, reached: [events.PP_PROP_PHOTOS_VIDEOS_REACHED, events.POST_PROPERTY_ENTERED] },
    props,
  );
  // Saving before the stored photos are read would replace them with an empty list.
  return step.isRead ? <MediaForm step={step} /> : <StepFrame step={step} />;
}

function MediaForm({ step }: { step: OpenStep<typeof STEP_NAME_MEDIA> }) {
  const photos = useApp(state => state.postPropertyReducer.propertyImages ?? NONE);
  const [isUploading, setIsUploading] = useState(false);
  const form = useForm(
    propertyMediaVallidation,
    ({ videoURL }) => {
      step.save({ PropertyFiles: photos, videoURL });
      trackEventName(events.PP_PROP_PHOTOS_VIDEOS_EVENT, { Photos_uploaded: photos.length > 0 });
    },
    { start: { videoURL: step.section?.videoURL ?? '' }, busy: step.isSaving },
  );

  return (
    <>
      <StepFrame
        step={step}
        onNext={form.send}
        footer={{ disableNextBtn: !form.isValid || isUploading, disableBackBtn: isUploading }}
      >
        <View style={styles.intro}>
          <Text role="heading" style={styles.title}>
            {strings('postProperty.form.mediaMsg1')}
          </Text>
          <Text style={styles.text}>{strings('postProperty.form.mediaMsg2')}</Text>
        </View>
        <ImagePickerwidget photos={photos} changeLoadingStatus={setIsUploading} />
        <View style={styles.divider} />
        <Videowidget
          {...form.field('videoURL')}
          error={form.isValid ? '' : strings(postPropertyFormModel.propertyVideoLink.vallidIdErrorMsg)}
        />
      </StepFrame>
      <Loader isLoading={isUploading} />
    </>
  );
}

const styles = StyleSheet.create({
  intro: { gap: 4 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeLarge() },
  text: { ...fontSize.fontSizeRegular(), color: tone.quiet },
  divider: { height: 1, backgroundColor: tone.line },
});
