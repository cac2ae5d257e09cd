const importModule = require('expo/src/async-require/asyncRequireModule')

/** What `import()` calls in the browser build, which says in `lateFiles` where each module lies. */
async function importLate(id, ...others) {
  await Promise.all(lateFiles[id]?.map(globalThis.__loadBundleAsync) ?? [])
  return importModule(id, ...others)
}

// The development server knows by itself, and in a worker all is there.
module.exports =
  typeof lateFiles === 'undefined'
    ? importModule
    : Object.assign(importLate, importModule, { unstable_resolve: id => lateFiles[id][0] })
