const { importFromFiles } = require('./plugins/importFromFiles');

/**
 * No text of the app follows the phone's font-size setting: its lines are laid out to the point. Function components
 * take no default properties, so the property is written into each element here.
 */
function fixedFontSize({ types: t }) {
  const TEXTS = new Set(['Text', 'TextInput', 'Animated.Text']);
  const nameOf = (node) =>
    t.isJSXMemberExpression(node) ? `${nameOf(node.object)}.${node.property.name}` : (node.name ?? '');
  return {
    visitor: {
      JSXOpeningElement({ node }, { filename }) {
        if (filename?.includes('node_modules') || !TEXTS.has(nameOf(node.name))) return;
        node.attributes.unshift(
          t.jsxAttribute(t.jsxIdentifier('allowFontScaling'), t.jsxExpressionContainer(t.booleanLiteral(false))),
        );
      },
    },
  };
}

module.exports = (api) => {
  api.cache(true);
  // Unit tests put something else in the place of an index.
  const isTest = process.env.NODE_ENV === 'test';
  return { presets: ['babel-preset-expo'], plugins: isTest ? [fixedFontSize] : [fixedFontSize, importFromFiles] };
};
