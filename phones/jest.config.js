const { moduleNameMapper } = require('../jest.config');

const phone = process.env.PHONE || 'android';
const preset = require(`jest-expo/${phone}/jest-preset`);

const { '\\.[jt]sx?$': _, ...transform } = preset.transform;
module.exports = {
  ...preset,
  rootDir: '..',
  testEnvironment: '<rootDir>/phones/environment.js',
  testMatch: ['<rootDir>/phones/*.test.{ts,tsx}'],
  // Both phones read answers with the same code.
  testPathIgnorePatterns: phone === 'ios' ? ['emptyAnswers'] : [],
  setupFilesAfterEnv: ['<rootDir>/phones/nativeHalves.js'],
  // A test that is the first to load much code waits for its translation, half a minute on a busy machine.
  testTimeout: 90_000,
  verbose: false,
  transform: { ...transform, '\\.[jt]sx?$': ['<rootDir>/phones/transform.js', { phone }] },
  moduleNameMapper: { ...preset.moduleNameMapper, ...moduleNameMapper },
};
