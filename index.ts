import '@expo/metro-runtime';
import { registerRootComponent } from 'expo';
import { Start } from '#/app/Start';
// Android runs this file without a screen for a background push message, whose handler must then be registered.
import '#/platform/messages';

registerRootComponent(Start);
