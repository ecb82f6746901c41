const { withAppBuildGradle } = require('expo/config-plugins');

const RELEASE = "apply from: '../../plugins/release.gradle'";

/** Adds `release.gradle` to the Android project: it signs, numbers and bundles releases. */
module.exports = (config) =>
  withAppBuildGradle(config, (mod) => {
    const { contents } = mod.modResults;
    if (!contents.includes(RELEASE)) mod.modResults.contents = `${contents}\n${RELEASE}\n`;
    return mod;
  });
