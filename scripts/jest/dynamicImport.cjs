// A Babel plugin for the tests: jest can't run `import()`, so it becomes a `require()` whose result also comes later.
module.exports = ({ template }) => {
  const load = template.expression('Promise.resolve().then(() => require(PATH))')
  return {
    visitor: {
      CallExpression(path) {
        const { callee, arguments: parts } = path.node
        if (callee.type === 'Import') path.replaceWith(load({ PATH: parts[0] }))
      },
    },
  }
}
