const { resolve } = require('node:path');
const { mergeConfig } = require('@react-native/metro-config');
const shipped = require('../../metro.config.cjs');

const settings = resolve(__dirname, '../../settings.json');

/** The shipped program, with the settings of the sample back-end. */
module.exports = mergeConfig(shipped, {
  resolver: {
    resolveRequest(context, name, platform) {
      const found = context.resolveRequest(context, name, platform);
      if (found.filePath !== settings) return found;
      return { ...found, filePath: resolve(__dirname, '../settings.json') };
    },
  },
});
