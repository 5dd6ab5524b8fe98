module.exports = {
  preset: 'jest-expo',
  testMatch: ['<rootDir>/{src,demo-service}/**/*.test.{ts,tsx}'],
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/src/$1' },
};
