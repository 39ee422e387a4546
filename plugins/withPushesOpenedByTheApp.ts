import { AndroidConfig, type ConfigPlugin, withAndroidManifest, withInfoPlist } from 'expo/config-plugins';

const { addMetaDataItemToMainApplication, getMainApplicationOrThrow } = AndroidConfig.Manifest;

/** A tapped push opens what it names in the app; the push service would open the same address in a browser beside it. */
const withPushesOpenedByTheApp: ConfigPlugin = (config) =>
  withInfoPlist(
    withAndroidManifest(config, (mod) => {
      const application = getMainApplicationOrThrow(mod.modResults);
      addMetaDataItemToMainApplication(application, 'com.onesignal.suppressLaunchURLs', 'true');
      return mod;
    }),
    (mod) => {
      mod.modResults.OneSignal_suppress_launch_urls = true;
      return mod;
    },
  );

export default withPushesOpenedByTheApp;
