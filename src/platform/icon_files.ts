export const files = require.context('../../assets/icons', false, /\.(svg|png)$/)
