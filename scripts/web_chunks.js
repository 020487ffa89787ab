const { createHash } = require('node:crypto')

/** A chunk is a list of modules, `__d(function, id, dependencies);`, and notes for the browser's tools. */
const MODULE = /\},(\d+),(\[[\d,]*\]|\{"(?:0|paths)":.*\})\);$/
function splitChunk({ source }) {
  const end = source.search(/\n\/\/# (source|debug)/)
  const [code, notes] = end < 0 ? [source, ''] : [source.slice(0, end), source.slice(end)]
  return { modules: code.split(/\n(?=__d\()/), notes }
}
function readModule(code) {
  const [, id, dependencies] = MODULE.exec(code.trimEnd()) ?? []
  const { paths = {}, ...needed } = dependencies ? JSON.parse(dependencies) : {}
  return { id: Number(id), code, needs: Object.values(needed).filter((other) => !(other in paths)) }
}

/** All modules of `shared` that these need, also by way of each other. */
function findNeeded(modules, shared) {
  const found = new Set()
  const look = ({ needs }) => {
    for (const module of needs.map((id) => shared.get(id))) {
      if (!module || found.has(module)) continue
      found.add(module)
      look(module)
    }
  }
  modules.forEach(look)
  return [...found]
}

/**
 * Expo lets the first load carry every module that any two pages share, which grows with each page of the app.
 * Here each page brings along what it needs. Where two bring the same module, the browser keeps the first.
 */
function spreadSharedModules(assets) {
  const scripts = assets.filter(({ type }) => type === 'js')
  const common = scripts.find(({ filename }) => filename.includes('/__common-'))
  if (!common) return assets
  const shared = new Map(splitChunk(common).modules.map((code) => [readModule(code).id, readModule(code)]))
  // The first load needs one only where a page is both a route and a part of another page.
  for (const page of scripts.filter((script) => script !== common)) {
    const { modules, notes } = splitChunk(page)
    const brought = findNeeded(modules.map(readModule), shared).map(({ code }) => code)
    page.source = [...modules, ...brought].join('\n') + notes
  }
  for (const { metadata } of scripts) metadata.requires = metadata.requires.filter((name) => name !== common.filename)
  // The name of a file tells browsers whether they have it already.
  const version = createHash('md5').update(common.source).digest('hex').slice(0, 8)
  const kept = JSON.stringify(assets.filter(({ filename }) => !filename.startsWith(common.filename)))
  return JSON.parse(kept.replace(/(_expo\/static\/js\/web\/[\w-]+)\.js/g, `$1-${version}.js`))
}

/** Changes what an export for the web writes; the development server has no chunks. */
exports.withWebChunks = (config) => {
  const serialize = config.serializer.customSerializer
  const serializeWeb = async (entry, preModules, graph, options) => {
    const assets = await serialize(entry, preModules, graph, options)
    const isExport = graph.transformOptions.platform === 'web' && Array.isArray(assets?.artifacts)
    return isExport ? { ...assets, artifacts: spreadSharedModules(assets.artifacts) } : assets
  }
  config.serializer.customSerializer = Object.assign(serializeWeb, serialize)
  return config
}
