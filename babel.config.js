const phonePage = require('./scripts/phonePage/rules')

module.exports = api => {
  // Jest has no bundler that could load a screen when it is first shown.
  if (api.env('test')) return { presets: ['babel-preset-expo'], plugins: ['@babel/plugin-transform-dynamic-import'] }
  return { presets: ['babel-preset-expo'], plugins: phonePage.system ? [phonePage.babelPlugin] : [] }
}
