const { readdirSync, readFileSync } = require('node:fs');
const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const { indexes } = require('./plugins/importFromFiles');

const config = getDefaultConfig(__dirname);

// The page of a place is loaded ahead, since most people open it next. The modules in these folders run then too, so
// that they don't delay the answer to the press.
const PLACE_FOLDERS = ['src/_features/place', 'src/_components/skeleton'].map((folder) => join(__dirname, folder));
const placeFiles = PLACE_FOLDERS.flatMap((folder) =>
  readdirSync(folder, { recursive: true }).map((file) => [join(folder, file), true]),
);

// A module runs when it is first used, not when the app starts. One that does its work by being imported alone needs an
// import without names, which runs at once.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: { blockList: Object.fromEntries(placeFiles) } },
});

// Both are part of the cache's key: after a change of an index, files from the cache would import from the wrong place.
const translator = readFileSync(require.resolve('./plugins/importFromFiles'), 'utf8');
config.cacheVersion = JSON.stringify([translator, ...indexes]);

module.exports = config;
