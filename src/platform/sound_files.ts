export const files = require.context('../../assets/sounds', false, /\.mp3$/)
