const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// What FlashList publishes as finished runs all of React Native for the browser before the first list, which blocks taps on
// cheap phones. Its sources name what they need.
config.resolver.resolveRequest = (context, name, platform) => {
  const wanted = platform === 'web' && name === '@shopify/flash-list' ? `${name}/src` : name;
  return context.resolveRequest(context, wanted, platform);
};

// SQLite in the browser is a WebAssembly file.
config.resolver.assetExts.push('wasm');

config.transformer.asyncRequireModulePath = require.resolve('./scripts/importModule');

// A module runs when something of it is first used, not when it is imported: the first screen needs few of them. So no
// module may rely on being run by an import alone.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// The settings are written into the modules, so modules kept from a build with others must not be taken.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
const offered = process.env.NODE_ENV === 'production' ? require('./scripts/directImports').offered() : '';
config.cacheVersion = [config.cacheVersion, ...settings.sort(), offered].join();

module.exports = config;
