const { createHash } = require('node:crypto')
const { join } = require('node:path')

/** What this part of all files needs comes in a file of its own. */
const MANY = 1 / 15
/** The first screen of people with a session. It waits for no second file, and comes beside the main one. */
const FIRST = /\/first_tabs-/
const loadFirst = ({ filename }) =>
  `\nif(localStorage.getItem('MervosaBox.SessionOf'))document.head.append(Object.assign(document.createElement('script'),{src:'/${filename}'}))`
/** The libraries that draw. */
const DRAWS = /\/node_modules\/(react|react-dom|react-native-web)\//
/** Lets the browser read all of a file while it arrives. Function by function it would keep the first screen waiting. */
const AT_ONCE = '//# allFunctionsCalledOnLoad\n'

/** A module is `__d(function, id, dependencies);`, and `import()` in it `require(d[2])(d[1], d.paths)`. */
function readModule(code) {
  const [text, id, json] = /\},(\d+),(\[[\d,]*\]|\{"(?:0|paths)":.*\})\);$/m.exec(code) ?? []
  const { paths, ...dependencies } = json ? JSON.parse(json) : {}
  const imports = [...code.matchAll(/\(\w+\[(\d+)\],\w+\.paths/g)].map(([, index]) => dependencies[index])
  const needs = Object.values(dependencies).filter((other) => !imports.includes(other))
  /** `filesOf` names the files that hold an imported module. */
  const print = (filesOf) => {
    if (!paths) return code
    const found = imports.filter(filesOf).map((other) => [other, filesOf(other)])
    const withPaths = JSON.stringify({ ...dependencies, paths: Object.fromEntries(found) })
    return code.replace(text, () => text.replace(json, () => withPaths))
  }
  return { id: Number(id), needs, imports, paths: paths ?? {}, print }
}

