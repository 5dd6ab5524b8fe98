const load = require('expo/internal/async-require-module');

/**
 * Every `import()` of the client goes through here. The bundler names no file for a module that several screens share,
 * since it expects the shared code to be there from the start; in the finished browser build that code comes later (see
 * finishWebBuild.ts), and an early `import()` has to wait for it.
 */
function importModule(...module) {
  try {
    return load(...module);
  } catch (failure) {
    const { fetchShared } = globalThis;
    if (!fetchShared) throw failure;
    return fetchShared().then(() => load(...module));
  }
}

module.exports = Object.assign(importModule, load);
