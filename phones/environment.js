const Phone = require('@react-native/jest-preset/jest/react-native-env.js');
const { loadLayout, phone } = require('./layout');

/** The phone's environment, with a network (Node's own fetch reaches the demo service) and the engine that lays screens out. */
module.exports = class extends Phone {
  async setup() {
    await super.setup();
    Object.assign(this.global, { nodeFetch: fetch, phone, unreadable: await loadLayout() });
  }
};
