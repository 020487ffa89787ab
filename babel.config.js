const path = require('node:path')

/** Gives `note?: string` in a class the value undefined. Babel would leave it out, and MobX could not observe it. */
const keepFields = ({ types }) => ({
  visitor: {
    Class({ node }) {
      for (const field of node.body.body)
        if (types.isClassProperty(field)) field.value ??= types.unaryExpression('void', types.numericLiteral(0))
    },
  },
})

const src = path.join(__dirname, 'src')

module.exports = {
  presets: ['babel-preset-expo'],
  overrides: [{ test: (file) => !!file?.startsWith(src), plugins: [keepFields] }],
}
