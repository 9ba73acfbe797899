module.exports = api => {
  // Jest has no bundler that could load a screen when it is first shown.
  const plugins = api.env('test') ? ['@babel/plugin-transform-dynamic-import'] : []
  return { presets: ['babel-preset-expo'], plugins }
}
