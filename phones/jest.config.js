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
  testTimeout: 20_000,
  verbose: false,
  transform: { ...transform, '\\.[jt]sx?$': ['<rootDir>/phones/transform.js', { phone }] },
  moduleNameMapper: { ...preset.moduleNameMapper, ...moduleNameMapper },
};
