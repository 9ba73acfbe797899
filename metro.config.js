const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)
// The settings are written into the files, and the cache would bring the old ones back.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
config.cacheVersion = JSON.stringify([config.cacheVersion, settings.sort()])

module.exports = config
