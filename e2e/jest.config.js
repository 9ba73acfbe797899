module.exports = {
  testMatch: ['<rootDir>/**/*.walk.ts'],
  transform: { '\\.(ts|mjs)$': ['babel-jest', { presets: ['babel-preset-expo'] }] },
  testTimeout: 120_000,
  globalSetup: '<rootDir>/start.mjs',
  globalTeardown: '<rootDir>/stop.mjs',
}
