module.exports = {
  dependencies: {
    // iPhones connect to no receipt printer, and there the library ends an app that names no accessories of its own.
    'react-native-bluetooth-classic': { platforms: { ios: null } },
  },
};
