const { getConfig } = require('expo/config')
const { getDefaultConfig } = require('expo/metro-config')
const { createHash } = require('node:crypto')
const { sep } = require('node:path')
const loadLateCodeApart = require('./plugins/lateCode')

const config = getDefaultConfig(__dirname)

// A library's module runs when it is first used, not when the app starts. The app's own keep their
// order: a slice that joins the store in the middle of a drawing would draw it again.
const ownFiles = new Proxy({}, { has: (_, file) => !file.includes(`${sep}node_modules${sep}`) })
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: { blockList: ownFiles } },
})
// Live bindings would add a function call to each use of an import.
process.env.EXPO_UNSTABLE_LIVE_BINDINGS = 'false'

// SQLite in the browser is a WebAssembly module.
config.resolver.assetExts.push('wasm')

// The app's configuration, settings included, is written into the browser build. Metro keeps what
// it has translated, and would go on with the settings of an earlier build.
const { _internal, ...written } = getConfig(__dirname).exp
config.cacheVersion = createHash('md5').update(JSON.stringify(written)).digest('hex')

// The browser asks for a picture's first density only; the second, which is sharp, answers it.
config.server.enhanceMiddleware = middleware => (request, response, next) => {
  request.url = request.url.replace(/^(\/assets\/\?unstable_path=.*)(\.(png|jpg))$/, '$1@2x$2')
  return middleware(request, response, next)
}

// The stack navigator takes in all of React Native for one name that it can do without.
const isUnneeded = (from, name) =>
  name === '../InteractionManager' && from.includes('/@react-navigation/stack/')
config.resolver.resolveRequest = (context, name, platform) =>
  platform === 'web' && isUnneeded(context.originModulePath, name)
    ? { type: 'empty' }
    : context.resolveRequest(context, name, platform)

// Such a file goes before its namesake.
if (process.env.WITH_GALLERY) config.resolver.sourceExts.unshift('gallery.ts')

loadLateCodeApart(config)

module.exports = config
