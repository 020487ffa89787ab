import { cloud } from './cloud/cloud'

declare global {
  var __loadBundleAsync: (files: string) => Promise<unknown>
}

const loadFile = globalThis.__loadBundleAsync
let failures = 0

// An export names two files for many pages: their own, and the one with what they share. The mark makes the loader
// fetch a file again that it takes for loaded, though something else came in its place.
globalThis.__loadBundleAsync = (files) => Promise.all(files.split(' ').map((file) => loadFile(`${file}#${failures}`)))

const RENEWED = 'renewedFor'

/** Each version of the app has a main file with a name of its own. Answers that of another one, if the server has it. */
async function findNewVersion() {
  const start = await fetch('/', { cache: 'no-store' }).then((answer) => answer.text())
  const [file] = /main_prod-[\w-]+/.exec(start) ?? []
  return file && !document.querySelector(`script[src*="${file}"]`) ? file : undefined
}

/** The files of a page are gone once a new version is published: the browser then opens the page anew, but only once. */
export async function loadPage<M>(load: () => Promise<M>) {
  try {
    return await load()
  } catch (error) {
    failures++
    cloud.reportError(error)
    const version = await findNewVersion().catch(() => undefined)
    if (!version || sessionStorage.getItem(RENEWED) === version)
      throw new Error('Halaman tidak dapat dimuat, periksa koneksi internet lalu coba lagi')
    sessionStorage.setItem(RENEWED, version)
    location.reload()
    return new Promise<never>(() => {})
  }
}
