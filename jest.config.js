module.exports = {
  preset: 'jest-expo',
  testMatch: ['<rootDir>/{src,demo-service}/**/*.test.{ts,tsx}'],
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/src/$1',
    '^\\./openDriver$': '<rootDir>/src/core/ports/database/openMemoryDriver',
    // The package offers single icons as ES modules only, which Jest does not read.
    '^lucide-react-native/icons/(.*)$': '<rootDir>/node_modules/lucide-react-native/dist/cjs/icons/$1.js',
  },
};
