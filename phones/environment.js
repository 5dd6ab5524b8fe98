const Phone = require('@react-native/jest-preset/jest/react-native-env.js');

/** The phone's environment, with a network: Node's own fetch reaches the demo service. */
module.exports = class extends Phone {
  async setup() {
    await super.setup();
    this.global.nodeFetch = fetch;
  }
};
