const { withAppBuildGradle } = require('expo/config-plugins');

const RELEASE = "apply from: '../../plugins/release.gradle'";

/** Signs, numbers and bundles releases as `release.gradle` says. */
module.exports = (config) =>
  withAppBuildGradle(config, (mod) => {
    const { contents } = mod.modResults;
    if (!contents.includes(RELEASE)) mod.modResults.contents = `${contents}\n${RELEASE}\n`;
    return mod;
  });
