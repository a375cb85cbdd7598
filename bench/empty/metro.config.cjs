const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
config.watchFolders = [require('node:path').resolve(__dirname, '../..')];
// Built as the app is, or the comparison flatters.
config.transformer.getTransformOptions = require('../../metro.config.cjs').transformer.getTransformOptions;
module.exports = config;
