const expo = require('jest-expo/jest-preset')

const [scripts, [babel, options]] = Object.entries(expo.transform).find(([, value]) => value[0] === 'babel-jest')
/** Phones run it like this. Code for older engines takes twice as long. */
const modern = { ...options, caller: { ...options.caller, engine: 'hermes' } }

/** Tests read Spanish without waiting for it. */
const texts = './scripts/jestTexts.js'

const shared = {
  testEnvironment: './scripts/jestEnvironment.js',
  transform: {
    '/src/assets/\\w+\\.ts$': ['./scripts/jestAssets.js', modern],
    ...expo.transform,
    [scripts]: [babel, modern],
    '\\.mjs$': [babel, modern],
  },
  transformIgnorePatterns: expo.transformIgnorePatterns,
  modulePathIgnorePatterns: ['/dist/', '/out/'],
}

module.exports = {
  // A busy machine takes its time for the first test of a file.
  testTimeout: 180_000,
  // The server's tests run as the server does, without a bundler: see scripts/test.mjs.
  projects: [
    // These know nothing of a phone, and needn't wait for one.
    { ...shared, testMatch: ['<rootDir>/{art,content,scripts,src/questions,src/rules}/**/*.test.ts'], setupFiles: [texts] },
    {
      ...shared,
      preset: 'jest-expo',
      testMatch: ['<rootDir>/src/!(questions|rules)/**/*.test.{ts,tsx}'],
      testEnvironmentOptions: { customExportConditions: ['require', 'react-native'] },
      setupFiles: ['./jest.setup.js', texts],
    },
  ],
}
