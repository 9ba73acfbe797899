module.exports = {
  preset: 'jest-expo',
  // A busy machine takes its time for the first test of a file.
  testTimeout: 20_000,
  testMatch: ['**/*.test.ts', '**/*.test.tsx'],
  // The server's tests run as the server does, without a bundler: see scripts/test.mjs.
  testPathIgnorePatterns: ['/node_modules/', '/e2e/', '/server/', '/dist/', '/out/'],
  modulePathIgnorePatterns: ['/dist/', '/out/'],
  setupFiles: ['./jest.setup.js'],
}
