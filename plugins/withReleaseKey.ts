import { type ConfigPlugin, withAppBuildGradle } from 'expo/config-plugins';

const DEBUG_KEY = 'signingConfig signingConfigs.debug';
const KEYS = 'signingConfigs {';

/** Read when the app is built, so that no generated file holds a password. Without a keystore the build stops. */
const RELEASE_KEY = `
        release {
            def keystore = System.getenv('ANDROID_KEYSTORE')
            if (keystore) storeFile rootDir.toPath().parent.resolve(keystore).toFile()
            storePassword System.getenv('ANDROID_KEYSTORE_PASSWORD')
            keyAlias System.getenv('ANDROID_KEY_ALIAS')
            keyPassword System.getenv('ANDROID_KEY_PASSWORD')
        }`;

/** The generated project signs releases with the debug key, which everybody has: anybody could then publish an update. */
const withReleaseKey: ConfigPlugin = (config) =>
  withAppBuildGradle(config, (mod) => {
    const { contents } = mod.modResults;
    if (contents.includes(RELEASE_KEY)) return mod;
    const release = contents.indexOf(DEBUG_KEY, contents.indexOf('release {', contents.indexOf('buildTypes {')));
    if (!contents.includes(KEYS) || release < 0) throw new Error('The release key finds no place in the build file');
    const signed = `${contents.slice(0, release)}signingConfig signingConfigs.release${contents.slice(release + DEBUG_KEY.length)}`;
    mod.modResults.contents = signed.replace(KEYS, () => KEYS + RELEASE_KEY);
    return mod;
  });

export default withReleaseKey;
