let region: HTMLElement | undefined
let waiting: string[] = []
let end: ReturnType<typeof setTimeout>

/** A screen reader hears only of changes in what it knows already. */
const KNOWN_IN = 100
/** Whoever reads on to the end of the page is not to find it there. */
const OVER_IN = 3000

function makeRegion() {
  const made = document.createElement('div')
  made.setAttribute('role', 'status')
  made.style.cssText = 'position: absolute; clip-path: inset(50%); width: 1px; height: 1px; overflow: hidden'
  return made
}

export function announce(text: string, isAlert = false) {
  if (isAlert) return
  region ??= makeRegion()
  // While a dialog is open, nothing outside of it is read.
  const layers = document.querySelectorAll('[aria-modal=true]:not([aria-hidden=true])')
  const place = [...layers].at(-1) ?? document.body
  if (region.parentNode !== place) place.append(region)
  if (!waiting.length)
    setTimeout(() => {
      region?.replaceChildren(waiting.join('. '))
      waiting = []
      end = setTimeout(() => region?.replaceChildren(), OVER_IN)
    }, KNOWN_IN)
  clearTimeout(end)
  waiting.push(text)
}
