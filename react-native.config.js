const { dependencies } = require('./package.json')

require('@expo/env').load(__dirname, { silent: true })

/** These stop a phone's build that has no settings for them. */
const needSettings = Object.keys(dependencies).filter((name) => /^@react-native-(firebase|google-signin)/.test(name))

const leaveOut = {
  android: process.env.GOOGLE_SERVICES_ANDROID ? {} : null,
  ios: process.env.GOOGLE_SERVICES_IOS ? {} : null,
}

module.exports = { dependencies: Object.fromEntries(needSettings.map((name) => [name, { platforms: leaveOut }])) }
