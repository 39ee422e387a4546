import { type ConfigPlugin, withAppDelegate, withPodfile, withPodfileProperties } from 'expo/config-plugins';

const FROM_PODS = '$RNFirebaseDisableSPM = true';
const START = 'FirebaseApp.configure()';
const END_OF_LAUNCH = 'return super.application(application, didFinishLaunchingWithOptions: launchOptions)';

/** Firebase links as static frameworks, and then only from CocoaPods: as a Swift package each pod would bring it again. */
const withStaticPods: ConfigPlugin = (config) =>
  withPodfile(
    withPodfileProperties(config, (mod) => {
      mod.modResults['ios.useFrameworks'] = 'static';
      return mod;
    }),
    (mod) => {
      const { contents } = mod.modResults;
      if (!contents.includes(FROM_PODS)) mod.modResults.contents = `${FROM_PODS}\n${contents}`;
      return mod;
    },
  );

/** The package's own plugin copies the keys, but finds no place for the start in the toolkit's newer launch code. */
const withStart: ConfigPlugin = (config) =>
  withAppDelegate(config, (mod) => {
    const { contents } = mod.modResults;
    if (contents.includes(START)) return mod;
    if (!contents.includes(END_OF_LAUNCH)) throw new Error('Firebase finds no place to start in the AppDelegate');
    mod.modResults.contents = contents.replace(END_OF_LAUNCH, `${START}\n    ${END_OF_LAUNCH}`);
    return mod;
  });

const withFirebase: ConfigPlugin = (config) => {
  const built = withStaticPods(config);
  return config.ios?.googleServicesFile ? withStart(built) : built;
};

export default withFirebase;
