// Builds `floor.tsx` instead of the app, with the router's own entry.
const config = require('../../metro.config');

const { resolveRequest } = config.resolver;
config.resolver.resolveRequest = (context, name, platform) => {
  if (name === 'expo-router/_ctx') return { type: 'sourceFile', filePath: `${__dirname}/floor.tsx` };
  return resolveRequest(context, name === './src/entry.ts' ? 'expo-router/entry' : name, platform);
};

module.exports = config;
