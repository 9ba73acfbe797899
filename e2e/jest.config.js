module.exports = {
  testMatch: ['<rootDir>/**/*.walk.ts'],
  testEnvironment: '../scripts/jestEnvironment.js',
  // Nothing but types goes: the browser runs parts of a walk, and knows no helpers of a bundler.
  transform: {
    '\\.(ts|mjs)$': [
      'babel-jest',
      { babelrc: false, configFile: false, presets: ['@babel/preset-typescript'], plugins: ['@babel/plugin-transform-modules-commonjs'] },
    ],
  },
  // Each wait has an end of its own: see browser.ts.
  testTimeout: 1_800_000,
  globalSetup: '<rootDir>/start.mjs',
  globalTeardown: '<rootDir>/stop.mjs',
}
