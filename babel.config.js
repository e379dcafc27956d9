/** Jest can't run `import()` by itself. */
const importByRequire = ({ template }) => ({
  visitor: {
    Import({ parentPath: call }) {
      call.replaceWith(template.expression.ast`Promise.resolve().then(() => require(${call.node.arguments[0]}))`);
    },
  },
});

module.exports = (api) => {
  const platform = api.caller((caller) => caller?.platform);
  const isTest = api.env('test');
  const isPhone = (platform === 'ios' || platform === 'android') && !isTest;
  const isBrowser = platform === 'web' && !isTest;
  return {
    presets: [['babel-preset-expo', { worklets: !isBrowser }]],
    plugins: [
      // Brings `fsClass` to the session recorder: without it a recording shows what should be masked.
      isPhone && '@fullstory/react-native',
      // Phones run worklets from their source text, which a browser would load for nothing.
      isBrowser && ['react-native-worklets/plugin', { omitNativeOnlyData: true }],
      isTest && importByRequire,
    ].filter(Boolean),
  };
};