/** The modules of a file, and behind them notes for the browser's tools. */
function readChunk(script) {
  const end = script.source.search(/\n\/\/# (source|debug)/)
  const [code, notes] = end < 0 ? [script.source, ''] : [script.source.slice(0, end), script.source.slice(end)]
  return { script, modules: code.split(/\n(?=__d\()/).map(readModule), notes }
}

/** All modules of `common` that these need, also by way of each other. */
function findNeeded(modules, common) {
  const found = new Set()
  const look = ({ needs }) => {
    for (const module of needs.map((id) => common.get(id))) {
      if (!module || modules.includes(module) || found.has(module)) continue
      found.add(module)
      look(module)
    }
  }
  modules.forEach(look)
  return [...found]
}

/** A page that is also a part of another one has no file so far, and would have to come with the first load. */
function addMissingChunks(chunks, common, shared) {
  const modules = [...common.values(), ...chunks.flatMap((chunk) => chunk.modules)]
  const files = new Map(modules.flatMap(({ paths }) => Object.entries(paths).map(([id, file]) => [Number(id), file])))
  for (const id of new Set(modules.flatMap(({ imports }) => imports))) {
    if (files.has(id) || !common.has(id)) continue
    const filename = shared.filename.replace('__common', `page_${id}`)
    const metadata = { ...shared.metadata, isAsync: true }
    chunks.push({ script: { ...shared, filename, metadata }, modules: [common.get(id)], notes: '' })
    files.set(id, `/${filename}`)
  }
  return files
}

/** What draws gets a file of its own, which is read and run while the rest of the app is still arriving. */
function takeRenderer(main, draws) {
  const all = new Map(main.modules.map((module) => [module.id, module]))
  const drawing = main.modules.filter(({ id }) => draws(id))
  const modules = [...new Set([...drawing, ...findNeeded(drawing, all)])]
  main.modules = main.modules.filter((module) => !modules.includes(module))
  const { filename, metadata } = main.script
  const script = { ...main.script, filename: filename.replace('/main_', '/renderer_'), metadata: { ...metadata } }
  metadata.requires = [...metadata.requires, script.filename]
  return { script, modules, notes: `\n${modules.map(({ id }) => `__r(${id})`)}` }
}

/**
 * Expo lets the first load carry every module that any two pages share, which grows with each page of the app.
 * Here what many pages share comes in one file, with the first of them that opens, and each page brings along the
 * rest. Where two bring the same module, the browser keeps the first.
 */
function spreadSharedModules(assets, draws) {
  const shared = assets.find(({ filename }) => filename.includes('/__common-'))
  if (!shared) return assets
  const common = new Map(readChunk(shared).modules.map((module) => [module.id, module]))
  const chunks = assets.filter((asset) => asset.type === 'js' && asset !== shared).map(readChunk)
  const files = addMissingChunks(chunks, common, shared)
  const main = chunks.find(({ script }) => script.filename.includes('/main_'))
  chunks.push(takeRenderer(main, draws))

  const users = new Map()
  for (const chunk of chunks) {
    chunk.isPage = chunk.script.metadata.isAsync && !FIRST.test(chunk.script.filename)
    chunk.needed = findNeeded(chunk.modules, common)
    for (const module of chunk.isPage ? chunk.needed : []) users.set(module, (users.get(module) ?? 0) + 1)
  }
  const isShared = (module) => users.get(module) >= MANY * chunks.length

  const pair = new Set()
  for (const { script, isPage, needed } of chunks) if (isPage && needed.some(isShared)) pair.add(`/${script.filename}`)
  const filesOf = (id) => {
    const file = files.get(id)
    return pair.has(file) ? `${file} /${shared.filename}` : file
  }
  const print = (modules) => modules.map((module) => module.print(filesOf)).join('\n')
  for (const { script, modules, notes, isPage, needed } of chunks) {
    const brought = isPage ? needed.filter((module) => !isShared(module)) : needed
    script.source = (isPage ? '' : AT_ONCE) + print([...modules, ...brought]) + notes
    script.metadata.requires = script.metadata.requires.filter((name) => name !== shared.filename)
  }
  shared.source = print([...common.values()].filter(isShared))
  Object.assign(shared.metadata, { isAsync: true, requires: [] })

  const scripts = [shared, ...chunks.map(({ script }) => script)]
  const first = scripts.find(({ filename }) => FIRST.test(filename))
  scripts.find(({ filename }) => filename.includes('/__expo-metro-runtime-')).source += loadFirst(first)
  const written = JSON.stringify([...scripts, ...assets.filter((asset) => !scripts.includes(asset))])
  // The name of a file tells browsers whether they have it already.
  const version = createHash('md5').update(written).digest('hex').slice(0, 8)
  const names = new Map()
  const rename = (_, name, hash) => {
    const sameName = names.get(name) ?? names.set(name, []).get(name)
    if (!sameName.includes(hash)) sameName.push(hash)
    return `${name}-${sameName.indexOf(hash) || ''}${version}`
  }
  return JSON.parse(written.replace(/\b(\w+)-([0-9a-f]{32})(?=\.js)/g, rename))
}

/** Expo links every style sheet in the start page. Here it comes with the module that stands for it, which is empty. */
function moveStyles(assets, idOf) {
  const isMoved = ({ type, originFilename, source }) => {
    if (type !== 'css') return false
    const empty = `{},${idOf(originFilename)},[]);`
    const script = assets.find((asset) => asset.type === 'js' && asset.source.includes(empty))
    const style = `Object.assign(document.createElement('style'),{textContent:${JSON.stringify(source)}})`
    if (script) script.source = script.source.replace(empty, () => `{document.head.append(${style})${empty.slice(1)}`)
    return !!script
  }
  return assets.filter((asset) => !isMoved(asset))
}

/** Changes what an export for the web writes; the development server has no chunks. */
exports.withWebChunks = (config) => {
  const serialize = config.serializer.customSerializer
  const serializeWeb = async (entry, preModules, graph, options) => {
    const assets = await serialize(entry, preModules, graph, options)
    const isExport = graph.transformOptions.platform === 'web' && Array.isArray(assets?.artifacts)
    if (!isExport) return assets
    const idOf = (file) => options.createModuleId(join(options.projectRoot, file))
    const drawing = new Set(
      [...graph.dependencies.keys()].filter((file) => DRAWS.test(file)).map(options.createModuleId),
    )
    const draws = (id) => drawing.has(id)
    return { ...assets, artifacts: spreadSharedModules(moveStyles(assets.artifacts, idOf), draws) }
  }
  config.serializer.customSerializer = Object.assign(serializeWeb, serialize)
  return config
}
