const { getDefaultConfig } = require('expo/metro-config')
const { withWebChunks } = require('./scripts/web_chunks')

const config = getDefaultConfig(__dirname)

// On phones, run a module's imports on first use, so that opening the app doesn't run every library.
const getTransformOptions = config.transformer.getTransformOptions
config.transformer.getTransformOptions = async (entryPoints, options, getDependenciesOf) => {
  const base = await getTransformOptions(entryPoints, options, getDependenciesOf)
  return { ...base, transform: { ...base.transform, inlineRequires: options.platform !== 'web' } }
}

// Vector pictures are text in the bundle: an icon is there with its screen and can take any colour.
config.transformer.babelTransformerPath = require.resolve('./scripts/svg_transformer.js')
config.resolver.assetExts = [...config.resolver.assetExts.filter((extension) => extension !== 'svg'), 'woff2', 'wasm']
config.resolver.sourceExts.push('svg')

// The cache must not bring back code that was made with other settings, such as the gallery, or in another folder: pages
// for a web view are found by their whole path.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
config.cacheVersion += __dirname + JSON.stringify(settings.sort())

module.exports = withWebChunks(config)
