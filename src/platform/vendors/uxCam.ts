import sdk, { OcclusionType } from 'react-native-ux-cam';
import type { Service } from './types';

export const uxCam = (userAppKey: string): Service => ({
  start() {
    const configuration = {
      userAppKey,
      enableAutomaticScreenNameTagging: false,
      // Read by Android, though the SDK's types leave it out.
      enableImprovedScreenCapture: true,
      // Text fields hold phone numbers and national IDs.
      occlusions: [{ type: OcclusionType.OccludeAllTextFields }],
    };
    sdk.optIntoSchematicRecordings();
    sdk.startWithConfiguration(configuration);
  },
  screen: name => sdk.tagScreenName(name),
  // Where somebody taps would tell a code.
  hide: isHidden => sdk.occludeSensitiveScreen(isHidden, isHidden),
});
