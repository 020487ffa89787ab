export const files = require.context('../../assets/images', false, /\.(svg|png)$/)
