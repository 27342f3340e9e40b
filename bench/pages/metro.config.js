const { join } = require('node:path');
const config = require('../../metro.config');
const { getDefaultConfig } = require('expo/metro-config');

const root = join(__dirname, '../..');
module.exports = {
  ...getDefaultConfig(__dirname),
  transformer: config.transformer,
  watchFolders: [root],
};
