import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import type { ObjectSchema } from 'yup';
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
import { type AppState, useApp } from '#/state/actions';
import { useUploads } from '../../files/useUploads';
import { uploadImages } from '../../state/media';
import { type OpenStep, useStep } from '../../useStep';
import { useStepForm } from '../../useStepForm';
import { StepFrame } from '../../widgets/form/StepFrame';
import type { StepProps } from '../stepProps';
import { ImagePickerwidget } from './ImagePickerwidget';
import { type PhotoChanges, useKeptPhotos } from './useKeptPhotos';
import { Videowidget } from './Videowidget';

const NONE: ListingImage[] = [];
const photosOf = (state: AppState) => state.postPropertyReducer.propertyImages ?? NONE;

/** The step for photos and a video link. */
export function PropertyMedia(props: StepProps) {
  const step = useStep(
    { name: STEP_NAME_MEDIA, reached: [events.PP_PROP_PHOTOS_VIDEOS_REACHED, events.POST_PROPERTY_ENTERED] },
    props,
  );
  // Saving before the stored photos are read would replace them with an empty list.
  return step.isRead ? <MediaForm step={step} /> : <StepFrame step={step} />;
}

type Values = PhotoChanges & { videoURL: string };

function MediaForm({ step }: { step: OpenStep<typeof STEP_NAME_MEDIA> }) {
  const store = useStore<AppState>();
  const photos = useApp(photosOf);
  /** The phone's copy of what it has sent, which needs no download. */
  const [copies, setCopies] = useState<Record<string, string>>({});
  const upload = useUploads({
    type: uploadImages.type,
    onUploaded: ({ uri }, { data: [name = ''] = [] }) => setCopies(held => ({ ...held, [name]: uri })),
  });
  const form = useStepForm(
    step,
    propertyMediaVallidation as ObjectSchema<Values>,
    async ({ videoURL }) => {
      if (upload.unsent.length && !(await upload.send())) return;
      const PropertyFiles = photosOf(store.getState());
      step.save({ PropertyFiles, videoURL });
      trackEventName(events.PP_PROP_PHOTOS_VIDEOS_EVENT, { Photos_uploaded: PropertyFiles.length > 0 });
    },
    { start: { videoURL: step.section?.videoURL ?? '', added: [], deleted: [], unsent: 0 } },
  );
  useKeptPhotos(step, photos, upload.unsent.length, form);

  return (
    <StepFrame
      step={step}
      onNext={form.send}
      footer={{ disableNextBtn: !form.isValid || upload.busy, disableBackBtn: upload.busy }}
    >
      <View style={styles.intro}>
        <Text role="heading" style={styles.title}>
          {strings('postProperty.form.mediaMsg1')}
        </Text>
        <Text style={styles.text}>{strings('postProperty.form.mediaMsg2')}</Text>
      </View>
      <ImagePickerwidget photos={photos} copies={copies} upload={upload} />
      <View style={styles.divider} />
      <Videowidget
        {...form.field('videoURL')}
        error={form.isValid ? '' : strings(postPropertyFormModel.propertyVideoLink.vallidIdErrorMsg)}
      />
    </StepFrame>
  );
}

const styles = StyleSheet.create({
  intro: { gap: 4 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeLarge() },
  text: { ...fontSize.fontSizeRegular(), color: tone.quiet },
  divider: { height: 1, backgroundColor: tone.line },
});
