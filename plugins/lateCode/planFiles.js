/** A shared piece with less code than this is repeated in each file that needs it. It runs once. */
const SMALL = 10_000

/** The modules that one names: by plain imports (null), by `import()` ("async") or as a "worker". */
const namedBy = (module, kind) =>
  [...module.dependencies.values()]
    .filter(({ absolutePath, data }) => absolutePath && data.data.asyncType === kind)
    .map(({ absolutePath }) => absolutePath)

/** A module, and all that has to be there before it can run. */
function neededBy(start, modules) {
  const found = new Set([start])
  for (const path of found) for (const next of namedBy(modules.get(path), null)) found.add(next)
  return found
}

/** For the start and for each `import()`: which modules are not there yet when it is asked for. */
function findMissing(entry, modules) {
  const present = new Map([[entry, new Set()]])
  const changed = [entry]
  for (const asking of changed) {
    const needed = neededBy(asking, modules)
    const loaded = new Set([...present.get(asking), ...needed])
    const asked = [...needed].flatMap(path => namedBy(modules.get(path), 'async'))
    for (const target of new Set(asked)) {
      // Of several that ask for it, nobody knows which one comes first.
      const before = present.get(target)
      const sure = before ? new Set([...before].filter(path => loaded.has(path))) : loaded
      if (sure.size === before?.size) continue
      present.set(target, sure)
      changed.push(target)
    }
  }
  return Array.from(present, ([target, there]) => ({
    target,
    paths: [...neededBy(target, modules)].filter(path => !there.has(path)),
  }))
}

/** Puts together what is for the same targets. */
function group(pieces) {
  const groups = new Map()
  for (const { targets, paths } of pieces) {
    const held = groups.get(String(targets))
    if (held) held.paths.push(...paths)
    else groups.set(String(targets), { targets, paths: [...paths] })
  }
  return [...groups.values()]
}

/**
 * Lays the modules into files, and says for which targets each one is: the start (the entry itself),
 * and the module of each `import()`. A target's file holds nothing that the target does not need.
 */
function planFiles(entry, modules) {
  const targetsOf = new Map()
  for (const { target, paths } of findMissing(entry, modules)) {
    for (const path of paths) targetsOf.set(path, [...(targetsOf.get(path) ?? []), target])
  }
  const shared = group(Array.from(targetsOf, ([path, targets]) => ({ targets, paths: [path] })))
  const sizeOf = path => modules.get(path).output[0].data.code.length
  const isSmall = paths => paths.reduce((sum, path) => sum + sizeOf(path), 0) < SMALL
  return group(
    shared.flatMap(({ targets, paths }) =>
      isSmall(paths) ? targets.map(target => ({ targets: [target], paths })) : { targets, paths },
    ),
  )
}

module.exports = { namedBy, neededBy, planFiles }
