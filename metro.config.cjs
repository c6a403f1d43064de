const { readFileSync } = require('node:fs');
const { getDefaultConfig, mergeConfig } = require('@react-native/metro-config');

module.exports = mergeConfig(getDefaultConfig(__dirname), {
  // Metro keeps what it compiled, and doesn't notice by itself when these rules change.
  cacheVersion: readFileSync(require.resolve('./babel.config.cjs'), 'utf8'),
});
