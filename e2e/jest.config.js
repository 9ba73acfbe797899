module.exports = {
  testMatch: ['<rootDir>/**/*.walk.ts'],
  transform: { '\\.(ts|mjs)$': ['babel-jest', { presets: ['babel-preset-expo'] }] },
  // Each wait has an end of its own: see browser.ts.
  testTimeout: 1_800_000,
  globalSetup: '<rootDir>/start.mjs',
  globalTeardown: '<rootDir>/stop.mjs',
}
