const { readFileSync } = require('node:fs');
const { getDefaultConfig } = require('expo/metro-config');
const { indexes } = require('./plugins/importFromFiles');

const config = getDefaultConfig(__dirname);

// A module runs when it is first used, not when the app starts. One that does its work by being imported alone needs an
// import without names, which runs at once.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// Part of the cache's key: what was translated before an index changed imports from the wrong file.
const translator = readFileSync(require.resolve('./plugins/importFromFiles'), 'utf8');
config.cacheVersion = JSON.stringify([translator, ...indexes]);

module.exports = config;
