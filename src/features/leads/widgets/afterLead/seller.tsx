import { StyleSheet, View } from 'react-native';
import { files } from '#/components/assets/files';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { type ListingView, pictureOf } from '#/domain/listing/listing';
import { makeCall, phoneOf } from '#/services/phone';
import { RCBcallEventHandler } from '../../events';

/** A seller's number as shown and a handler that dials it, which records no lead; undefined without a number. */
export function sellerPhone(view: ListingView, isRCB: boolean, isRecommended = false) {
  const phone = phoneOf(view.contact.phone, view.contact.phoneNumberCountryCode);
  if (!phone) return undefined;
  return {
    // The left-to-right mark keeps the plus sign in front in Arabic.
    text: `\u200e${phone.shown}`,
    call() {
      makeCall(phone.dialled);
      RCBcallEventHandler(view, isRCB, isRecommended);
    },
  };
}

/** Fills its parent with the listing's first photo, or with a drawing when there is none. */
export const CoverPhoto = ({ view, photo = view.photos[0] }: { view: ListingView; photo?: string }) => (
  <View style={styles.ground}>
    <Picture
      source={photo ? pictureOf(view, photo, 800) : files.noPhoto}
      missing={files.noPhoto}
      fit={photo ? 'cover' : 'contain'}
      style={styles.photo}
    />
  </View>
);

const styles = StyleSheet.create({
  ground: { ...StyleSheet.absoluteFill, backgroundColor: tone.mist },
  photo: { width: '100%', height: '100%' },
});
