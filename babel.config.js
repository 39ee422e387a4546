const { importFromFiles } = require('./plugins/importFromFiles');

module.exports = (api) => {
  api.cache(true);
  // Unit tests put something else in the place of an index.
  const isTest = process.env.NODE_ENV === 'test';
  return { presets: ['babel-preset-expo'], plugins: isTest ? [] : [importFromFiles] };
};
