const shared = {
  testPathIgnorePatterns: ['/node_modules/', '/dist/', '/e2e/', '/android/', '/ios/'],
}
const TOOLS = '<rootDir>/(service|scripts|plugins)/'

/** Node runs what needs no screen; the phone form runs the rest. */
module.exports = {
  // On a busy machine, the first test of a file also waits for the translation of what it loads.
  testTimeout: 60_000,
  projects: [
    {
      ...shared,
      displayName: 'app',
      preset: 'jest-expo',
      setupFilesAfterEnv: ['./jest.setup.ts'],
      // Jest reads no `.mjs`, so these take their other form.
      moduleNameMapper: {
        '^(d3-[a-z-]+|internmap)$': '<rootDir>/node_modules/$1/dist/$1.min.js',
      },
      testPathIgnorePatterns: [...shared.testPathIgnorePatterns, TOOLS],
      transformIgnorePatterns: [
        '/node_modules/(?!((jest-)?react-native|@react-native(-community)?|expo(nent)?|@expo(nent)?/.*|@react-navigation/.*|react-redux|@noble/.*|react-native-.*))',
      ],
    },
    {
      ...shared,
      displayName: 'tools',
      testEnvironment: 'node',
      testMatch: ['<rootDir>/{service,scripts,plugins}/**/*.test.ts'],
      moduleNameMapper: { '^@/(.*)$': '<rootDir>/$1' },
    },
  ],
}
