const { createHash } = require('node:crypto')
const { join } = require('node:path')

/** What this part of all files needs comes in a file of its own. */
const MANY = 1 / 15
/** The first screen of people with a session, and its icons. They wait for no second file, and come beside the main one. */
const FIRST = /\/(first_tabs|icon_files)-/
const loadFirst = (scripts) => `
  if (localStorage.getItem('MervosaBox.SessionOf'))
    for (const src of ${JSON.stringify(scripts.map(({ filename }) => `/${filename}`))})
      document.head.append(Object.assign(document.createElement('script'), { src }))
`
const LIBRARY = /\/node_modules\//
/** Lets the browser read all of a file while it arrives. Function by function it would keep the first screen waiting. */
const AT_ONCE = '//# allFunctionsCalledOnLoad\n'

/** A module is `__d(function, id, dependencies);`, and `import()` in it `require(d[2])(d[1], d.paths)`. */
function readModule(code) {
  const [text, id, json] = /\},(\d+),(\[[\d,]*\]|\{"(?:0|paths)":.*\})\);$/m.exec(code) ?? []
  const { paths, ...dependencies } = json ? JSON.parse(json) : {}
  const imports = [...code.matchAll(/\(\w+\[(\d+)\], ?\w+\.paths/g)].map(([, index]) => dependencies[index])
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

/** Takes the libraries, and what they need, out of the file. */
function takeLibraries(chunk, isLibrary) {
  const all = new Map(chunk.modules.map((module) => [module.id, module]))
  const libraries = chunk.modules.filter(({ id }) => isLibrary(id))
  const taken = new Set([...libraries, ...findNeeded(libraries, all)])
  chunk.modules = chunk.modules.filter((module) => !taken.has(module))
  return [...taken]
}

/** A script for each module, after those that it needs: it runs as soon as it has come. */
function writeScripts(modules, filesOf) {
  const waiting = new Map(modules.map((module) => [module.id, module]))
  const ready = new Set()
  const scripts = []
  const write = (module) => {
    waiting.delete(module.id)
    for (const id of module.needs) if (waiting.has(id)) write(waiting.get(id))
    // Modules that need each other run when the app asks for them.
    const canRun = module.needs.every((id) => ready.has(id))
    if (canRun) ready.add(module.id)
    scripts.push(module.print(filesOf) + (canRun ? `\n__r(${module.id})` : ''))
  }
  for (const module of modules) if (waiting.has(module.id)) write(module)
  return scripts
}

/**
 * The start page brings the libraries. They arrive and run in the time that it takes to ask for the app's own files.
 * Between two scripts the browser can answer a finger.
 */
function writePage(runtime, main, first, scripts) {
  const codes = [runtime.source.replace(/\n\/\/# .*/g, ''), loadFirst(first), ...scripts]
  const inPage = (code) => `<script>${code.replace(/<(?=!--|\/(script|body))/gi, '\\x3C')}</script>`
  const [start, ...rest] = codes.map(inPage)
  const source = [start, `<script src="/${main.filename}" defer></script>`, ...rest].join('\n')
  // Expo writes what has this type into the page as it stands, by a replacement in which "$" has a meaning.
  return { filename: 'index.html', type: 'css-external', metadata: {}, source: source.replaceAll('$', '$$$$') }
}

/**
 * Expo lets the first load carry every module that any two pages share, which grows with each page of the app.
 * Here what many pages share comes in one file, with the first of them that opens, and each page brings along the
 * rest. Where two bring the same module, the browser keeps the first.
 */
function spreadSharedModules(assets, isLibrary) {
  const shared = assets.find(({ filename }) => filename.includes('/__common-'))
  if (!shared) return assets
  const common = new Map(readChunk(shared).modules.map((module) => [module.id, module]))
  const chunks = assets.filter((asset) => asset.type === 'js' && asset !== shared).map(readChunk)
  const files = addMissingChunks(chunks, common, shared)
  const main = chunks.find(({ script }) => script.filename.includes('/main_'))
  const libraries = takeLibraries(main, isLibrary)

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
    script.metadata.requires = []
  }
  shared.source = print([...common.values()].filter(isShared))
  // Whatever is not asynchronous gets a place in the page from Expo.
  for (const script of [shared, main.script]) Object.assign(script.metadata, { isAsync: true, requires: [] })

  const scripts = [shared, ...chunks.map(({ script }) => script)]
  const runtime = scripts.find(({ filename }) => filename.includes('/__expo-metro-runtime-'))
  const first = scripts.filter(({ filename }) => FIRST.test(filename))
  const page = writePage(runtime, main.script, first, writeScripts(libraries, filesOf))
  const others = [...new Set([...scripts, ...assets])].filter((asset) => asset !== runtime)
  const written = JSON.stringify([page, ...others])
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
    const files = [...graph.dependencies.keys()]
    const libraries = new Set(files.filter((file) => LIBRARY.test(file)).map(options.createModuleId))
    const isLibrary = (id) => libraries.has(id)
    return { ...assets, artifacts: spreadSharedModules(moveStyles(assets.artifacts, idOf), isLibrary) }
  }
  config.serializer.customSerializer = Object.assign(serializeWeb, serialize)
  return config
}
