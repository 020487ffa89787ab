const { createHash } = require('node:crypto')
const { basename, relative } = require('node:path')
const { wrapModule } = require('@expo/metro-config/build/serializer/fork/js')
const { sourceMapString } = require('@expo/metro-config/build/serializer/sourceMap')

/** What this part of all files needs comes in a file of its own. */
const MANY = 1 / 15
/** The first screen of people with a session, and its icons. They wait for no second file, and come beside the main one. */
const FIRST = /\/(first_tabs|icon_files)\.ts$/
const loadFirst = (files) => `
  if (localStorage.getItem('MervosaBox.SessionOf'))
    for (const src of ${JSON.stringify(files.map(addressOf))})
      document.head.append(Object.assign(document.createElement('script'), { src }))`
/** The libraries that draw. They are read and run while the rest of the app is still arriving. */
const DRAWS = /\/node_modules\/(react|react-dom|react-native-web)\//
/** Lets the browser read all of a file while it arrives. Function by function it would keep the first screen waiting. */
const AT_ONCE = '//# allFunctionsCalledOnLoad'
/** Stands in the names of files until all are written, and then tells browsers whether they have them already. */
const VERSION = '__VERSION__'

/** A module, and all that it needs from the start. */
function gather(path, graph, found = new Set()) {
  const module = graph.dependencies.get(path)
  if (!module) throw new Error(`The bundler has not read ${path}`)
  if (found.has(module)) return found
  found.add(module)
  for (const { absolutePath, data } of module.dependencies.values())
    if (absolutePath && !data.data.asyncType) gather(absolutePath, graph, found)
  return found
}

/** What is imported later: each of these gets a file. */
function findLater(graph) {
  const needed = [...graph.dependencies.values()].flatMap(({ dependencies }) => [...dependencies.values()])
  return new Set(needed.flatMap(({ absolutePath, data }) => (data.data.asyncType ? absolutePath : [])))
}

/**
 * Expo lets the first load carry every module that any two pages share, which grows with each page of the app.
 * Here what many pages share comes in one file, with the first of them that opens, and each page brings along the
 * rest. Where two bring the same module, the browser keeps the first.
 */
function divide(entry, graph, runsFirst) {
  const start = gather(entry, graph)
  const drawing = new Set()
  for (const { path } of start) if (DRAWS.test(path)) gather(path, graph, drawing)
  const renderer = {
    path: 'renderer',
    isAtOnce: true,
    modules: [...drawing],
    runs: [...drawing].map(({ path }) => path),
  }
  const main = {
    path: entry,
    isAtOnce: true,
    modules: [...start].filter((module) => !drawing.has(module)),
    runs: [...runsFirst, entry].filter((path) => start.has(graph.dependencies.get(path))),
  }

  const later = [...findLater(graph)].filter((path) => !start.has(graph.dependencies.get(path)))
  const files = later.map((path) => ({
    path,
    modules: [...gather(path, graph)].filter((module) => !start.has(module)),
    isAtOnce: FIRST.test(path),
    isLater: true,
  }))
  const pages = files.filter(({ isAtOnce }) => !isAtOnce)
  const users = new Map()
  for (const module of pages.flatMap(({ modules }) => modules)) users.set(module, (users.get(module) ?? 0) + 1)
  const isShared = (module) => users.get(module) >= MANY * files.length
  const shared = { path: 'shared', modules: [...users.keys()].filter(isShared), isLater: true }
  for (const page of pages) {
    if (page.modules.some(isShared)) page.shared = shared
    page.modules = page.modules.filter((module) => !isShared(module))
  }
  return [renderer, main, shared, ...files]
}

const FOLDER = '_expo/static/js/web'

function nameFiles(files) {
  const names = files.map(({ path }) => basename(path).replace(/\..*/, ''))
  for (const [index, file] of files.entries()) {
    const before = names.slice(0, index).filter((name) => name === names[index]).length
    file.filename = `${FOLDER}/${names[index]}-${before || ''}${VERSION}.js`
  }
}
const addressOf = ({ filename, shared }) => (shared ? `/${filename} /${shared.filename}` : `/${filename}`)

/** Written with `--source-maps`. The modules begin in the second line. */
function mapOf(modules, options) {
  const getSourceUrl = ({ path }) => `/${relative(options.projectRoot, path)}`
  const map = JSON.parse(sourceMapString(modules, { ...options, getSourceUrl }))
  return JSON.stringify({ ...map, mappings: `;${map.mappings}` })
}

/** Writes the files in place of the scripts that Expo made. */
function writeFiles(files, artifacts, options) {
  nameFiles(files)
  const computedAsyncModulePaths = Object.fromEntries(files.map((file) => [file.path, addressOf(file)]))
  const print = (module) => wrapModule(module, { ...options, splitChunks: true, computedAsyncModulePaths }).src
  const scripts = files.map(({ filename, modules, runs = [], isAtOnce, isLater }) => {
    const ran = runs.map((path) => `__r(${options.createModuleId(path)});`)
    const source = [isAtOnce ? AT_ONCE : '', ...modules.map(print), ...ran].join('\n')
    return { filename, source, isAsync: !!isLater, readMap: () => mapOf(modules, options) }
  })

  const runtime = artifacts.find(({ filename }) => filename.includes('/__expo-metro-runtime-'))
  const map = artifacts.find(({ filename }) => filename === `${runtime.filename}.map`)
  const source = runtime.source.replace(/\n\/\/# .*/g, '') + loadFirst(files.filter(({ path }) => FIRST.test(path)))
  scripts.unshift({ filename: `${FOLDER}/runtime-${VERSION}.js`, source, isAsync: false, readMap: () => map.source })

  const version = createHash('md5').update(JSON.stringify(scripts)).digest('hex').slice(0, 8)
  const written = scripts.flatMap(({ isAsync, readMap, ...script }) => {
    const [filename, code] = [script.filename, script.source].map((text) => text.replaceAll(VERSION, version))
    const metadata = { isAsync, requires: [] }
    if (!map) return { type: 'js', filename, source: code, metadata }
    return [
      { type: 'js', filename, source: `${code}\n//# sourceMappingURL=/${filename}.map`, metadata },
      { type: 'map', filename: `${filename}.map`, source: readMap(), metadata: {} },
    ]
  })
  return [...written, ...artifacts.filter(({ type }) => type.startsWith('css'))]
}

/** Changes what an export for the web writes; the development server has no chunks. */
exports.withWebChunks = (config) => {
  const serialize = config.serializer.customSerializer
  const serializeWeb = async (entry, preModules, graph, options) => {
    const assets = await serialize(entry, preModules, graph, options)
    const isExport = graph.transformOptions.platform === 'web' && Array.isArray(assets?.artifacts)
    // Pages that phones show inside the app are written for the web, too, each as one script.
    if (!isExport || graph.transformOptions.customTransformOptions?.dom) return assets
    const files = divide(entry, graph, config.serializer.getModulesRunBeforeMainModule(entry))
    return { ...assets, artifacts: writeFiles(files, assets.artifacts, options) }
  }
  config.serializer.customSerializer = Object.assign(serializeWeb, serialize)
  return config
}
