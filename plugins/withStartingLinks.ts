import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { type ConfigPlugin, IOSConfig, withDangerousMod, withXcodeProject } from 'expo/config-plugins';

const FILE = 'branch.json';
const CONTENT = JSON.stringify({ deferInitForPluginRuntime: true }, null, 2);

function write(folder: string) {
  mkdirSync(folder, { recursive: true });
  writeFileSync(join(folder, FILE), `${CONTENT}\n`);
}

const onAndroid: ConfigPlugin = (config) =>
  withDangerousMod(config, [
    'android',
    (mod) => {
      write(join(mod.modRequest.platformProjectRoot, 'app/src/main/assets'));
      return mod;
    },
  ]);

const onIos: ConfigPlugin = (config) =>
  withXcodeProject(config, (mod) => {
    const { platformProjectRoot, projectName = '' } = mod.modRequest;
    write(join(platformProjectRoot, projectName));
    IOSConfig.XcodeUtils.addResourceFileToGroup({
      filepath: `${projectName}/${FILE}`,
      groupName: projectName,
      project: mod.modResults,
      isBuildFile: true,
    });
    return mod;
  });

/**
 * Lets the deep-link service wait until the app listens. Otherwise it may tell of the link that started the app while
 * nobody hears it yet.
 */
const withStartingLinks: ConfigPlugin = (config) => onIos(onAndroid(config));

export default withStartingLinks;
