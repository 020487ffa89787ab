export const files = require.context('../../assets/pdf', false, /\.pdf$/)
