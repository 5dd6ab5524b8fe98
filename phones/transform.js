const { createTransformer } = require('babel-jest').default;

/** The bundler answers `import()` itself; Jest needs it as `require`. */
const importLater = ({ template }) => {
  const load = template.expression('Promise.resolve().then(() => require(FILE))');
  return {
    visitor: {
      ImportExpression(path) {
        path.replaceWith(load({ FILE: path.node.source }));
      },
      CallExpression(path) {
        if (path.get('callee').isImport()) path.replaceWith(load({ FILE: path.node.arguments[0] }));
      },
    },
  };
};

module.exports = {
  createTransformer: ({ phone }) =>
    createTransformer({
      plugins: [importLater],
      caller: { name: 'metro', bundler: 'jest', platform: phone },
    }),
};
