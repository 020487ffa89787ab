const { withPlugins } = require('expo/config-plugins')

/** Firebase's plugins stop a platform that has no settings for them, so its project stays as it was without them. */
module.exports = (config, { plugins, platforms }) => {
  const before = { android: { ...config.mods?.android }, ios: { ...config.mods?.ios } }
  const changed = withPlugins(config, plugins)
  for (const platform of Object.keys(before)) {
    if (!platforms.includes(platform)) changed.mods[platform] = before[platform]
  }
  return changed
}
