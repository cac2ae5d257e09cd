/**
 * Replaces the bundler's serializer for the browser, so that the modules are written as a start
 * file, files for late code and one file for each worker. The usual serializer still runs first,
 * and its result supplies the CSS and the pattern for each script. Then planFiles divides the
 * modules, and `lateFiles` collects the addresses under each module's id. The start file is
 * written last, since it carries that finished table.
 */
const { createHash } = require('node:crypto')
const { basename, extname } = require('node:path')
const { namedBy, neededBy, planFiles } = require('./planFiles')

/**
 * The digest follows the content, so a changed file gets a new name and a cached old one is not
 * taken for it.
 */
function nameOf(path, source) {
  const digest = createHash('md5').update(source).digest('hex')
  return `_expo/static/js/web/${basename(path, extname(path))}-${digest}.js`
}

/**
 * In the browser build, an `import()` loads what it needs and no more. Expo would lay all that late
 * screens share into one file, and load that first: the start would grow with each feature.
 */
module.exports = function loadLateCodeApart(config) {
  const serialize = config.serializer.customSerializer
  const resolve = config.resolver.resolveRequest

  // Only the browser gets the loader that reads `lateFiles`; other requests resolve as before.
  config.resolver.resolveRequest = (context, name, platform) =>
    platform === 'web' && name === config.transformer.asyncRequireModulePath
      ? { type: 'sourceFile', filePath: require.resolve('./importLate') }
      : resolve(context, name, platform)

  config.serializer.customSerializer = async (entry, preModules, graph, options) => {
    const built = await serialize(entry, preModules, graph, options)
    if (!options.serializerOptions?.splitChunks) return built

    const modules = graph.dependencies
    // Without these options the serializer gives back plain code for one file, not a set of split
    // ones.
    const asText = {
      ...options,
      serializerOptions: undefined,
      sourceUrl: undefined,
      sourceMapUrl: undefined,
    }
    /** What starts by itself, a page or a worker, brings the means to run modules. */
    const write = async (start, paths, startsItself) => {
      // The same graph, cut down to the modules of this file.
      const part = { ...graph, dependencies: new Map(paths.map(path => [path, modules.get(path)])) }
      const form = { ...asText, modulesOnly: !startsItself, runModule: startsItself }
      return (await serialize(start, preModules, part, form)).code
    }

    const artifacts = built.artifacts.filter(({ type }) => type.startsWith('css'))
    const { metadata, ...script } = built.artifacts.find(({ type }) => type === 'js')
    const add = (path, source, isAsync = true) => {
      const filename = nameOf(path, source)
      artifacts.push({
        ...script,
        filename,
        source,
        metadata: { ...metadata, isAsync, requires: [] },
      })
      return `/${filename}`
    }

    const lateFiles = {}
    const workers = [...modules.values()].flatMap(module => namedBy(module, 'worker'))
    for (const worker of new Set(workers)) {
      const source = await write(worker, [...neededBy(worker, modules)], true)
      lateFiles[options.createModuleId(worker)] = [add(worker, source)]
    }
    // The start's group comes first, because planFiles begins with the entry.
    const [start, ...late] = planFiles(entry, modules)
    for (const { targets, paths } of late) {
      const name = targets.length === 1 ? targets[0] : paths[0]
      const file = add(name, await write(entry, paths, false))
      // A file shared by two targets is listed under both, so either `import()` fetches it.
      for (const target of targets) (lateFiles[options.createModuleId(target)] ??= []).push(file)
    }
    const source = await write(entry, start.paths, true)
    // The table stands before the code, which may call `import()` as soon as it runs.
    add(entry, `var lateFiles=${JSON.stringify(lateFiles)};${source}`, false)
    return { ...built, artifacts }
  }
}
