const { readFileSync } = require('node:fs');
const { getDefaultConfig, mergeConfig } = require('@react-native/metro-config');

module.exports = mergeConfig(getDefaultConfig(__dirname), {
  // Compiles everything anew after a change of `babel.config.cjs`, which Metro doesn't watch.
  cacheVersion: readFileSync(require.resolve('./babel.config.cjs'), 'utf8'),
});
