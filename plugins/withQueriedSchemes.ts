import { type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

/** Android tells whether another app is installed only for schemes that were named in advance. */
const withQueriedSchemes: ConfigPlugin<{ schemes: string[] }> = (config, { schemes }) =>
  withAndroidManifest(config, (mod) => {
    const { manifest } = mod.modResults;
    const intent = schemes.map((scheme) => ({
      action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
      data: [{ $: { 'android:scheme': scheme } }],
    }));
    manifest.queries = [...(manifest.queries ?? []), { intent }];
    return mod;
  });

export default withQueriedSchemes;
