const { readFileSync } = require('node:fs')
const { getDefaultConfig } = require('expo/metro-config')
const phonePage = require('./scripts/phonePage/rules')

const config = getDefaultConfig(__dirname)
// The settings are written into the files, and the cache would bring the old ones back.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
const rules = phonePage.system && readFileSync(require.resolve('./scripts/phonePage/rules'), 'utf8')
config.cacheVersion = JSON.stringify([config.cacheVersion, settings.sort(), rules])
if (phonePage.system) config.resolver.resolveRequest = phonePage.resolveRequest

// A module runs when it is first needed, so the start runs only what it needs.
const { getTransformOptions } = config.transformer
config.transformer.getTransformOptions = async (...asked) => {
  const options = await getTransformOptions?.(...asked)
  return { ...options, transform: { ...options?.transform, inlineRequires: true } }
}

module.exports = config
