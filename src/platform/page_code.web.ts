import { EVERYWHERE, isUnderway } from '@/utils/place'
import { cloud } from './cloud/cloud'

declare global {
  var __loadBundleAsync: (files: string) => Promise<unknown>
}

const RENEWED = 'renewedFor'

/** Code that did not come. Its text is for the person who waits for it. */
export class CodeError extends Error {
  /** `version` is a newer one of the app, which no longer has this code. */
  constructor(readonly version?: string) {
    super(
      version
        ? 'Ada versi baru. Simpan dulu, lalu coba lagi'
        : 'Halaman tidak dapat dimuat, periksa koneksi internet lalu coba lagi',
    )
  }
}

/** Each version of the app has a main file with a name of its own. Answers that of another one, if the server has it. */
async function findNewVersion() {
  const start = await fetch('/', { cache: 'no-store' }).then((answer) => answer.text())
  const [file] = /main_prod-[\w-]+/.exec(start) ?? []
  const isKnown = !file || document.querySelector(`script[src*="${file}"]`) || sessionStorage.getItem(RENEWED) === file
  return isKnown ? undefined : file
}

const loadFile = globalThis.__loadBundleAsync
let failures = 0

async function explain(error: unknown) {
  if (error instanceof CodeError) return error
  failures++
  cloud.reportError(error)
  return new CodeError(await findNewVersion().catch(() => undefined))
}

// An export names two files for many pages: their own, and the one with what they share. The mark makes the loader
// fetch a file again that it takes for loaded, though something else came in its place.
globalThis.__loadBundleAsync = async (files) => {
  try {
    return await Promise.all(files.split(' ').map((file) => loadFile(`${file}#${failures}`)))
  } catch (error) {
    throw await explain(error)
  }
}

/** What is on its way would be lost, and what makes the browser ask before it leaves. */
const wouldLose = () => isUnderway(EVERYWHERE) || !dispatchEvent(new Event('beforeunload', { cancelable: true }))

let isAhead = false
/** Loads what nobody waits for yet. */
export function loadAhead(load: () => void) {
  isAhead = true
  load()
  isAhead = false
}

/** No guard knows all that people have done, such as their ticks: they hear of a new version before it comes. */
let isTold = false
function mayRenew() {
  const isExpected = isTold || !navigator.userActivation?.hasBeenActive
  // What fails beside it tells nothing new.
  setTimeout(() => {
    isTold = true
  }, 1000)
  return isExpected && !wouldLose()
}

/**
 * For pages, and parts of them that somebody waits for. Where a new version has replaced their files, the browser opens
 * the app anew, but only once, and never while something would be lost.
 */
export async function loadPage<M>(load: () => Promise<M>) {
  const isAwaited = !isAhead
  try {
    return await load()
  } catch (reason) {
    const error = await explain(reason)
    if (!error.version || !isAwaited || !mayRenew()) throw error
    sessionStorage.setItem(RENEWED, error.version)
    location.reload()
    return new Promise<never>(() => {})
  }
}
