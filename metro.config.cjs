const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
// The reader of QR codes for browsers that have none.
config.resolver.assetExts.push('wasm');

/** Its default is the build for Node, whose modules phones lack: they take the browser's. */
const browserPackages = new Set(['openpgp']);

config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(
    browserPackages.has(name)
      ? { ...context, unstable_conditionNames: ['browser'], unstable_conditionsByPlatform: {} }
      : context,
    name,
    platform,
  );

/**
 * A module runs when something of it is first used: most of the app is not needed for its first screen. One that has to run
 * before is imported for that alone, without a name (App/shell/Root.tsx).
 */
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...about) => {
  const options = await getTransformOptions(...about);
  return { ...options, transform: { ...options.transform, inlineRequires: true } };
};

module.exports = config;
