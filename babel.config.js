const { importFromFiles } = require('./plugins/importFromFiles');

module.exports = (api) => {
  api.cache(true);
  // The plugin reads the indexes once, and the development server goes on when one changes. Unit tests put something else in
  // the place of an index.
  const isBuild = process.env.NODE_ENV === 'production';
  return { presets: ['babel-preset-expo'], plugins: isBuild ? [importFromFiles] : [] };
};
