const { createTransformer } = require('babel-jest').default

/** Three thousand pictures and sounds take long to read for every file of tests. Their names do. */
module.exports = {
  createTransformer(options) {
    const babel = createTransformer(options)
    const name = source => source.replace(/require\(('[^']+\.(?:png|jpg|mp3)')\)/g, '({ testUri: $1 })')
    return { ...babel, process: (source, ...rest) => babel.process(name(source), ...rest) }
  },
}
