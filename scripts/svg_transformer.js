/**
 * Passes .svg files to Expo's transformer as modules that export their trimmed text, others
 * unchanged.
 */
const expo = require('@expo/metro-config/babel-transformer')

module.exports = {
  ...expo,
  transform: ({ src, filename, ...rest }) =>
    expo.transform({
      src: filename.endsWith('.svg') ? `module.exports = ${JSON.stringify(src.trim())}` : src,
      filename,
      ...rest,
    }),
}
